import { computed, reactive, watch } from 'vue'
import { queryStorehouseList, type Storehouse } from '@/api/defaults.api'
import { QUIET } from '@/api/orNothing'

/** The warehouses of a setting that holds their ids; their names come a moment later. */
export function useStorehouses(ids: () => readonly number[]) {
  const known = reactive(new Map<number, Storehouse>())
  const remember = (rows: readonly Storehouse[]) => rows.forEach(row => known.set(row.id, row))

  async function find() {
    const storehouseIds = ids().filter(id => !known.has(id))
    if (!storehouseIds.length) return
    const query = { page: 1, limit: 1000 }
    remember((await queryStorehouseList({ body: { storehouseIds }, query, ...QUIET })).data.list)
  }
  // The setting holds without the names, too.
  watch(
    () => ids().join(),
    () => void find().catch(() => {}),
    { immediate: true },
  )

  return { storehouses: computed(() => ids().map(id => known.get(id) ?? { id, name: '' })), remember }
}

/*
 * Supplies a warehouse picker with its tabs and its searched, paged rows. The offer and the linked
 * systems decide the tabs, and the tab in view decides the filter of each query. A change of
 * offer, or a finished sync, loads the list again.
 */
import { showToast } from 'vant'
import { computed, watch } from 'vue'
import { queryStorehouseList, type Storehouse } from '@/api/defaults.api'
import { useSearchedList } from '@/kit/list/useSearchedList'
import { useUserStore } from '@/store/user'
import { linkedSystems, STOREHOUSE_TYPE, storeTabs, type StoreOffer } from './storeKinds'
import { syncStorehousesFromIs } from './storehouses.api'

const { INVENTORY, JUSHUITAN } = STOREHOUSE_TYPE

/** The enabled warehouses of an offer, by name and kind, after some rows of the client's own. */
export function useStoreChoices(offer: () => StoreOffer | undefined, first: () => readonly Storehouse[]) {
  const systems = computed(linkedSystems)
  const tabs = computed(() =>
    storeTabs(
      offer(),
      systems.value.map(({ type }) => type),
    ),
  )

  const choices = useSearchedList(
    () => ({}),
    async ({ page, tab, searchKey: name = '', id }) => {
      // A tab that the present offer lacks falls back to the first.
      const { value, filter } = tabs.value.find(({ value }) => value === tab) ?? tabs.value[0]
      // Awaited before the query, so that page 1 already has the warehouses taken over; later
      // pages skip it.
      if (value === INVENTORY && page === 1) await syncStorehousesFromIs({ hideLoading: true })
      const body = { ...filter, state: 1, name: name || undefined, id }
      const { data } = await queryStorehouseList({ body, query: { page, limit: 20 }, hideLoading: true })
      // 全部 stays, whatever is searched.
      const own = page === 1 ? first().filter(row => !row.id || row.name.includes(name)) : []
      return { data: { ...data, list: [...own, ...(data.list ?? [])] } }
    },
  )
  const { list } = choices
  watch(offer, () => void list.reload())

  async function sync(system: ReturnType<typeof linkedSystems>[number]) {
    // An expired authorisation ends here, with neither a sync nor a reload.
    if (system.type === JUSHUITAN && !useUserStore().isAuthValidByJST()) return showToast('聚水潭授权已过期')
    await system.sync()
    await list.reload()
  }

  return { ...choices, tabs, systems, sync }
}

import { showToast } from 'vant'
import { computed, ref, watch } from 'vue'
import { queryStorehouseList, type Storehouse } from '@/api/defaults.api'
import { usePagedList } from '@/kit/list/usePagedList'
import { useUserStore } from '@/store/user'
import { linkedSystems, STOREHOUSE_TYPE, storeTabs, type StoreOffer } from './storeKinds'
import { syncStorehousesFromIs } from './storehouses.api'

const { INVENTORY, JUSHUITAN } = STOREHOUSE_TYPE

/** The enabled warehouses of an offer, by name and kind, after some rows of the client's own. */
export function useStoreChoices(offer: () => StoreOffer | undefined, first: () => readonly Storehouse[]) {
  const searchKey = ref('')
  const tab = ref<number | string>(0)
  const systems = computed(linkedSystems)
  const tabs = computed(() =>
    storeTabs(
      offer(),
      systems.value.map(({ type }) => type),
    ),
  )

  const list = usePagedList(async page => {
    const { value, filter } = tabs.value.find(({ value }) => value === tab.value) ?? tabs.value[0]
    if (value === INVENTORY && page === 1) await syncStorehousesFromIs({ hideLoading: true })
    const body = { ...filter, state: 1, name: searchKey.value || undefined }
    const { data } = await queryStorehouseList({ body, query: { page, limit: 20 }, hideLoading: true })
    // 全部 stays, whatever is searched.
    const own = page === 1 ? first().filter(({ id, name }) => !id || name.includes(searchKey.value)) : []
    return { data: { ...data, list: [...own, ...data.list] } }
  })
  watch([searchKey, tab, offer], () => void list.reload())

  async function sync(system: ReturnType<typeof linkedSystems>[number]) {
    if (system.type === JUSHUITAN && !useUserStore().isAuthValidByJST()) return showToast('聚水潭授权已过期')
    await system.sync()
    await list.reload()
  }

  return { searchKey, tab, tabs, systems, sync, list }
}

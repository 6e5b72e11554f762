import { computed, shallowRef } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { QUIET } from '@/api/orNothing'
import { ALL_STOREHOUSES, STALL_STOREHOUSE } from '@/areas/basedata'
import { useCounts } from '@/kit/list/useCounts'
import { sumGoods } from '../goods.api'
import { queryGoodsList, type GoodsQuery } from '../goodsLists.api'
import { useGoodsList } from '../picker/useGoodsList'
import type { StockScope } from './goodsFacts'

/** What the list shows beyond the usual. */
export interface DisplaySettings {
  /** The stalls are offered among the warehouses. */
  withStalls: 0 | 1
  withLocations: 0 | 1
}

/** The styles with their stock in one warehouse, in the stalls, or in all. */
export function useStockList() {
  const storehouse = shallowRef<Storehouse>(ALL_STOREHOUSES)
  const settings = shallowRef<DisplaySettings>({ withStalls: 0, withLocations: 0 })

  const {
    counts: sums,
    counting: summing,
    count: sum,
  } = useCounts((body: GoodsQuery) => sumGoods({ body, ...QUIET }))
  /** What the list was asked for last. */
  let conditions: GoodsQuery = {}

  const goods = useGoodsList(
    ({ body, ...call }) => {
      const { id, storehouseId } = body
      const isStored = settings.value.withStalls
      if (!id) conditions = { ...body, isStored }
      if (call.query.page === 1) sum(conditions)
      // A style that has just been disabled stays in its place.
      return queryGoodsList({ ...call, body: id ? { id, storehouseId, isStored } : conditions })
    },
    () => storehouse.value.id,
  )

  function show(chosen: DisplaySettings) {
    settings.value = chosen
    if (!chosen.withStalls && storehouse.value.id === STALL_STOREHOUSE.id) storehouse.value = ALL_STOREHOUSES
    else void goods.list.reload()
  }

  return {
    ...goods,
    sums,
    summing,
    storehouse,
    settings,
    show,
    storehouses: computed(() => [ALL_STOREHOUSES, ...(settings.value.withStalls ? [STALL_STOREHOUSE] : [])]),
    scope: computed<StockScope>(() => {
      if (!storehouse.value.id) return 'all'
      return storehouse.value.id === STALL_STOREHOUSE.id ? 'stalls' : 'storehouse'
    }),
  }
}

import { shallowRef, watch } from 'vue'
import { selectMaterialStoredList } from '@/areas/material'
import { latestOnly } from '@/common/requests/latestOnly'

type Stocks = ReadonlyMap<number, number>

/** What the warehouse still has to give of the SKUs, by their ids; it follows both. */
export function useStocks(storehouseId: () => number, materialSkuIds: () => readonly number[]) {
  const stocks = shallowRef<Stocks>(new Map())

  const load = latestOnly(
    async (storehouseId: number, materialSkuIds: number[]): Promise<Stocks> => {
      if (!storehouseId || !materialSkuIds.length) return new Map()
      const body = { materialSkuIds, storehouseId }
      const { data } = await selectMaterialStoredList({ body, hideLoading: true })
      return new Map(data.map(stock => [stock.materialSkuId, stock.storehouseAvailableNumber]))
    },
    found => (stocks.value = found),
  )
  watch(
    () => [storehouseId(), ...materialSkuIds()].join(),
    () => load(storehouseId(), [...materialSkuIds()]),
    { immediate: true },
  )
  return stocks
}

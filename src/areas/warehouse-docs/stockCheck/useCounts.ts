import { reactive, ref, shallowRef } from 'vue'
import { getMaterialListForStoreOrder, type MaterialLine, type PickedMaterialSku } from '@/areas/material'
import { accAdd, accSub } from '@/common/decimals'
import { latestOnly } from '@/common/requests/latestOnly'
import { stockIn } from '../records/stockIn'
import { countedLine, sumOfCounts, withLines, withoutLines, type CountedMaterials } from './countedLines'
import {
  deleteCounts,
  discardCounts,
  getStockCheckLines,
  getUncountedNumber,
  getUncountedSkus,
  saveCounts,
  type StockCheckLine,
  type StockCheckSums,
} from './stockChecks.api'
import { useCountSaves } from './useCountSaves'

/** The stock check whose counts these are. */
export interface CountedCheck {
  ordersSn: string
  storehouseId: number
  affiliationId: number
  /** It can still be counted. */
  isOpen: boolean
}

const PAGE = 100

/** What a stock check has counted. The first page is there at once, and each count is saved as it is made. */
export function useCounts(check: () => CountedCheck) {
  const materials = shallowRef<CountedMaterials>(new Map())
  const sums = ref<StockCheckSums>({ sumNumber: 0, sumProfitNumber: 0 })
  const uncounted = ref(0)
  const hasMore = ref(false)
  /** Something was counted or deleted since the stock check was last saved. */
  const isChanged = ref(false)
  /** How many of the server's lines are here, from the first on. */
  let loaded = 0

  const countUncounted = latestOnly(
    () => {
      const { ordersSn, affiliationId } = check()
      return getUncountedNumber({ body: { ordersSn, affiliationId }, hideLoading: true })
    },
    ({ data }) => (uncounted.value = data),
  )

  const saves = useCountSaves(async lines => {
    const { ordersSn, storehouseId, affiliationId } = check()
    const orderMaterialList = lines.map(({ materialId, materialSkuId, beforeNumber, number }) => ({
      materialId,
      materialSkuId,
      beforeNumber,
      number,
    }))
    const body = { order: { ordersSn, storehouseId }, affiliationId, orderMaterialList }
    await saveCounts({ body, hideLoading: true })
    void countUncounted()
  })

  /** With what the warehouse holds now. */
  async function compared(lines: readonly StockCheckLine[]) {
    const stock = await stockIn(
      check().storehouseId,
      lines.map(({ materialSkuId }) => materialSkuId),
    )
    return lines.map(line => ({ ...line, beforeNumber: stock.get(line.materialSkuId) ?? 0 }))
  }

  async function load() {
    const { ordersSn, isOpen } = check()
    const page = Math.floor(loaded / PAGE) + 1
    const { data } = await getStockCheckLines({ body: { ordersSn }, query: { page, limit: PAGE } })
    const lines = isOpen ? await compared(data.list) : data.list

    const known = loaded ? materials.value : new Map<number, StockCheckLine[]>()
    const isNew = (line: StockCheckLine) => !lineOf(line.materialId, line.materialSkuId, known)
    materials.value = withLines(known, lines.filter(isNew))
    sums.value = data.extra ?? sums.value
    loaded = (page - 1) * PAGE + lines.length
    hasMore.value = page < data.pager.pageCount
  }

  const lineOf = (materialId: number, skuId: number, among = materials.value) =>
    among.get(materialId)?.find(({ materialSkuId }) => materialSkuId === skuId)

  /** What was counted of a material, also on pages that are not here yet. */
  async function countsOf(materialId: number): Promise<readonly MaterialLine[]> {
    const known = materials.value.get(materialId) ?? []
    if (!hasMore.value) return known
    const { ordersSn: storeOrdersSn, affiliationId, storehouseId } = check()
    const body = { id: materialId, storeOrdersSn, affiliationId, storehouseId }
    const { data } = await getMaterialListForStoreOrder({
      body,
      query: { page: 1, limit: 1 },
      hideLoading: true,
    })
    const saved = data.list[0]?.storeOrderSkuList ?? []
    const others = saved.filter(({ materialSkuId }) => !lineOf(materialId, materialSkuId))
    return [...known, ...others.map(line => ({ ...line, materialId }))]
  }

  const raise = (by: number) => (sums.value.sumNumber = accAdd(sums.value.sumNumber, by))

  /** `before` is what was counted of these SKUs until now, where that may stand on a page that is not here yet. */
  function count(lines: readonly StockCheckLine[], before?: number) {
    const known = lines.flatMap(({ materialId, materialSkuId }) => lineOf(materialId, materialSkuId) ?? [])
    raise(accSub(sumOfCounts(lines), before ?? sumOfCounts(known)))
    materials.value = withLines(materials.value, lines)
    isChanged.value = true
    saves.save(lines)
  }

  return reactive({
    materials,
    sums,
    uncounted,
    hasMore,
    isChanged,
    unsaved: saves.failed,
    complete: saves.complete,
    countsOf,
    count,

    async reload() {
      loaded = 0
      await load()
      isChanged.value = false
      if (check().isOpen) await countUncounted()
    },
    async loadMore() {
      // Sums of the server hold only what has reached it.
      if (await saves.complete()) await load()
    },
    countUncounted,

    /** One more, as a label is scanned. */
    async countOne(sku: PickedMaterialSku) {
      const { id, materialId } = sku
      const counts = await countsOf(materialId)
      const before = counts.find(({ materialSkuId }) => materialSkuId === id)?.number ?? 0
      const known = lineOf(materialId, id)
      const stock = known?.beforeNumber ?? (await stockIn(check().storehouseId, [id])).get(id)
      const line = { ...(known ?? countedLine(sku, 0, stock ?? 0)), number: accAdd(before, 1) }
      count([line], before)
      return line
    },

    /** Another warehouse holds other things. The server learns of it with the next count, so it is asked by its name. */
    async compare() {
      materials.value = withLines(materials.value, await compared([...materials.value.values()].flat()))
      const { isOpen: _, ...body } = check()
      const { data } = await getUncountedSkus({ body, query: { page: 1, limit: 1 }, hideLoading: true })
      uncounted.value = data.pager.totalCount
    },

    async remove(lines: readonly StockCheckLine[]) {
      // A save that is still under way would bring them back.
      await saves.idle()
      const { ordersSn, affiliationId } = check()
      const body = lines.map(({ materialId, materialSkuId }) => ({
        ordersSn,
        affiliationId,
        materialId,
        materialSkuId,
      }))
      await deleteCounts({ body, hideLoading: true })
      saves.forget(lines)
      isChanged.value = true
      materials.value = withoutLines(materials.value, lines)
      raise(accSub(0, sumOfCounts(lines)))
      // Those behind them have moved up.
      loaded = Math.max(0, loaded - lines.length)
      void countUncounted()
      if (!materials.value.size && hasMore.value) await load()
    },

    /** Takes back what was counted since the stock check was last saved. */
    async discard() {
      await saves.idle()
      const { ordersSn, affiliationId } = check()
      await discardCounts({ query: { ordersSn, affiliationId } })
    },
  })
}

export type Counts = ReturnType<typeof useCounts>

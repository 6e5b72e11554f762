import { reactive, ref, shallowRef } from 'vue'
import { accAdd, accMul, accSub, accSum } from '@/common/decimals'
import { latestOnly } from '@/common/requests/latestOnly'
import type { CountedCheck, CountedLine, CountKind, StoredSku } from './checkKind'
import { sumOfCounts, withLines, withoutLines, type CountedItems } from './countedLines'
import type { StockCheckSums } from './stockChecks.api'
import { useCountSaves } from './useCountSaves'

const PAGE = 100

/** What a stock check has counted. The first page is there at once, and each count is saved as it is made. */
export function useCounts(kind: CountKind, check: () => CountedCheck) {
  const items = shallowRef<CountedItems>(new Map())
  const sums = ref<StockCheckSums>({ sumNumber: 0, sumProfitNumber: 0 })
  const uncounted = ref(0)
  const hasMore = ref(false)
  /** Something was counted or deleted since the stock check was last saved. */
  const isChanged = ref(false)
  /** How many of the server's lines are here, from the first on. */
  let loaded = 0

  const countUncounted = latestOnly(
    /** The server learns of another warehouse with the next count: until then it is asked by its name. */
    async (isMoved = false) =>
      isMoved ? kind.getUncountedNumberIn(check()) : (await kind.getUncountedNumber(check())).data,
    left => (uncounted.value = left),
  )

  const saves = useCountSaves(async lines => {
    await kind.save(check(), lines)
    void countUncounted()
  })

  /** With what the warehouse holds now. */
  async function compared(lines: readonly CountedLine[]) {
    const stock = await kind.stockIn(
      check().storehouseId,
      lines.map(({ skuId }) => skuId),
    )
    return lines.map(line => ({ ...line, beforeNumber: stock.get(line.skuId) ?? 0 }))
  }

  async function load() {
    const { ordersSn, isOpen } = check()
    const page = Math.floor(loaded / PAGE) + 1
    const { data } = await kind.getLines(ordersSn, { page, limit: PAGE })
    const lines = isOpen ? await compared(data.list) : data.list

    const known = loaded ? items.value : new Map<number, CountedLine[]>()
    const isNew = (line: CountedLine) => !lineOf(line.itemId, line.skuId, known)
    items.value = withLines(known, lines.filter(isNew))
    sums.value = data.extra ?? sums.value
    loaded = (page - 1) * PAGE + lines.length
    hasMore.value = page < data.pager.pageCount
  }

  const allLines = () => [...items.value.values()].flat()
  const lineOf = (itemId: number, skuId: number, among = items.value) =>
    among.get(itemId)?.find(line => line.skuId === skuId)

  /** What was counted of a material or style, also on pages that are not here yet. */
  async function countsOf(itemId: number): Promise<readonly { skuId: number; number: number }[]> {
    const known = items.value.get(itemId) ?? []
    if (!hasMore.value) return known
    const saved = await kind.countsOf(check(), itemId)
    return [...known, ...saved.filter(({ skuId }) => !lineOf(itemId, skuId))]
  }

  /** The sums of differences, after these lines have taken the place of those. */
  function compareSums(lines: readonly CountedLine[], former: readonly CountedLine[]) {
    if (!kind.hasCosts) return
    const differences = [...lines, ...former].map(({ number, beforeNumber, costPrice = 0 }, index) => {
      const by = accSub(number, beforeNumber)
      return { by: index < lines.length ? by : -by, costPrice }
    })
    const { sumProfitNumber, sumProfitAmount = 0 } = sums.value
    sums.value.sumProfitNumber = accAdd(sumProfitNumber, accSum(differences.map(({ by }) => by)))
    sums.value.sumProfitAmount = accAdd(
      sumProfitAmount,
      accSum(differences.map(({ by, costPrice }) => accMul(by, costPrice))),
    )
  }

  const raise = (by: number) => (sums.value.sumNumber = accAdd(sums.value.sumNumber, by))

  /** `before` is what was counted of these SKUs until now, where that may stand on a page that is not here yet. */
  function count(lines: readonly CountedLine[], before?: number) {
    const known = lines.flatMap(({ itemId, skuId }) => lineOf(itemId, skuId) ?? [])
    raise(accSub(sumOfCounts(lines), before ?? sumOfCounts(known)))
    compareSums(lines, known)
    items.value = withLines(items.value, lines)
    isChanged.value = true
    saves.save(lines)
  }

  /** Another warehouse holds other things. What is counted or deleted meanwhile stays so. */
  const compareStock = latestOnly(
    () => compared(allLines()),
    lines => {
      const stock = new Map(lines.map(({ skuId, beforeNumber }) => [skuId, beforeNumber]))
      const former = allLines()
      const now = former.map(line => ({ ...line, beforeNumber: stock.get(line.skuId) ?? line.beforeNumber }))
      items.value = withLines(items.value, now)
      compareSums(now, former)
    },
  )

  return reactive({
    items,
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
    async countOne(sku: Omit<StoredSku, 'beforeNumber'>) {
      const { itemId, skuId } = sku
      const counts = await countsOf(itemId)
      const before = counts.find(line => line.skuId === skuId)?.number ?? 0
      const known = lineOf(itemId, skuId)
      const beforeNumber =
        known?.beforeNumber ?? (await kind.stockIn(check().storehouseId, [skuId])).get(skuId) ?? 0
      const line = { ...(known ?? sku), beforeNumber, number: accAdd(before, 1) }
      count([line], before)
      return line
    },

    compare: () => Promise.all([compareStock(), countUncounted(true)]),

    async remove(lines: readonly CountedLine[]) {
      // A save that is still under way would bring them back.
      await saves.idle()
      await kind.remove(check(), lines)
      saves.forget(lines)
      isChanged.value = true
      items.value = withoutLines(items.value, lines)
      raise(accSub(0, sumOfCounts(lines)))
      compareSums([], lines)
      // Those behind them have moved up.
      loaded = Math.max(0, loaded - lines.length)
      void countUncounted()
      if (!items.value.size && hasMore.value) await load()
    },

    /** Takes back what was counted since the stock check was last saved. */
    async discard() {
      await saves.idle()
      const { ordersSn, affiliationId } = check()
      await kind.discard({ query: { ordersSn, affiliationId } })
    },
  })
}

export type Counts = ReturnType<typeof useCounts>

import { onScopeDispose, reactive, ref, shallowRef } from 'vue'
import { accAdd, accMul, accSub, accSum } from '@/common/decimals'
import { RequestError } from '@/api/client'
import { nothingIfRefused } from '@/api/refusal'
import { latestOnly } from '@/common/requests/latestOnly'
import { tellGivenUp } from '@/kit/page/useInSight'
import type { CountedCheck, CountedLine, CountKind, StoredSku } from './checkKind'
import { sumOfCounts, withLines, withoutLines, type CountedItems } from './countedLines'
import type { StockCheckSums } from './stockChecks.api'
import { useCountSaves } from './useCountSaves'

const PAGE = 100

interface SkuCount {
  skuId: number
  number: number
}

/** What a stock check has counted. The first page is there at once, and each count is saved as it is made. */
export function useStockCounts(kind: CountKind, check: () => CountedCheck) {
  const items = shallowRef<CountedItems>(new Map())
  const sums = ref<StockCheckSums>({ sumNumber: 0, sumProfitNumber: 0 })
  const uncounted = ref(0)
  const hasMore = ref(false)
  /** Something was counted or deleted since the stock check was last saved. */
  const isChanged = ref(false)
  /** How many of the server's lines are here, from the first on. */
  let loaded = 0
  /** What was changed here since then, as it was before; a number of nothing had not been counted. */
  const former = new Map<number, { line: CountedLine; number?: number }>()
  let hasCountedRest = false
  /** The warehouse with which the stock check was last saved. */
  let savedIn = 0
  /** The user has left, or is about to. */
  let isGivenUp = false
  onScopeDispose(() => (isGivenUp = true), true)

  const countUncounted = latestOnly(
    /** The server learns of another warehouse with the next count: until then it is asked by its name. */
    (isMoved = false) =>
      (isMoved
        ? kind.getUncountedNumberIn(check())
        : kind.getUncountedNumber(check()).then(({ data }) => data ?? 0)
      ).catch(nothingIfRefused),
    left => (uncounted.value = left ?? uncounted.value),
  )

  const saves = useCountSaves(async lines => {
    await kind.save(check(), lines)
    void countUncounted()
  })

  /** With what the warehouse holds now. */
  async function compared(lines: readonly CountedLine[]) {
    const skuIds = lines.map(({ skuId }) => skuId)
    const stock = await kind.stockIn(check().storehouseId, skuIds).catch(nothingIfRefused)
    return stock ? lines.map(line => ({ ...line, beforeNumber: stock.get(line.skuId) ?? 0 })) : lines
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

  /** What was counted of a material or style, also on pages that are not here yet and by others meanwhile. */
  async function countsOf(itemId: number): Promise<readonly SkuCount[]> {
    const known = () => items.value.get(itemId) ?? []
    const unsaved = saves.skuIds()
    try {
      const saved = (await kind.countsOf(check(), itemId)).filter(({ skuId }) => !unsaved.has(skuId))
      const ids = new Set(saved.map(({ skuId }) => skuId))
      return [...known().filter(({ skuId }) => !ids.has(skuId)), ...saved]
    } catch (error) {
      if (hasMore.value || !(error instanceof RequestError)) throw error
      return known()
    }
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

  function changed(line: CountedLine, number?: number) {
    isChanged.value = true
    if (!former.has(line.skuId)) former.set(line.skuId, { line, number })
  }

  /** `before` is what `countsOf` told of these SKUs. What stays as it was is not sent: others may count it, too. */
  function count(entered: readonly CountedLine[], before: readonly SkuCount[] = []) {
    const told = new Map(before.map(({ skuId, number }) => [skuId, number]))
    const known = (line: CountedLine) => lineOf(line.itemId, line.skuId)
    const numberOf = (line: CountedLine) => told.get(line.skuId) ?? known(line)?.number
    const lines = entered.filter(line => line.number !== numberOf(line))
    for (const line of lines) changed(line, numberOf(line))

    // The sums hold what stands on pages that are not here yet.
    const summed = entered.flatMap(line => {
      const number = hasMore.value ? told.get(line.skuId) : undefined
      return known(line) ?? (number === undefined ? [] : { ...line, number })
    })
    raise(accSub(sumOfCounts(entered), sumOfCounts(summed)))
    compareSums(entered, summed)
    items.value = withLines(items.value, entered)
    if (lines.length) saves.save(lines)
  }

  /** All that was left has been counted at once. */
  function countedRest() {
    isChanged.value = hasCountedRest = true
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

  async function takeBack(isShared: boolean) {
    await saves.idle()
    const { ordersSn, affiliationId } = check()
    if (!isShared || hasCountedRest) return kind.discard({ query: { ordersSn, affiliationId } })
    // What others have counted of a line since then stays.
    const itemIds = new Set([...former.values()].map(({ line }) => line.itemId))
    const saved = (await Promise.all([...itemIds].map(id => kind.countsOf(check(), id)))).flat()
    const numbers = new Map(saved.map(({ skuId, number }) => [skuId, number]))
    const changes = [...former.values()].filter(
      ({ line: { itemId, skuId } }) => numbers.get(skuId) === lineOf(itemId, skuId)?.number,
    )
    const added = changes.flatMap(({ line, number }) => (number === undefined ? line : []))
    const others = changes.flatMap(({ line, number }) => (number === undefined ? [] : { ...line, number }))
    if (added.length) await kind.remove(check(), added)
    // The server has learnt of another warehouse with the counts.
    if (others.length || savedIn !== check().storehouseId)
      await kind.save({ ...check(), storehouseId: savedIn }, others)
  }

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
    countedRest,

    async reload() {
      loaded = 0
      await load()
      isChanged.value = hasCountedRest = false
      former.clear()
      savedIn = check().storehouseId
      if (check().isOpen) await countUncounted()
      // What has not reached it never will.
      else saves.forget()
    },
    async loadMore() {
      // Sums of the server hold only what has reached it.
      if (await saves.complete()) await load()
    },
    countUncounted,

    /** One more, as a label is scanned. */
    async countOne(sku: Omit<StoredSku, 'beforeNumber'>) {
      const { itemId, skuId } = sku
      const inStock = async () => (await kind.stockIn(check().storehouseId, [skuId])).get(skuId) ?? 0
      const [counts, beforeNumber] = await Promise.all([
        countsOf(itemId),
        lineOf(itemId, skuId)?.beforeNumber ?? inStock(),
      ])
      // It would be saved after all that was counted has been taken back.
      if (isGivenUp) {
        tellGivenUp()
        return undefined
      }
      const before = counts.find(line => line.skuId === skuId)?.number ?? 0
      const line = { ...(lineOf(itemId, skuId) ?? sku), beforeNumber, number: accAdd(before, 1) }
      count([line], counts)
      return line
    },

    compare: () => Promise.all([compareStock(), countUncounted(true)]),

    async remove(lines: readonly CountedLine[]) {
      // A save that is still under way would bring them back.
      await saves.idle()
      await kind.remove(check(), lines)
      saves.forget(lines)
      for (const line of lines) changed(line, line.number)
      items.value = withoutLines(items.value, lines)
      raise(accSub(0, sumOfCounts(lines)))
      compareSums([], lines)
      // Those behind them have moved up.
      loaded = Math.max(0, loaded - lines.length)
      void countUncounted()
      if (!items.value.size && hasMore.value) await load()
    },

    /** Takes back what was counted since the stock check was last saved: of a shared one, only what was counted here. */
    async discard(isShared: boolean) {
      isGivenUp = true
      await takeBack(isShared).finally(() => (isGivenUp = false))
    },
  })
}

export type Counts = ReturnType<typeof useStockCounts>

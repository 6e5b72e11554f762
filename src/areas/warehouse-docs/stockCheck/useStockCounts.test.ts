/*
 * Checks how counts are saved, summed, compared with stock and taken back. Most cases write a
 * stock check straight into the backend, open it with `useStockCounts`, and then look both at the
 * sums held by the client and at the rows in `materialCounts`. Where the order of answers matters,
 * requests are replaced by promises that the test settles by hand. Saves run in the background, so
 * a case waits with `flushPromises` or `complete` before it looks at their effect.
 */
import { materialSkus } from '#backend/material/materials'
import { pickedSku } from '#backend/material/rows'
import { materialChecks, materialCounts } from '#backend/material/stockChecks'
import { useBackend } from '#backend/testing'
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { RequestError } from '@/api/client'
import { http } from '@/api/transport'
import type { CountedLine } from './checkKind'
import { countedSku, MATERIAL_CHECKS } from './materialStockChecks'
import { useCountSaves } from './useCountSaves'
import { useStockCounts } from './useStockCounts'

useBackend()

/**
 * A material ID. SKU IDs here are the material's ID times 100 plus a running number, so 1801
 * belongs to item 18 and 101 to item 1.
 */
const RIB = 18
const line = (skuId: number, number: number): CountedLine => ({
  itemId: Math.floor(skuId / 100),
  skuId,
  name: '1+1罗纹',
  spec: '黑色',
  beforeNumber: 1_000,
  number,
})

it('lets no count overtake a newer one, and sends again what has failed', async () => {
  // One entry per request: the numbers it carried and the function that settles it, so that the
  // test decides when the server answers.
  const sent: [numbers: number[], settle: (error?: Error) => void][] = []
  const saves = useCountSaves(
    lines =>
      new Promise<void>((resolve, reject) =>
        sent.push([lines.map(({ number }) => number), error => (error ? reject(error) : resolve())]),
      ),
  )
  const answer = async (error?: Error) => {
    sent.at(-1)?.[1](error)
    await flushPromises()
  }
  saves.save([line(1801, 1)])
  await flushPromises()
  // Both calls come while the first request is unanswered. The 2 is never sent, because 3 has
  // replaced it by the time the next request goes out.
  saves.save([line(1801, 2), line(101, 7)])
  saves.save([line(1801, 3)])
  await answer()
  await answer(new RequestError('offline'))
  await answer()
  // After [3, 7] has failed, 1801 goes out once more by itself and succeeds, while 101 stays among
  // the failed.
  expect(sent.map(([numbers]) => numbers)).toEqual([[1], [3, 7], [3]])
  expect([...saves.failed]).toEqual([101])

  // Completing sends the failed 7 again, and is true once nothing is left unsaved.
  const completed = saves.complete()
  await flushPromises()
  expect(sent.at(-1)?.[0]).toEqual([7])
  await answer()
  expect(await completed).toBe(true)
  expect(saves.failed.size).toBe(0)
})

/** More lines than one page has; the rib is on the second. */
function writeLongCheck() {
  const rib = materialSkus.get(RIB * 100 + 1)
  const { id: first } = materialSkus.insert({ ...rib, materialId: 1 })
  // Entered under material 1, so that no line of item 18 is on the first page.
  const others = Array.from({ length: 119 }, () => materialSkus.insert({ ...rib, materialId: 1 }).id)
  // 1 + 119 + 1 = 121 lines of 30 each, with the rib last: a page of 100 leaves it among the 21 on
  // the second.
  const counts = [first, ...others, rib.id].map(skuId => ({ skuId, number: 30 }))
  const { id, ordersSn } = materialChecks.bySn(materialChecks.write({ storehouseId: 1 }, counts))
  return { id, ordersSn, rib, added: [first, ...others] }
}

it('opens though the server cannot tell what is left', async () => {
  const { id: affiliationId, ordersSn } = writeLongCheck()
  // Used for the number left and for the stock. `nothingIfRefused` catches both, so the lines keep
  // the stock they came with and opening goes on.
  const refused = () => Promise.reject(new RequestError('服务繁忙', { status: 500 }))
  const check = { ordersSn, affiliationId, storehouseId: 1, isOpen: true }
  const counts = useStockCounts(
    { ...MATERIAL_CHECKS, getUncountedNumber: refused, stockIn: refused },
    () => check,
  )
  await counts.reload()
  expect(counts.sums.sumNumber).toBe(121 * 30)
})

it('goes on from a count that is on a later page, and keeps what could not be saved', async () => {
  const { id: affiliationId, ordersSn, rib, added } = writeLongCheck()
  // `hasCosts` is needed for `compareSums` to touch the sums of differences at all.
  const counts = useStockCounts({ ...MATERIAL_CHECKS, hasCosts: true }, () => ({
    ordersSn,
    affiliationId,
    storehouseId: 1,
    isOpen: true,
  }))
  await counts.reload()
  expect(counts.sums.sumNumber).toBe(121 * 30)
  const { sumProfitNumber } = counts.sums
  expect(counts.items.has(RIB)).toBe(false)

  // The rib is not loaded, so its 30 has to come from the server through `countsOf`; without that
  // the scan would save 1 instead of 31.
  await counts.countOne(countedSku(pickedSku(rib)))
  await flushPromises()
  expect(materialCounts.all(affiliationId).get(rib.id)).toBe(31)
  // The sums rise by 1 and not by 31, as the 30 on the unloaded page is already in them.
  expect(counts.sums).toMatchObject({ sumNumber: 121 * 30 + 1, sumProfitNumber: sumProfitNumber + 1 })

  // Fails just one request, which is the save of the 32 below.
  vi.mocked(http.request).mockRejectedValueOnce(new Error('offline'))
  counts.count((counts.items.get(RIB) ?? []).map(line => ({ ...line, number: 32 })))
  await flushPromises()
  expect(counts.unsaved.has(rib.id)).toBe(true)
  // Sends the failed 32 again before it loads, since the sums that come with the page hold only
  // what the server knows.
  await counts.loadMore()
  expect(counts.unsaved.size).toBe(0)
  expect(counts.items.get(RIB)).toMatchObject([{ number: 32, beforeNumber: 1_000 }])
  // The second page brings the rib again, but a line that is here already is not added twice: 121,
  // not 122.
  expect([...counts.items.values()].flat()).toHaveLength(121)
  expect(counts.hasMore).toBe(false)

  for (const id of added) materialSkus.delete(id)
})

it('compares with the warehouse that was chosen last, and leaves what is counted meanwhile', async () => {
  // The open stock requests in the order they were made, so that they can be answered in another
  // one.
  const answers: ((stock: Map<number, number>) => void)[] = []
  const kind = {
    ...MATERIAL_CHECKS,
    save: () => Promise.resolve(),
    getUncountedNumber: () => Promise.resolve({ data: 0 }),
    getUncountedNumberIn: () => Promise.resolve(0),
    stockIn: () => new Promise<Map<number, number>>(resolve => answers.push(resolve)),
  }
  const counts = useStockCounts(kind, () => ({
    ordersSn: '',
    affiliationId: 0,
    storehouseId: 1,
    isOpen: true,
  }))
  counts.count([line(1801, 1)])
  const comparisons = [counts.compare(), counts.compare()]
  // Counted while both comparisons are under way, which were started when the number was still 1.
  counts.count([line(1801, 2)])
  // The newer request is answered first with 20; the older one then brings 10, which must no
  // longer be used.
  for (const [place, stock] of [
    [1, 20],
    [0, 10],
  ] as const) {
    answers[place]?.(new Map([[1801, stock]]))
    await comparisons[place]
  }
  expect(counts.items.get(RIB)).toMatchObject([{ number: 2, beforeNumber: 20 }])
})

it('adds to what others have counted, and takes back only its own', async () => {
  const rib = materialSkus.get(RIB * 100 + 1)
  const twill = materialSkus.get(1601)
  const sn = materialChecks.write({ storehouseId: 1 }, [{ skuId: rib.id, number: 5 }])
  const { id, ordersSn } = materialChecks.bySn(sn)
  const open = async () => {
    const check = { ordersSn, affiliationId: id, storehouseId: 1, isOpen: true }
    const counts = useStockCounts(MATERIAL_CHECKS, () => check)
    await counts.reload()
    return counts
  }
  // Both start from 5, and neither is told of the other's scans until it asks the server.
  const [mine, other] = [await open(), await open()]
  const scan = async (counts: typeof mine, sku: typeof rib) => {
    await counts.countOne(countedSku(pickedSku(sku)))
    await counts.complete()
  }
  await scan(other, rib)
  await scan(mine, rib)
  await scan(mine, twill)
  // Opened with 5. The own scan finds 6 on the server and makes it 7, which raises the sum by 2,
  // and the twill adds 1.
  expect(mine.sums.sumNumber).toBe(8)
  expect([...materialCounts.all(id)]).toEqual([
    [rib.id, 7],
    [twill.id, 1],
  ])
  // A label that is found while he leaves is not counted any more.
  const late = mine.countOne(countedSku(pickedSku(rib)))
  await mine.discard(true)
  expect(await late).toBeUndefined()
  // The rib returns to 6, the number found just before the own scan, and not to the 5 that was
  // loaded. The twill had no count before, so its line is removed.
  expect([...materialCounts.all(id)]).toEqual([[rib.id, 6]])

  await mine.reload()
  await scan(mine, rib)
  await scan(other, rib)
  await mine.discard(true)
  // Reloading made 6 the new start. The own scan set 7 and the other's 8, so the server no longer
  // holds the number set here and `takeBack` leaves the line alone.
  expect([...materialCounts.all(id)]).toEqual([[rib.id, 8]])
})

it('stays with its warehouse when counts of another one are given up', async () => {
  const sn = materialChecks.write({ storehouseId: 1 }, [{ skuId: 1801, number: 5 }])
  const { id, ordersSn } = materialChecks.bySn(sn)
  const check = { ordersSn, affiliationId: id, storehouseId: 1, isOpen: true }
  const counts = useStockCounts(MATERIAL_CHECKS, () => check)
  await counts.reload()

  // The composable calls `check` anew each time, so changing this object acts like choosing
  // another warehouse.
  check.storehouseId = 3
  await counts.compare()
  // Comparing only asks for stock; the server learns of warehouse 3 with the next saved count.
  expect(materialChecks.bySn(sn).storehouseId).toBe(1)
  await counts.countOne(countedSku(pickedSku(materialSkus.get(1601))))
  await counts.complete()
  await counts.discard(true)
  // Only the twill was added, so no earlier number has to be restored. The save with the former
  // warehouse is still sent, and brings the check back to 1.
  expect(materialChecks.bySn(sn).storehouseId).toBe(1)
  expect([...materialCounts.all(id)]).toEqual([[1801, 5]])
})

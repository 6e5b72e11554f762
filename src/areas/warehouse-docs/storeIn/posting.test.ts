/*
 * Runs the receipt composable against a test backend, from a purchase that waits to what is booked
 * in stock. Each test opens its own receipt of 100 purchase units, 300 in base units, split 30 to
 * 70 over two production orders. The lines and shares that `open` hands out belong to the live
 * receipt, so a test types into them, calls `editLine` or `editShare` to make the rest follow, and
 * then reads the receipt or sends `body()`.
 */
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { materialRecords, materialStock } from '#backend/books/books'
import { inContext } from '#backend/company'
import { purchases, type Purchase } from '#backend/purchase/orders'
import { useBackend } from '#backend/testing'
import { http } from '@/api/transport'
import { queryPickOrderList } from '@/areas/material-docs'
import { accSum } from '@/common/decimals'
import { PICK_ORDER_TYPE } from '@/common/states/documentStates'
import {
  confirmStoreIn,
  getStoreInDetail,
  getStoreWinForBusiness,
  type StoreInSave,
} from '../records/storeIn.api'
import { postedReceipt } from './receipt'
import { receiptBody } from './receiptBody'
import { useMaterialReceipt } from './useMaterialReceipt'

/**
 * Holds the messages that were shown, which the test of two saves at once compares with the text
 * of the refusal.
 */
const shown = useBackend('materialStoreInOrderSubmit')

/** Woven, and kept by the metre. */
const TWILL = 1601
/**
 * Three base units to each purchase unit: 30 bought makes 90 needed, 70 makes 210.
 */
const share = (produceOrdersSn: string, purchaseNumber: number) => ({
  skuId: TWILL,
  produceOrdersSn,
  purchaseNumber,
  number: purchaseNumber * 3,
})

/** A purchase for two production orders, opened by whoever stores it in. */
async function open(businessSn: string) {
  const source = {
    businessSn,
    businessItem: 1,
    into: 1,
    lines: [share('SC260315', 30), share('SC260311', 70)],
  }
  // Both lists are empty, so all that is known of quantities comes from the lines submitted below.
  const purchase = { materialPurchaseDetailDTOList: [], materialPurchaseProduceRelationDTOList: [] }
  purchases.insert({ ...purchase, ordersSn: businessSn } as unknown as Purchase)
  // Submitted with a clock one second behind, so that its time lies before whatever the test does
  // next.
  inContext({ now: Date.now() - 1000 }, () => materialRecords.submit(source))
  const { data } = await getStoreWinForBusiness({ query: { businessSn } })
  const work = useMaterialReceipt()
  work.open(data)
  // Taken from the reactive receipt and not from `data`, since only changes to these objects reach
  // `body()`.
  const [line, first, second] = [work.receipt.value.lines[0], ...work.receipt.value.shares]
  if (!line || !first || !second) throw new Error('Nothing waits')
  // These three stay as they were read at opening, however often `body()` is called. A second save
  // therefore carries the same `updateTime` as the first.
  const { ordersSn: winSn, updateTime, storehouseId } = data.order
  const body = (): StoreInSave => ({
    order: { winSn, updateTime, storehouseId },
    isDirectPick: 0,
    ...receiptBody(work.receipt.value, ''),
  })
  // `body` is handed out as a function because it has to read the receipt after the edits of the
  // test.
  return { work, line, first, second, body }
}
/**
 * In base units, for this one SKU in the warehouse that `open` stores into.
 */
const stock = () => materialStock.sum('number', { skuId: TWILL, storehouseId: 1 })

// 120 is 20 more than waits, so the split goes by what was bought: 120 × 30 / 100 = 36 and 84. In
// base units, 360 gives 108 and 252.
it('spreads a purchase over its production orders, and books what each of them got', async () => {
  const { work, line, first, second, body } = await open('WLCG1')
  line.conversionRate = 3
  line.purchaseInNumber = 120
  work.editLine(line, 'purchaseInNumber')
  expect([first, second]).toMatchObject([
    { purchaseInNumber: 36, inNumber: 108 },
    { purchaseInNumber: 84, inNumber: 252 },
  ])

  // Now the line follows the share: 36 + 14 = 50, which is 150 in base units. The typed share gets
  // what the other leaves, 150 − 108 = 42, and the other keeps its 36.
  second.purchaseInNumber = 14
  work.editShare(second, 'purchaseInNumber')
  expect([line, second]).toMatchObject([
    { purchaseInNumber: 50, inNumber: 150 },
    { purchaseInNumber: 14, inNumber: 42 },
  ])

  // Compared as a difference, so stock that was there before does not matter.
  const before = stock()
  const { data } = await confirmStoreIn({ body: body() })
  expect(stock() - before).toBe(150)
  const posted = await getStoreInDetail({ query: data })
  expect(postedReceipt(posted.data)).toMatchObject({
    lines: [{ purchaseInNumber: 50, inNumber: 150, conversionRate: 3 }],
    shares: [
      { produceOrdersSn: 'SC260315', purchaseInNumber: 36, inNumber: 108 },
      { produceOrdersSn: 'SC260311', purchaseInNumber: 14, inNumber: 42 },
    ],
  })
})

// The question goes out with 300 base units, but 150 stand in the line when the answer comes, so
// the answer is dropped. The local split stays: the first order gets the 90 it waits for, the
// second the remaining 60.
it('keeps what is typed while the server still spreads the material', async () => {
  const { work, line, first, second } = await open('WLCG3')
  work.firstSn.value = first.produceOrdersSn
  // The watcher runs only after this tick. Without it the question would be asked after the
  // typing, and already with the new figure.
  await nextTick()
  line.purchaseInNumber = 50
  work.editLine(line, 'purchaseInNumber')
  await work.allocated()
  expect([first, second].map(share => share.inNumber)).toEqual([90, 60])
})

// The watcher splits both units locally before it asks, so a failed request leaves them
// consistent: 30 and 20 bought, 90 and 60 in base units.
it('spreads both quantities alike when the server does not answer', async () => {
  const { work, line, first, second } = await open('WLCG6')
  line.purchaseInNumber = 50
  work.editLine(line, 'purchaseInNumber')
  // Fails just one request, so it must come after `open`, which makes requests of its own, and
  // before the tick in which the watcher asks.
  vi.mocked(http.request).mockRejectedValueOnce(new Error('offline'))
  work.firstSn.value = first.produceOrdersSn
  await nextTick()
  await work.allocated()
  expect([first, second]).toMatchObject([
    { purchaseInNumber: 30, inNumber: 90 },
    { purchaseInNumber: 20, inNumber: 60 },
  ])
})

// Without the first order 300 − 90 = 210 base units remain, and they must be booked once, not
// twice.
it('stores in once what two storekeepers post at once, also when they leave something', async () => {
  const { work, first, body } = await open('WLCG2')
  work.removeShare(first)
  const before = stock()
  // Both saves are built before either is sent, and carry the same `updateTime`. `allSettled`
  // waits for both, where `all` would stop at the refusal.
  const replies = await Promise.allSettled([body(), body()].map(save => confirmStoreIn({ body: save })))
  // Sorted, because either of the two may win.
  expect(replies.map(({ status }) => status).toSorted()).toEqual(['fulfilled', 'rejected'])
  expect(shown).toEqual(['该单据已被他人处理，请核对后再操作'])
  expect(stock() - before).toBe(210)
})

// 60 of 100 are stored in, so 40 wait. The 30 typed afterwards still fit and must survive the
// reopening.
it('shows what is left once others have stored part of it in, with what was typed', async () => {
  const { work, line, body } = await open('WLCG4')
  line.purchaseInNumber = 60
  work.editLine(line, 'purchaseInNumber')
  await confirmStoreIn({ body: body() })
  line.purchaseInNumber = 30
  work.editLine(line, 'purchaseInNumber')
  // Without `true` the receipt would start afresh and propose all 40 that wait.
  work.open((await getStoreWinForBusiness({ query: { businessSn: 'WLCG4' } })).data, true)
  const { lines, shares } = work.receipt.value
  expect(lines).toMatchObject([{ winNumber: 40, hasInNumber: 60, purchaseInNumber: 30 }])
  expect(accSum(shares.map(share => share.purchaseInNumber))).toBe(30)
})

// By the rule the split would be 30 and 70. Finding 50 and 50 again shows that the shares were
// kept and not spread anew.
it('keeps what each production order was given, and all that was measured, when nobody has moved anything', async () => {
  const { work, line, first, second } = await open('WLCG5')
  line.fabricWidth = 148
  first.purchaseInNumber = 50
  work.editShare(first, 'purchaseInNumber')
  second.purchaseInNumber = 50
  work.editShare(second, 'purchaseInNumber')
  work.open((await getStoreWinForBusiness({ query: { businessSn: 'WLCG5' } })).data, true)
  const { lines, shares } = work.receipt.value
  expect(lines).toMatchObject([{ purchaseInNumber: 100, fabricWidth: 148 }])
  expect(shares.map(share => share.purchaseInNumber)).toEqual([50, 50])
})

// `removeShare` drops the order from the receipt, so `fill` has to rebuild the shares from the
// detail that was loaded last.
it('gives all that waits to all that wait for it, also to an order that was taken out', async () => {
  const { work, first } = await open('WLCG7')
  work.removeShare(first)
  work.fill(true)
  expect(work.receipt.value.shares.map(share => share.purchaseInNumber)).toEqual([30, 70])
})

// All 300 base units come in and leave again in the same step, so the stock ends where it began,
// and each order has a pick order for its full 210 or 90.
it('hands what has come on to the production orders at once', async () => {
  const { body } = await open('WLCG3')
  const before = stock()
  await confirmStoreIn({ body: { ...body(), isDirectPick: 1, isDirectPickStoreOut: 1 } })
  expect(stock()).toBe(before)
  const { data } = await queryPickOrderList({ body: { orderType: PICK_ORDER_TYPE.PICK }, query: {} })
  const picked = data.list
    .slice(0, 2)
    .map(({ businessSn, state, sumPickNumber }) => [businessSn, state, sumPickNumber])
  expect(picked).toEqual([
    ['SC260311', 2, 210],
    ['SC260315', 2, 90],
  ])
})

/*
 * Drives store records against a stock book of their own, first through three small transfer
 * endpoints and then by direct calls. A submitted document makes goods wait, a posting moves them
 * and books the stock, and progress is worked out anew from both. The later tests post quantities
 * that differ from the order and look at what is left.
 */
import { expect, it } from 'vitest'
import { command, endpoint } from '@/api/endpoint'
import { refuse, serve } from '../serve'
import { useBackend } from '../testing'
import { Book } from './Book'
import type { StockEntry } from './books'
import { Documents, REVOKED, SUBMITTED, type Document } from './Documents'
import type { Line } from './lines'
import { oneWayState, transferState } from './progress'
import { StoreRecords } from './StoreRecords'

useBackend()

const stock = new Book<StockEntry>()
const records = new StoreRecords(stock, {
  out: { pending: 'WLDCK', posted: 'WLCK' },
  in: { pending: 'WLDRK', posted: 'WLRK' },
})

interface Wanted {
  ordersSn?: string
  from: number
  into: number
  lines: Line[]
}
const transfers = new Documents<Document & Wanted>('调拨单')
const submit = endpoint<string, Wanted>('test/transfer/submit')
const storeIn = command<void, { ordersSn: string }>('test/transfer/storeIn')
const destroy = command<void, { ordersSn: string }>('test/transfer/destroy')

serve(submit, ({ body }) => {
  const { ordersSn } = transfers.save('WLDB', SUBMITTED, body)
  // With both warehouses given, only the leaving side gets the lines. What waits to come in is
  // whatever has been posted out, so nothing can be stored in before the next call.
  records.submit({ ...body, businessSn: ordersSn, businessItem: 2 })
  records.post('out', ordersSn)
  // Posting compares with what waits and not with the stock, so the sum is taken afterwards, when
  // the goods that left are already in it.
  if (stock.sum('number', { storehouseId: body.from }) < 0) refuse('库存不足')
  return ordersSn
})
serve(storeIn, ({ query }) => void records.post('in', query.ordersSn))
serve(destroy, ({ query: { ordersSn } }) => {
  records.revokeSource(ordersSn)
  transfers.change(ordersSn, { state: REVOKED })
})

const held = () => [1, 2].map(storehouseId => stock.sum('number', { storehouseId }))

it('moves goods from warehouse to warehouse, and back when that is revoked', async () => {
  stock.add({ sn: 'WLPD1', storehouseId: 1, skuId: 1, number: 10, businessSn: 'WLPD1', businessItemName: '' })
  const lines = [3, 4].map(number => ({ skuId: 1, number }))
  const body = { from: 1, into: 2, lines }
  const { data: ordersSn } = await submit({ body })
  await expect(submit({ body: { ...body, ordersSn } })).rejects.toThrow('状态已改变')
  expect(held()).toEqual([3, 0])
  expect(transferState(records.progress(ordersSn))).toBe(5)

  await storeIn({ query: { ordersSn } })
  expect(held()).toEqual([3, 7])
  expect(transferState(records.progress(ordersSn))).toBe(2)
  const [out] = records.list('out').posted
  // Of the 7 that left, none is on the way any more; taking back the departure alone would count
  // them in both warehouses.
  expect(() => records.revoke(out?.ordersSn ?? '')).toThrow('货物已入库')

  await destroy({ query: { ordersSn } })
  expect(held()).toEqual([10, 0])
})

it('leaves nothing behind of a document that is refused at the last step', async () => {
  const everything = () => [transfers.all(), stock.rows(), records.list('out'), records.list('in')]
  const before = everything()
  const body = { from: 1, into: 2, lines: [{ skuId: 1, number: 11 }] }
  await expect(submit({ body })).rejects.toThrow('库存不足')
  expect(everything()).toEqual(before)
})

it('counts purchases in their own unit, whatever came of it in metres', () => {
  const share = (produceOrdersSn: string, purchaseNumber: number, number: number) => ({
    skuId: 2,
    produceOrdersSn,
    purchaseNumber,
    number,
  })
  const lines = [share('SC1', 30, 90), share('SC2', 70, 210)]
  // Both lines of the delivery below are one SKU, and only its total of 60 must not be negative.
  records.submit({ businessSn: 'WLCG1', businessItem: 1, into: 1, lines })
  // The last order takes what rounding left over, even below nothing.
  records.post('in', 'WLCG1', {}, [share('SC1', 60.0001, 200.0001), share('SC2', -0.0001, -0.0001)])

  const state = oneWayState(2, 3, 4)
  // SC1 took more than its share, so SC2 has 100 - 60 = 40 left of its 70, which is 210 * 40 / 70
  // = 120 in the base unit.
  expect(records.pending('in', 'WLCG1').lines).toEqual([share('SC1', 0, 0), share('SC2', 40, 120)])
  expect(state(records.progress('WLCG1'))).toBe(3)
  records.post('in', 'WLCG1')
  expect(state(records.progress('WLCG1'))).toBe(4)
  expect(stock.sum('number', { skuId: 2 })).toBe(320)
})

it('leaves no crumbs of what comes by the metre and was bought by the kilogram', () => {
  const lines = [
    { skuId: 4, produceOrdersSn: 'SC1', purchaseNumber: 23.3333, number: 68 },
    { skuId: 4, produceOrdersSn: 'SC2', purchaseNumber: 46.6667, number: 136 },
  ]
  records.submit({ businessSn: 'WLCG2', businessItem: 1, into: 1, lines })
  const left = () => records.pending('in', 'WLCG2').lines.map(({ number }) => number)
  // The first 100 fill SC1 with 68 and give SC2 32; the next 33.3333 go to SC2 alone, which leaves
  // 136 - 32 - 33.3333 = 70.6667.
  for (const number of [100, 33.3333]) records.post('in', 'WLCG2', {}, [{ skuId: 4, number }])
  expect(left()).toEqual([0, 70.6667])
  // This equals what is left in the base unit, so the remaining purchase quantity is taken as it
  // is instead of being converted, and no fraction stays open.
  records.post('in', 'WLCG2', {}, [{ skuId: 4, number: 70.6667 }])
  expect(oneWayState(2, 3, 4)(records.progress('WLCG2'))).toBe(4)
  expect(stock.sum('number', { skuId: 4 })).toBe(204)
})

it('gives goods to the production orders that still lack them', () => {
  const lines = ['SC1', 'SC2'].map(produceOrdersSn => ({ skuId: 3, number: 5, produceOrdersSn }))
  records.submit({ businessSn: 'SCCK1', businessItem: 1, from: 1, lines })
  const post = (number: number) => records.post('out', 'SCCK1', {}, [{ skuId: 3, number }]).lines
  expect(post(3)).toMatchObject([{ produceOrdersSn: 'SC1', number: 3 }])
  expect(post(4)).toMatchObject([
    { produceOrdersSn: 'SC1', number: 2 },
    { produceOrdersSn: 'SC2', number: 2 },
  ])
  // Of the 10 asked for, 3 and 4 have left, so only 3 still wait.
  expect(() => post(4)).toThrow('不得超过待出库数量')
})

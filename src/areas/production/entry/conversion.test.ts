/*
 * Follows plans and requests on their way to production orders: `newConversion` sorts their lines,
 * `convertedOrder` fills the form, `orderBody` makes one body of it and `convertedOrders` splits
 * that up. Nothing is sent; a saved order is played by an entry in `conversion.saved`.
 */
import { expect, it } from 'vitest'
import type { BaseOrderLine } from '@/areas/plan'
import {
  convertedOrder,
  convertedOrders,
  isOrderedSince,
  newConversion,
  takeOutSaved,
  type ConversionSource,
} from './conversion'
import { piecesCheck } from './entrySkus'
import { orderBody } from './orderBody'
import { newForm, type OrderForm } from './orderForm'

const SHIRT = 1
const TROUSERS = 2

/**
 * There is no `skuId`, so `newConversion` takes the `id`: shirts are SKU 10 and trousers SKU 20.
 * Hence the key `SHIRT * 10` in the quantities.
 */
const line = (ordersSn: string, goodsId: number, number: number): BaseOrderLine => ({
  ordersSn,
  goodsId,
  goodsName: goodsId === SHIRT ? '衬衫' : '长裤',
  id: goodsId * 10,
  number,
})

function convert(
  source: ConversionSource,
  numbers: string[],
  lines: BaseOrderLine[],
  change?: (form: OrderForm) => void,
) {
  // The two delivery times differ to show which one is taken: a plan's 1 or a request's 2.
  const loaded = {
    order: { deliveryTime: 1, wishDeliveryTime: 2, clientId: 3, remark: '急' },
    orderGoodsList: lines,
  }
  const conversion = newConversion(source, numbers, loaded)
  const form = Object.assign(newForm(), convertedOrder(conversion, loaded), {
    fees: [{ name: '加工费', price: 1.335, number: 0 }],
  })
  change?.(form)
  // A function, so that each call sees the form as it is by then; `takeOutSaved` and the cases
  // change it in between.
  const body = () => orderBody(form, [], { hasProduceBatch: false, needsQuotation: false })
  return {
    conversion,
    form,
    body,
    orders: () => convertedOrders(conversion, body()).map(order => order.body),
  }
}
const pieces = ({ orderGoodsList }: { orderGoodsList: { number: number }[] }) =>
  orderGoodsList.map(({ number }) => number)

it('makes an order for each request, which share what is entered', () => {
  // B comes first here, yet A's order is expected first, because the chosen numbers set the order.
  // The 20 pieces are shared 10 : 30, as 5 and 15. The fee of 5 × 1.335 = 6.675 loses its third
  // decimal.
  const lines = [line('B', SHIRT, 30), line('A', SHIRT, 10)]
  const { form, orders } = convert('requestOrder', ['A', 'B'], lines, form =>
    form.quantities.set(SHIRT * 10, 20),
  )
  expect(form).toMatchObject({ deliveryTime: 2, client: undefined, remark: '急', goods: { name: '衬衫' } })
  expect(
    orders().map(order => [order.requestOrdersSn, pieces(order), order.processList?.[0]?.amount]),
  ).toEqual([
    ['A', [5], 6.67],
    ['B', [15], 20.02],
  ])
})

it('makes an order for each style of several plans, and names the plans that hold it', () => {
  const lines = [line('P1', SHIRT, 5), line('P1', TROUSERS, 6), line('P2', SHIRT, 7)]
  // Shirts of both plans add up to 12 in one order. With two styles the form has no `goods`, and
  // no order gets a material list.
  const { form, conversion, orders } = convert('planOrder', ['P1', 'P2'], lines)
  expect(form).toMatchObject({ deliveryTime: 1, client: { id: 3 }, remark: '', goods: undefined })
  expect(orders().map(order => [order.producePlanOrdersSnList, pieces(order), order.materialList])).toEqual([
    [['P1', 'P2'], [12], undefined],
    [['P1'], [6], undefined],
  ])

  // One of them could not be saved: the other is not made twice.
  conversion.saved.set(`${SHIRT}-P1`, { ordersSn: 'SC1', name: 'SC1' })
  expect(orders().map(pieces)).toEqual([[6]])
})

it('spreads what is entered over the requests that are left, once some are saved', () => {
  const lines = [line('A', SHIRT, 10), line('B', SHIRT, 30)]
  const { conversion, form, body, orders } = convert('requestOrder', ['A', 'B'], lines, form =>
    form.quantities.set(SHIRT * 10, 40),
  )
  // Has to be set before `takeOutSaved`, which removes just the lines whose key is in `saved`. Of
  // the 40 pieces A takes 10 along, and the 20 entered afterwards all go to B.
  conversion.saved.set(`${SHIRT}-A`, { ordersSn: 'SC1', name: 'SC1' })
  takeOutSaved(conversion, form, body())
  expect(form.quantities.get(SHIRT * 10)).toBe(30)
  form.quantities.set(SHIRT * 10, 20)
  expect(orders().map(pieces)).toEqual([[20]])
})

it('asks no more pieces of a style that is saved, also for a request that got none', () => {
  const lines = [line('A', SHIRT, 30), line('B', SHIRT, 10), line('A', TROUSERS, 30)]
  const { conversion, form, body, orders } = convert('requestOrder', ['A', 'B'], lines, form =>
    form.quantities.set(SHIRT * 10, 1),
  )
  // A single piece shared 30 : 10 goes to A. B gets none and so no order, and once A is saved only
  // the trousers are left.
  expect(orders().map(pieces)).toEqual([[1], [30]])
  conversion.saved.set(`${SHIRT}-A`, { ordersSn: 'SC1', name: 'SC1' })
  takeOutSaved(conversion, form, body())
  expect(piecesCheck(form, '')[0]).toBeTruthy()
  expect(orders().map(pieces)).toEqual([[30]])
})

it('tells when others have ordered a plan since, but not when they left it or gave an order back', () => {
  // `suggestOrderNumber` goes before `number`, so the 60 of the line plays no part in the
  // comparison.
  const plan = (left: number) => [{ ...line('P1', SHIRT, 60), suggestOrderNumber: left }]
  const { conversion } = convert('planOrder', ['P1'], plan(40))
  const isOrdered = (now: BaseOrderLine[]) => isOrderedSince(conversion, { order: {}, orderGoodsList: now })
  // At the start 40 were left. Only less than that counts as ordered: 40 and 60 do not, 0 does,
  // and so does a line that is gone, which is taken as 0.
  expect([plan(40), plan(60), plan(0), []].map(isOrdered)).toEqual([false, false, true, true])
})

it('forgets the request when another style is made', () => {
  // Style, SKUs and quantities change together. Request A holds no line for SKU 20, so the order
  // names no request but keeps its 8 pieces.
  const { orders } = convert('requestOrder', ['A'], [line('A', SHIRT, 30)], form => {
    form.goods = { id: TROUSERS, name: '长裤' }
    form.skus = [{ skuId: 20, goodsId: TROUSERS }]
    form.quantities = new Map([[20, 8]])
  })
  expect(orders().map(order => [order.requestOrdersSn, pieces(order)])).toEqual([[undefined, [8]]])
})

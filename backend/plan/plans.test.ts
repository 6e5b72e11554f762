/*
 * Follows pieces from a request through its plan to a production order and back, by way of the
 * endpoints, and checks the states and numbers that each document reports. The first test shares
 * one order between two plans and then revokes one of them. The second makes an order straight
 * from a request and expects a plan in between.
 */
import { expect, it } from 'vitest'
import { getPlanOrder, listPlanOrders, revokePlan, submitPlans } from '@/areas/plan/planOrders/planOrders.api'
import { getRequestOrder, rejectRequestOrder } from '@/areas/plan/requests/requests.api'
import { submitProduceOrders } from '@/areas/production/record/orderSaving.api'
import type { BatchSaveContext, ConvertedOrder } from '@/areas/production/record/produceOrderSave'
import { skusOf } from '../goods/styles'
import { ask } from './requests'
import { useBackend } from '../testing'

// The rights that the calls below need. Reading needs none here.
useBackend(
  'producePlanOrderAdd',
  'producePlanOrderDestroy',
  'produceOrderSubmit',
  'produceOrderDestroy',
  'requestOrderReject',
)

const [{ id: skuId } = { id: 0 }] = skusOf(5)
const pieces = (number: number) => [{ skuId, goodsId: 5, number }]
/**
 * Puts a request for so many pieces of the one SKU into the book and gives its number, without an
 * endpoint.
 */
const asked = (number: number) =>
  ask({
    businessItem: 2,
    businessKey: '',
    orderType: 1,
    storehouseId: 2,
    clientId: 1,
    wishDeliveryTime: 0,
    businessTime: 0,
    remark: '',
    lines: pieces(number),
  })
const header = { storehouseId: 2, remark: '', deliveryTime: '', contractTime: '' } as const
/**
 * The tests pass 19 along with plan numbers and 17 along with a request number. The link itself
 * travels in sources, which is spread over the order to save.
 */
const produce = async (businessSource: 17 | 19, sources: Partial<ConvertedOrder>, number: number) => {
  const context: BatchSaveContext['context'] = { businessSource, needSupMaterial: false }
  const order = { type: 1, orderType: 1, materialStorehouseId: 1, businessTime: new Date(), ...header }
  const { data } = await submitProduceOrders({
    body: {
      context,
      produceOrderSaveList: [
        { order, orderGoodsList: pieces(number), attachmentList: [], ...sources } as ConvertedOrder,
      ],
    },
  })
  return data.messages?.[0]
}
const request = async (ordersSn: string) => (await getRequestOrder({ query: { ordersSn } })).data
const plan = async (ordersSn: string) => (await getPlanOrder({ query: { ordersSn } })).data

it('tells plans and their requests what production makes of them', async () => {
  const [first, second] = [asked(10), asked(30)]
  const { data } = await submitPlans({
    body: {
      context: { businessSource: 17 },
      producePlanOrderSaveList: [
        [first, 5],
        [second, 15],
      ].map(([businessSn, number]) => ({
        order: { ...header, businessSn: String(businessSn), businessTime: new Date() },
        orderGoodsList: pieces(Number(number)),
        attachmentList: [],
      })),
    },
  })
  const planSns = (data.messages ?? []).map(({ ordersSn = '' }) => ordersSn)
  // The first plan answers the request, although it covers only 5 of the 10 pieces, so it cannot
  // be rejected any more.
  expect((await request(first)).order.state).toBe(3)
  await expect(
    rejectRequestOrder({ body: { ordersSn: first, rejectCause: '', attachments: [] } }),
  ).rejects.toThrow('已处理')

  // More than both have planned: the last one takes what is over.
  await produce(19, { producePlanOrdersSnList: planSns }, 22)
  // The plans have room for 5 and 15, so 22 pieces are dealt as 5 and 17. The second is 2 over,
  // and its suggestion stops at 0 instead of going to -2.
  const [one = '', other = ''] = planSns
  expect((await plan(one)).orderGoodsList).toMatchObject([
    { number: 5, orderNumber: 5, suggestOrderNumber: 0 },
  ])
  expect((await plan(other)).orderGoodsList).toMatchObject([
    { number: 15, orderNumber: 17, suggestOrderNumber: 0 },
  ])
  // A request counts what was ordered through its plan: 17 of 30.
  expect((await request(second)).orderGoodsSkuList).toMatchObject([{ number: 30, produceNumber: 17 }])

  const { produceOrderGoodsList = [] } = await plan(one)
  expect(produceOrderGoodsList).toHaveLength(1)
  // Revoking one plan revokes the shared order as a whole. The other plan loses its 17 pieces too
  // and falls back from 3 to 2, but it still stands, so its request stays at 3 while the first
  // request waits again at 2.
  await revokePlan({ query: { ordersSn: one } })
  expect((await plan(other)).order.state).toBe(2)
  expect([(await request(first)).order.state, (await request(second)).order.state]).toEqual([2, 3])
})

it('puts a plan between a request and the order that is made of it at once', async () => {
  const ordersSn = asked(8)
  // No plan is named, so the order has to make one for all 8 pieces.
  const message = await produce(17, { requestOrdersSn: ordersSn }, 8)
  const { order } = await request(ordersSn)
  expect(order).toMatchObject({ state: 4, produceOrderList: [{ ordersSn: message?.ordersSn }] })
  const { data } = await listPlanOrders({
    body: { ordersSn: order.planOrderList?.[0]?.ordersSn },
    query: { page: 1, limit: 10 },
  })
  // The plan in between carries the request's number as businessSn and already counts as being
  // produced.
  expect(data.list).toMatchObject([{ businessSn: ordersSn, number: 8, orderNumber: 8, state: 3 }])
})

/*
 * Runs sending out work against the mock backend, from choosing nodes to the order that is read
 * back. `open` loads the form for one named node of the same production order, and `send` builds
 * the body, submits it and fetches what was stored, so the expectations cover what the backend
 * made of it.
 */
import { orderNodes, nodesOf } from '#backend/production/orders'
import { materialRecords } from '#backend/books/books'
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import { OUTWARD_TYPE } from '../outward'
import { getOutward, revokeOutward, submitOutward } from '../outward.api'
import { sendingBody } from './sendingBody'
import { useSending } from './useSending'

useBackend('outwardOrderSubmit', 'outwardOrderDestroy')

const ORDER = 'SC260310'
const choices = {
  supplier: { id: 6, name: '佳美车缝加工部' },
  businessTime: Date.now(),
  deliveryTime: Date.now(),
  account: { id: 1, name: '现金' },
  delivery: { deliveryType: 1 as const },
  storehouse: { id: 1, name: '面辅料仓' },
}

async function open(name: string) {
  const sending = useSending(ORDER, nodesOf(ORDER).find(node => node.workProcessName === name)?.id ?? 0)
  await sending.load()
  return sending
}

async function send(
  sending: Awaited<ReturnType<typeof open>>,
  materials = [] as { materialId: number; materialSkuId: number; number: number }[],
) {
  const body = sendingBody(ORDER, choices, sending, { materials, remark: '', files: [] })
  const { data } = await submitOutward({ body })
  return (await getOutward({ query: data.order })).data
}

it('sends what the node before has finished, at the price that was typed', async () => {
  const sending = await open('整烫')
  expect(sending.fills.value.map(({ name }) => name)).toContain('填充前工序完成数')
  await sending.fills.value[1]?.fill()
  // The typed price is per piece: 480 pieces at 0.7 make the fee of 336, which the stored order
  // carries as its `price`.
  const [node] = sending.chosen.value
  if (node) node.price = 0.7
  expect([sending.total.value, sending.fee.value]).toEqual([480, 336])
  expect((await send(sending)).order).toMatchObject({
    sumNumber: 480,
    price: 336,
    workProcessNames: ['整烫'],
  })
})

it('keeps what is entered before the reports of the node before have come', async () => {
  const sending = await open('整烫')
  const [ordered, finished] = sending.fills.value
  // Started but not awaited, so that the ordered quantity is filled in while the reports are still
  // on their way. The late answer must not replace 1200 with 480.
  const late = finished?.fill()
  ordered?.fill()
  await late
  expect(sending.total.value).toBe(1200)
})

it('counts no pieces where only material travels, and takes that from the warehouse', async () => {
  const { id } = nodesOf(ORDER).find(({ workProcessName }) => workProcessName === '上领') ?? { id: 0 }
  // Changed before `open`, because the form reads the nodes when it loads.
  orderNodes.update(id, { isOutwardMaterial: 1, reportType: 1 })
  const sending = await open('绣花')
  sending.fills.value[0]?.fill()
  expect(sending.total.value).toBe(1200)
  sending.choose(sending.nodes.value.filter(node => node.id === id))
  // Lets watchers react to the new choice before the type is set by hand.
  await nextTick()
  sending.outwardType.value = OUTWARD_TYPE.BY_SKU
  expect(sending.total.value).toBe(0)

  // Stock of material SKU 1901 in storehouse 1, the one in `choices`; read through a function
  // because it changes twice below.
  const available = () => materialRecords.available(1)(1901)
  const before = available()
  const { order, materials } = await send(sending, [{ materialId: 19, materialSkuId: 1901, number: 30 }])
  // No pieces are booked, all 30 of the material can come back, and the stock is 30 lower until
  // the order is revoked.
  expect([order.sumNumber, materials[0]?.canRecoverNumber, before - available()]).toEqual([0, 30, 30])
  await revokeOutward({ query: order })
  expect(available()).toBe(before)
})

it('is stopped once when a colleague has sent out the same process', async () => {
  // Both forms are loaded before either sends, so `own` cannot know of the other order.
  const [own, other] = [await open('整烫'), await open('整烫')]
  expect(await own.isSentMeanwhile()).toBe(false)
  other.fills.value[0]?.fill()
  await send(other)
  expect(await own.isSentMeanwhile()).toBe(true)
  // The same order is reported once only, so the user can go on after the warning.
  expect(await own.isSentMeanwhile()).toBe(false)
})

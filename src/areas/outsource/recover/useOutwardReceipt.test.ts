/*
 * Tests how `useOutwardReceipt` fills in a delivery and what it leaves alone when the order
 * changes on the server. `receive` replaces the HTTP layer with callbacks that run on each
 * request, so a test changes a variable and calls `load` or `loadOthers` again to play a colleague
 * working meanwhile.
 */
import { expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { RECOVER_STATE } from '../outward'
import { useOutwardReceipt } from './useOutwardReceipt'

function receive(detail: () => object, records: () => object[] = () => []) {
  connectQuietly()
  // An address containing `getOrder` gets the order, and every other request gets the records.
  vi.spyOn(http, 'request').mockImplementation(async ({ url = '' }) => ({
    headers: {},
    data: { status: 200, data: url.includes('getOrder') ? detail() : records() },
  }))
  const receipt = useOutwardReceipt('WF1')
  // With a storehouse already set, `load` does not ask the default config store for one.
  receipt.form.value.storehouse = { id: 1, name: '成品仓' }
  return receipt
}

it('keeps what was counted when an earlier delivery is judged meanwhile', async () => {
  let passed = 0
  const { load, quantities, materials } = receive(() => ({
    order: { ordersSn: 'WF1', outwardType: 2, sumNumber: 10 },
    materials: [{ materialSkuId: 1, sumNumber: 10, recoverNumber: passed }],
    orderGoodsList: [{ skuId: 7, number: 10 }],
    recoverGoodsList: [{ skuId: 7, number: passed, auditState: 5 }],
  }))
  await load()
  passed = 4
  await load()
  // Nothing was counted by hand, so the second load fills in anew: 10 sent less 4 passed.
  expect(quantities.value.get(7)).toBe(6)

  quantities.value = new Map([[7, 3]])
  materials.value = materials.value.map(material => ({ ...material, recover: 2 }))
  passed = 0
  await load()
  expect(quantities.value.get(7)).toBe(3)
  // As much can come back as is out now.
  expect(materials.value).toEqual([{ materialSkuId: 1, sumNumber: 10, recoverNumber: 0, recover: 2 }])
  passed = 9
  await load()
  // The entered 2 is cut to what is still out: 10 sent less 9 back leaves 1.
  expect(materials.value[0]?.recover).toBe(1)
})

it.each([
  ['all that went out, though nobody has counted colours and sizes', 1, 10, RECOVER_STATE.ENDED],
  ['the pieces of the order, where only material went out', 1, 0, RECOVER_STATE.OPEN],
  ['the same by colour and size', 2, 0, RECOVER_STATE.OPEN],
])('expects what is not back of %s', async (_, outwardType, sumNumber, recoverState) => {
  const { load, form, total } = receive(() => ({
    order: { ordersSn: 'WF1', outwardType, sumNumber, sumRecoverNumber: 4 },
    produceOrderGoodSkus: [{ skuId: 7, number: 10 }],
    recoverGoodsList: outwardType === 2 ? [{ skuId: 7, number: 4, auditState: 5 }] : [],
  }))
  await load()
  expect([total.value, form.value.recoverState]).toEqual([6, recoverState])
})

it('fills in anew only what others have received meanwhile', async () => {
  // Handed out as a copy below, so that the later push cannot lengthen a list the receipt already
  // holds.
  const records: object[] = [{}]
  const { load, loadOthers, countsWaiting, whole } = receive(
    () => ({ order: { outwardType: 1, sumNumber: 10, sumRecoverWaitAuditNumber: 3 * records.length } }),
    () => [...records],
  )
  await load()
  countsWaiting.value = false
  await loadOthers()
  // Still one record, so nothing is loaded and 10 - 3 = 7 stays, although `countsWaiting` is off
  // by now.
  expect(whole.value).toBe(7)

  countsWaiting.value = true
  records.push({})
  await loadOthers()
  expect(whole.value).toBe(4)
})

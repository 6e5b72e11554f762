import { expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { useOutwardReceipt } from './useOutwardReceipt'

it('keeps what was counted when an earlier delivery is judged meanwhile', async () => {
  connectQuietly()
  let passed = 0
  vi.spyOn(http, 'request').mockImplementation(async ({ url = '' }) => {
    const order = { ordersSn: 'WF1', outwardType: 2, sumNumber: 10 }
    const recoverGoodsList = [{ skuId: 7, number: passed, auditState: 5 }]
    const detail = { order, orderGoodsList: [{ skuId: 7, number: 10 }], recoverGoodsList }
    return { headers: {}, data: { status: 200, data: url.includes('getOrder') ? detail : [] } }
  })
  const { form, load, quantities } = useOutwardReceipt('WF1')
  form.value.storehouse = { id: 1, name: '成品仓' }
  await load()
  passed = 4
  await load()
  expect(quantities.value.get(7)).toBe(6)

  quantities.value = new Map([[7, 3]])
  await load()
  expect(quantities.value.get(7)).toBe(3)
})

/*
 * Tries to import quotations into seeded production orders: two refused pairs first, then one that
 * succeeds and must leave its fee lines and its id on the order.
 */
import { expect, it } from 'vitest'
import { importQuotation } from '@/areas/production/record/orderEdits.api'
import { orders } from '../production/orders'
import { useBackend } from '../testing'

useBackend('produceOrderSubmit')

it('takes the agreed fees of its own factory into an outsourced order, and no others', async () => {
  const take = (quotationOrderId: number, produceOrdersSn: string) =>
    importQuotation({ body: { quotationOrderId, produceOrdersSn } })
  // Quotation 1 can be imported, as the third call shows, so this refusal comes from the order it
  // is paired with.
  await expect(take(1, 'SC260318')).rejects.toThrow()
  await expect(take(2, 'SC260305')).rejects.toThrow()
  await take(1, 'SC260305')
  const { processList, processFeeInfo } = orders.bySn('SC260305').content
  expect(processList?.map(({ name, price }) => [name, price])).toEqual([
    ['车缝', 14.2],
    ['后整', 0.8],
  ])
  expect(processFeeInfo?.quotationOrderId).toBe(1)
})

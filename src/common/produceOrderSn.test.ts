/*
 * Checks that a batch number is shown only when batches are on and it is not empty; otherwise the
 * order number stands in.
 */
import { expect, test } from 'vitest'
import { getProduceOrders } from './produceOrderSn'

const order = { ordersSn: 'SC001', produceBatchSn: 'WY-001' }

test.each([
  [order, true, '生产批次', 'WY-001'],
  [order, false, '生产单号', 'SC001'],
  [{ ...order, produceBatchSn: '' }, true, '生产单号', 'SC001'],
  [undefined, true, '生产单号', ''],
])('%o with batches %s is shown as %s %s', (record, hasProduceBatch, label, value) => {
  expect(getProduceOrders(record, { hasProduceBatch })).toEqual({ label, value })
})

/*
 * Checks which number names a production order; the order number takes over when batches are off,
 * the batch number is empty or there is no order.
 */
import { expect, test } from 'vitest'
import { getProduceOrders } from './produceOrderSn'
import { useUserStore } from './user'

const order = { ordersSn: 'SC001', produceBatchSn: 'WY-001' }

test.each([
  [order, 1, '生产批次', 'WY-001'],
  [order, 0, '生产单号', 'SC001'],
  [{ ...order, produceBatchSn: '' }, 1, '生产单号', 'SC001'],
  [undefined, 1, '生产单号', ''],
])('%o with batches %s is shown as %s %s', (record, enable, label, value) => {
  // Between the rows only `enable` changes here, so it alone switches batch numbers on.
  useUserStore().sysConfigList = [{ configKey: 'produceBatchSnGenerate', configValue: '', enable }]
  expect(getProduceOrders(record)).toEqual({ label, value })
})

/*
 * Checks that revoking a store-in also takes back the picking made along with it, and leaves the
 * picking of another store-in alone.
 */
import { expect, it } from 'vitest'
import { figures, materialRecords, materialStock } from '../books/books'
import '../index'
import { pickAtOnce } from '../warehouse-docs/storeIn'

const TWILL = 1601
const ORDER = 'SC260315'

it('takes back with one store-in what was picked at once with it, and no more', () => {
  const lines = [{ skuId: TWILL, number: 30, produceOrdersSn: ORDER }]
  materialRecords.submit({ businessSn: 'WLCG9', businessItem: 0, into: 1, lines })
  // Reads the stock in the warehouse and the amount picked for the order, always as a pair.
  const standing = () => [
    materialStock.sum('number', { skuId: TWILL, storehouseId: 1 }),
    figures.sum('number', { ordersSn: ORDER, field: 'pickNumber', materialSkuId: TWILL }),
  ]
  const [held] = standing()
  const arrive = (number: number) => {
    const record = materialRecords.post('in', 'WLCG9', {}, [{ skuId: TWILL, number }])
    pickAtOnce(record, true)
    return record.ordersSn
  }
  const [first] = [arrive(10), arrive(20)]
  // Each arrival is picked at once, so the stock stays at held while 10 + 20 make 30 picked.
  expect(standing()).toEqual([held, 30])
  materialRecords.revoke(first)
  // Taking back the first arrival removes its 10 from both sides: the stock is unchanged and 30 -
  // 10 leaves 20.
  expect(standing()).toEqual([held, 20])
})

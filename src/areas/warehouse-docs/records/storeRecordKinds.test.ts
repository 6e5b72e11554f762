import { expect, it } from 'vitest'
import type { StoreRecordRow } from './storeRecord'
import { placeOf, quantityOf, SOURCE, stateOfTab, type Side } from './storeRecordKinds'

const record = (businessItem: number, state: number) =>
  ({
    businessItem,
    state,
    supplierName: '永盛纺织',
    storehouseName: '面辅料仓',
    sumStoreWinNumber: 288,
    sumPurchaseStoreWinNumber: 100,
    sumStoreOutNumber: 72,
    sumPurchaseStoreOutNumber: 25,
  }) as StoreRecordRow

it.each<
  [businessItem: number, state: number, Side, done: boolean, place: string, label: string, number: number]
>([
  [SOURCE.PURCHASE, 1, 'in', false, '供应商：永盛纺织', '待入库数', 100],
  [SOURCE.ISSUE, 4, 'in', false, '收料仓：面辅料仓', '放弃入库', 288],
  [SOURCE.ISSUE, 2, 'out', true, '发料仓：面辅料仓', '出库数量', 72],
  [SOURCE.PURCHASE_RETURN, 2, 'out', true, '供应商：永盛纺织', '出库数量', 25],
])(
  'tells of kind %s in state %s, %s, what it is about and how much',
  (kind, state, side, done, place, label, number) => {
    const row = record(kind, state)
    expect(placeOf(row, side, true)).toBe(place)
    expect(quantityOf(row, side, done)).toEqual({ label, number })
  },
)

it('hides who the supplier is, and what was revoked', () => {
  expect(placeOf(record(SOURCE.PURCHASE, 1), 'in', false)).toBe('供应商')
  expect([stateOfTab(0), stateOfTab(0, true), stateOfTab(9, true)]).toEqual([
    { stateSet: [1, 2, 4] },
    { state: 2 },
    { state: 9 },
  ])
})

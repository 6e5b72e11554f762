/*
 * Checks what a supplier's bill is called and how its batches are listed.
 */
import { expect, it } from 'vitest'
import { batchText, billKind } from './billTexts'

// The server's name is 期初欠款 in each row, so it comes out only where `billKind` takes it over: for
// a payment of kind 1 and for ZJ of kind -4.
it.each([
  ['FK260304', 12, '付款'],
  ['SK260304', 12, '收款'],
  ['FK260304', 1, '期初欠款'],
  ['WLRK260303', 1, '物料采购入库'],
  ['CPRK260304', 1, '生产入库'],
  ['CPRK260304', -1, '次品返厂入库'],
  ['ZJ260318', 2, '工序外发次品'],
  ['ZJ260318', -4, '期初欠款'],
  ['YFJZ260302', 12, '应付记账'],
])('calls %s of kind %i %s', (businessSn, businessItem, kind) => {
  expect(billKind({ businessSn, businessItem, businessItemName: '期初欠款' })).toBe(kind)
})

const batch = { ordersSn: 'SC1', produceBatchSn: 'SC1-1', goodsSn: 'A1' }
it.each([
  ['WF1', [], '-'],
  ['WF1', [batch, { ordersSn: 'SC2', goodsSn: 'B2' }], 'SC1-1（A1）, -（B2）'],
  ['YFJZ1', [batch], 'SC1-1'],
  ['YSJZ1', [{ ordersSn: 'SC2' }], 'SC2'],
])('names the batches of %s', (businessSn, produceBatchSnList, text) => {
  expect(batchText({ businessSn, produceBatchSnList })).toBe(text)
})

/*
 * Pins down how stored states become texts: by named list for documents, by two flags for account
 * flow rows, and by parsed number for production orders and their origins.
 */
import { describe, expect, it } from 'vitest'
import { accountFlowState } from './documentStates'
import { orderSource } from './orderSource'
import { orderStatus, orderTypes } from './productionStates'

describe('state of a document', () => {
  // One number reads differently from list to list, so the list is part of each case.
  it.each([
    [5, 'OUTBOUNDORDER', '部分出库'],
    [5, 'FINISHTRANSFER', '待入库'],
    [5, 'BORROWORDERSATET', '部分归还'],
    [3, 'MATERIALPICKING', '待出库'],
    [3, 'MATERIALRETURN', '待入库'],
    ['5', 'OUTBOUNDORDER', ''],
    [null, 'OUTBOUNDORDER', ''],
    [undefined, 'OUTBOUNDORDER', undefined],
  ] as const)('reads %j of %s as %j', (state, list, text) => {
    expect(orderSource(state, list)).toBe(text)
  })

  it.each([
    [{ isRevoke: 0, recordType: 1 }, '正常流水'],
    [{ isRevoke: 1, recordType: 0 }, '已撤销'],
    [{ isRevoke: 1, recordType: 1 }, '撤销冲抵'],
  ])('tells the account flow row %j as %s', (row, text) => {
    expect(accountFlowState(row)?.text).toBe(text)
  })
})

describe('production order', () => {
  // '11' is parsed to 11, and 0 meets the tab whose code is the text '0'. Undefined parses to NaN,
  // which equals no code.
  it.each([
    [1, '草稿'],
    ['11', '待接单'],
    [0, '默认'],
    [7, ''],
    [undefined, ''],
  ])('has in state %j the name %j', (state, name) => {
    expect(orderStatus(state)).toBe(name)
  })

  it.each([
    ['2', '客户订单'],
    [0, '返单'],
    ['', '返单'],
  ])('has for origin %j the name %j', (origin, name) => {
    expect(orderTypes(origin)).toBe(name)
  })
})

/*
 * Checks without any backend how a judgement and the chosen scopes become the flags that are sent,
 * and which scopes an audit offers.
 */
import { expect, it } from 'vitest'
import { nodeVerdict, scopesOf, type Scope } from './nodeVerdict'

const STYLE = { id: 7, state: 1, businessSource: 1 }
const ORDER = { id: 7, state: 1, businessSource: 2 }
const both: Scope[] = ['reports', 'quality']

it.each([
  ['an order, all wages', ORDER, true, both, { isSynSalaryReport: 1, isSyncReportPrice: 1 }],
  ['an order, no wages', ORDER, true, [], { isSynSalaryReport: 0, isSyncReportPrice: 0 }],
  ['an order that is refused after all', ORDER, false, both, { isSynSalaryReport: 0, isSyncReportPrice: 0 }],
  ['a style', STYLE, true, ['quality'], { isSynSalaryReport: 1, isSyncProduceOrder: 0 }],
] as const)('says which wages follow the new prices: %s', (_, audit, agreed, scopes, flags) => {
  // What remains in `sent` is the flags alone, so a style's flag on an order would fail the
  // comparison.
  const { processId, operateType, remark, attachments, ...sent } = nodeVerdict(
    audit,
    { agreed, remark: '', attachments: [] },
    scopes,
  )
  expect([processId, operateType, remark, attachments]).toEqual([7, agreed ? 5 : 9, '', []])
  expect(sent).toEqual(flags)
})

it('offers the wages of reports for orders only', () => {
  // A style loses 'reports' and keeps 'quality', hence 1; an order keeps both.
  expect([STYLE, ORDER].map(audit => scopesOf(audit).length)).toEqual([1, 2])
})

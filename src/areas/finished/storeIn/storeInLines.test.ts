/*
 * Checks how reported pieces are added up by SKU and where a line gets its dates, on records cut
 * down to the fields that matter.
 */
import { expect, it } from 'vitest'
import { REPORT_AUDIT } from '@/areas/nodes'
import type { ProduceOrderRecord } from '@/areas/production'
import { linesOfOrder, passedBySku } from './storeInLines'

// A report without an audit state counts like a passed one: 30 + 10 = 40, while the 5 still
// waiting are left out.
it('adds up what the last node has passed on', () => {
  const report = (auditState: number | undefined, number: number) => ({
    auditState,
    reportGoodsList: [{ skuId: 1, number }],
  })
  const reports = [report(undefined, 30), report(REPORT_AUDIT.PASSED, 10), report(REPORT_AUDIT.WAITING, 5)]
  expect([...passedBySku(reports)]).toEqual([[1, 40]])
})

it('knows when its order is due, also where only the lines say so', () => {
  const dated = { produceOrderContractTime: 7, produceOrderCreateTime: 5 }
  const line = (order: object, sku: object) =>
    linesOfOrder({ order, orderGoodsList: [sku], workProcessList: [] } as unknown as ProduceOrderRecord)[0]
  expect(line({}, dated)).toMatchObject({ contractTime: 7, createTime: 5 })
  expect(line({ contractTime: 7, createTime: 5 }, {})).toMatchObject({ contractTime: 7, createTime: 5 })
})

import { expect, it } from 'vitest'
import { REPORT_AUDIT } from '@/areas/nodes'
import { passedBySku } from './storeInLines'

it('adds up what the last node has passed on', () => {
  const report = (auditState: number | undefined, number: number) => ({
    auditState,
    reportGoodsList: [{ skuId: 1, number }],
  })
  const reports = [report(undefined, 30), report(REPORT_AUDIT.PASSED, 10), report(REPORT_AUDIT.WAITING, 5)]
  expect([...passedBySku(reports)]).toEqual([[1, 40]])
})

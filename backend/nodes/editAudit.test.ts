/*
 * Runs an order's node audit through consent, revocation and a second consent, and checks that a
 * report made in between survives. It drives the handlers as a client would, but writes the added
 * node straight into the stored audit.
 */
import { expect, it } from 'vitest'
import { revokeNodeAudit, startOrderNodeAudit, submitNodeAudit } from '@/areas/nodes/editAudit/editAudit.api'
import { judgeNodes } from '@/areas/nodes/priceAudit/nodeAudits.api'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { keep } from '../companyConfig'
import { nodesOf, orderNodes, orders } from '../production/orders'
import { reportProgress, reports } from '../production/reports'
import { useBackend } from '../testing'
import { nodeAudits } from './editAudit'

useBackend('produceOrderSubmit', 'workProcessAuditAudit', 'workProcessAuditDestory')

const ordersSn = 'SC260311'

it('leaves the reports on a node that an audit has brought when its consent is taken back and given again', async () => {
  // With the switch off, auditOf finds no audit and changes would not wait for consent.
  keep({ configKey: 'isOpenWorkProcessEditAudit', configValue: 1, name: '' })
  // Has to come before the start, which copies the order's files into the audit.
  orders.change(ordersSn, { nodeFiles: [{ url: 'a.png', showOrder: 0 }] })
  await startOrderNodeAudit({ query: { produceOrdersSn: ordersSn } })
  const [audit] = nodeAudits.where({ ordersSn })
  const processId = audit?.id ?? 0
  // It has no id yet, so the first consent creates it as a new node of the order.
  const added = { workProcessName: '检针', reportType: REPORT_TYPE.WHOLE, core: 1, showOrder: 9 }
  nodeAudits.update(processId, { nodes: [...nodesOf(ordersSn), added] })
  // The 5 has to equal CONSENT, since judgeNodes replaces the order's nodes for no other value.
  const agree = async () => {
    await submitNodeAudit({ query: { processId } })
    await judgeNodes({
      body: { processId, operateType: 5, remark: '', attachments: [], isSynSalaryReport: 0 },
    })
  }
  await agree()

  const [node] = orderNodes.where({ ordersSn, workProcessName: '检针' })
  const workers = [{ businessUid: 3, number: 100 }]
  const report = { ordersSn, workProcessId: node?.id ?? 0, type: REPORT_WAY.BY_HAND, lines: [], workers }
  const id = reportProgress({ ...report, totalReportNumber: 100 })
  // Revoking copies the order's present nodes into the audit, now with the id that 检针 was given;
  // the second consent therefore updates that node and does not replace it.
  await revokeNodeAudit({ query: { processId } })
  await agree()
  expect(reports.find(id)).toBeDefined()
  // The files take the same way through the audit and back, so the one from the beginning must
  // still be there.
  expect(orders.bySn(ordersSn).nodeFiles).toHaveLength(1)
})

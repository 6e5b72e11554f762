/*
 * Connects the endpoints for material issued to factories and recovered from them with the
 * functions that do the work. Both kinds of order share one set of endpoints, registered by
 * serveOrders, and differ in kind, rights and what submitting does. The stocks to choose from and
 * the audits of issues are served separately.
 */
import {
  cancelIssueAudit,
  consentIssue,
  getIssueAudits,
  getIssueStocks,
  getRecoveryStocks,
  issueOrders,
  recoveryOrders,
  rejectIssue,
  type FactoryOrderSave,
} from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { materialRecords } from '../books/books'
import { staffName } from '../organisation/staff'
import { refuse, serve } from '../serve'
import { factoryOrderList } from './factoryLists'
import { factoryOrders, revoke, saveDraft } from './factoryOrders'
import { factoryLine, factoryOrderDetail } from './factoryRows'
import { issueStocks, recoveryStocks } from './factoryStocks'
import { audits, cancelAudit, consent, reject, submitIssue } from './issues'
import { submitRecovery } from './recoveries'

/**
 * The right for each action is the prefix plus a suffix: 'materialIssueOrder' and 'Draft' make
 * 'materialIssueOrderDraft'. A new kind of order therefore needs rights named in the same pattern.
 */
function serveOrders(
  kind: number,
  endpoints: typeof issueOrders,
  rights: 'materialIssueOrder' | 'materialRecoveryOrder',
  submit: (body: FactoryOrderSave) => string,
) {
  serve(endpoints.getList, ({ body, query }) => factoryOrderList(kind, body, query))
  serve(endpoints.getOrder, ({ query }) => factoryOrderDetail(factoryOrders.bySn(query.ordersSn)))
  serve(endpoints.saveDraft, ({ body }) => ({ ordersSn: saveDraft(kind, body) }), { right: `${rights}Draft` })
  serve(endpoints.submit, ({ body }) => ({ ordersSn: submit(body) }), { right: `${rights}Submit` })
  serve(endpoints.deleteDraft, ({ query }) => factoryOrders.deleteDraft(query.ordersSn), {
    right: `${rights}DeleteDraft`,
  })
  serve(endpoints.revoke, ({ query }) => revoke(query.ordersSn), { right: `${rights}Destroy` })
  // Posting returns the stock document; void drops it, so the caller gets no content.
  serve(endpoints.storeOut, ({ query }) => void materialRecords.post('out', query.ordersSn))
  serve(endpoints.storeIn, ({ query }) => void materialRecords.post('in', query.ordersSn))
}
serveOrders(SOURCE.ISSUE, issueOrders, 'materialIssueOrder', submitIssue)
serveOrders(SOURCE.RECOVERY, recoveryOrders, 'materialRecoveryOrder', submitRecovery)

serve(getIssueStocks, ({ body }) => issueStocks(body))
serve(getRecoveryStocks, ({ body }) => recoveryStocks(body))

const right = 'materialIssueOrderAudit'
serve(consentIssue, ({ body }) => consent(body), { right })
serve(rejectIssue, ({ body }) => reject(body.ordersSn, body.rejectCause), { right })
// Either of two rights is enough here, while the option of serve is given a single one, so the
// check is made by hand before anything is cancelled.
serve(cancelIssueAudit, ({ query, session: { permissions } }) => {
  const mayEdit = ['materialIssueOrderDraft', 'materialIssueOrderSubmit'] as const
  if (!mayEdit.some(key => permissions.includes(key))) refuse('您没有该操作的权限')
  cancelAudit(query.ordersSn)
})
// Reversed so that the audit stored last comes first. The lines are those kept with each audit,
// not read from the order.
serve(getIssueAudits, ({ query }) =>
  audits
    .where(query)
    .toReversed()
    .map(({ id, state, handlerId, updateTime, rejectCause, lines }) => ({
      id,
      order: { state, handler: staffName(handlerId), updateTime, rejectCause },
      orderMaterialList: lines.map(factoryLine),
    })),
)

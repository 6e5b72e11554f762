/*
 * Takes an issue of material from its request to its effect, with an audit in between if the
 * company's switch asks for one. Without the audit a request takes effect at once; with it, the
 * issue waits until it is agreed to, refused or cancelled. Every step of the audit leaves an entry
 * in the audits, holding the lines as they stood then.
 */
import type { FactoryLineSave, FactoryOrderSave } from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { ORDERSTATE } from '@/common/states/documentStates'
import { SUBMITTED } from '../books/Documents'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { switches } from '../companyConfig'
import { factoryOrders, fieldsOf, linesOf, save, takeEffect, type FactoryOrder } from './factoryOrders'
import { limitToStock, mustBeAvailable } from './stockLimits'

const { AUDIT, CANCELAUDIT, REJECTAUDIT, WAITOUTBOUND: AGREED } = ORDERSTATE

/** An issue as it stood when somebody decided about it. */
interface Audit {
  id: number
  ordersSn: string
  state: number
  handlerId: number
  updateTime: number
  rejectCause?: string
  lines: FactoryLineSave[]
}
export const audits = new Collection<Audit>('审核记录')

/**
 * Expects the order after its change, so that the entry shows the new lines and cause, and records
 * the current user as the one who decided.
 */
function note({ ordersSn, lines, rejectCause }: Readonly<FactoryOrder>, state: number) {
  audits.insert({ ordersSn, state, handlerId: userId(), updateTime: now(), rejectCause, lines })
}

const isUnlimited = () => switches().isAllowedNegativeMaterialIssue
// The function itself is handed over, not its result, so the switch can be read anew for each
// check.
limitToStock(SOURCE.ISSUE, isUnlimited)

/** Somebody has to agree first, where the company wants that. */
export function submitIssue(body: FactoryOrderSave) {
  const { order, orderMaterialList } = body
  if (!isUnlimited())
    mustBeAvailable(order.outStorehouseId, linesOf(orderMaterialList), '部分物料库存不足无法发料')
  const isAudited = switches().materialIssueAudit
  // The switch is read once above, so the saved state and the branch below cannot disagree.
  const issue = save(SOURCE.ISSUE, isAudited ? AUDIT : SUBMITTED, body)
  if (isAudited) note(issue, AUDIT)
  else takeEffect(issue)
  return issue.ordersSn
}

/** Whoever agrees may have changed it; also one that was refused before. */
export function consent(body: FactoryOrderSave) {
  const { ordersSn } = factoryOrders.mustBe(body.order.ordersSn ?? '', AUDIT, REJECTAUDIT)
  // The body replaces the fields of the request, and the undefined cause wipes out that of an
  // earlier refusal.
  const agreed = { ...fieldsOf(body, SOURCE.ISSUE), ordersSn, rejectCause: undefined }
  const issue = factoryOrders.change(ordersSn, agreed)
  note(issue, AGREED)
  takeEffect(issue)
}

/**
 * Only a waiting issue can end here. A refused one cannot be cancelled or refused again, though
 * consent still accepts it.
 */
function end(sn: string, state: number, rejectCause?: string) {
  factoryOrders.mustBe(sn, AUDIT)
  note(factoryOrders.change(sn, { state, rejectCause }), state)
}
export const reject = (sn: string, cause: string) => end(sn, REJECTAUDIT, cause)
export const cancelAudit = (sn: string) => end(sn, CANCELAUDIT)

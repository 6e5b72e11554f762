/*
 * Answers the requests about expense claims. The list, the counts and the single claim read
 * through visibleTo, which narrows the claims to what the session may see, and shown turns the
 * stored form into the one that the client expects. Changes go to the functions of claims and name
 * the right that they need; nothing is stored here. The audit trail is read from claimSteps by the
 * id of the claim.
 */
import {
  addExpense,
  addExpenseForAudit,
  consentToExpense,
  deleteExpense,
  destroyExpense,
  editExpense,
  editExpenseForAudit,
  EXPENSE_STATUS,
  getExpense,
  getExpenseAuditRecords,
  getExpenseCounts,
  getExpensePage,
  rejectExpense,
  withdrawExpense,
  type ExpenseFilter,
  type FeeReimbursementOrder,
} from '@/areas/finance/expenses/expenses.api'
import { between, fits, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { bookingBySn } from './bookkeeping'
import { itemName } from './categories'
import {
  auditClaim,
  claims,
  claimSteps,
  deleteClaim,
  revokeClaim,
  saveClaim,
  submitClaim,
  withdrawClaim,
  type Claim,
} from './claims'

/**
 * The id and number change their names here, while paidBySn and destroyerId are taken out and
 * replaced by the booking and the name that they point to. A claim without paidBySn has no booking
 * to look up.
 */
function shown({ id, ordersSn, paidBySn, destroyerId, ...claim }: Readonly<Claim>): FeeReimbursementOrder {
  return {
    ...claim,
    feeReimbursementOrderId: id,
    feeReimbursementOrdersSn: ordersSn,
    businessTime: Number(claim.businessTime),
    accountItemName: itemName(claim.accountItemId),
    payeeName: staffName(claim.payeeId),
    handlerName: staffName(claim.handlerId),
    destroyerName: staffName(destroyerId),
    companyAccountRecordInfo: paidBySn ? bookingBySn(paidBySn) : undefined,
  }
}

/** Who audits or pays sees all claims, others those that they have made or get the money of. */
function visibleTo({ userId, permissions }: Session) {
  // Either right is enough for the full list. Below, a user with neither of the narrower rights
  // gets an empty list, and a claim that he both made and is paid for appears once.
  if (permissions.includes('feeReimbursementAudit') || permissions.includes('accountRecordPay'))
    return claims.all()
  const isPayee = permissions.includes('feeReimbursementGetByPayee')
  const isCreator = permissions.includes('feeReimbursementGetByCreate')
  return claims
    .all()
    .filter(
      ({ payeeId, handlerId }) => (isPayee && payeeId === userId) || (isCreator && handlerId === userId),
    )
}

/**
 * The list and the counts share this filter, so they agree on which claims match. An empty id does
 * not filter.
 */
function found(session: Session, filter: ExpenseFilter) {
  const { feeReimbursementOrderId: id, searchKey } = filter
  return search(visibleTo(session), searchKey, 'ordersSn', 'produceOrdersSn', 'remark').filter(
    claim =>
      (!id || claim.id === id) &&
      fits(claim, filter, 'accountItemId', 'payeeId', 'handlerId') &&
      between(Number(claim.businessTime), filter.businessTimeBegin, filter.businessTimeEnd) &&
      between(claim.createTime, filter.createTimeBegin, filter.createTimeEnd),
  )
}

serve(getExpensePage, ({ body, query, session }) => {
  // The tab is a state; an empty one lets every state through.
  const rows = found(session, body).filter(({ state }) => !body.tab || state === body.tab)
  // Reversed before the page is cut, so that page 1 holds the end of the collection.
  return page(rows.toReversed().map(shown), query)
})
// The tab is left out on purpose of the filter: the figures stay the same whichever tab is open.
serve(getExpenseCounts, ({ body, session }) => {
  const claims = found(session, body)
  const count = (wanted: number) => claims.filter(({ state }) => state === wanted).length
  return {
    waitAuditCount: count(EXPENSE_STATUS.WAIT_AUDIT),
    waitPayCount: count(EXPENSE_STATUS.WAIT_PAY),
    rejectCount: count(EXPENSE_STATUS.REJECT),
  }
})
// A claim that the user may not see gets the same refusal as one that does not exist.
serve(getExpense, ({ query: { feeReimbursementOrderId: id }, session }) =>
  shown(visibleTo(session).find(claim => claim.id === id) ?? refuse('报销单不存在或已删除')),
)

for (const endpoint of [addExpense, editExpense]) {
  serve(endpoint, ({ body }) => ({ feeReimbursementOrderId: saveClaim(body) }), {
    right: 'feeReimbursementSave',
  })
}
// Submitting needs the id that saving gives, so the claim is stored first, for a new claim and an
// edited one alike.
for (const endpoint of [addExpenseForAudit, editExpenseForAudit]) {
  serve(endpoint, ({ body }) => ({ feeReimbursementOrderId: submitClaim(saveClaim(body)) }), {
    right: 'feeReimbursementSubmit',
  })
}
serve(deleteExpense, ({ body }) => deleteClaim(body.feeReimbursementOrderId), {
  right: 'feeReimbursementDelete',
})
serve(destroyExpense, ({ body }) => revokeClaim(body.feeReimbursementOrderId), {
  right: 'feeReimbursementDestroy',
})
serve(withdrawExpense, ({ body }) => withdrawClaim(body.feeReimbursementOrderId), {
  right: 'feeReimbursementSubmitDestroy',
})
serve(consentToExpense, ({ body }) => auditClaim(body, true), { right: 'feeReimbursementAudit' })
serve(rejectExpense, ({ body }) => auditClaim(body, false), { right: 'feeReimbursementAudit' })

const { WAIT_AUDIT, WAIT_PAY, PAY, AGREE, REJECT, REVOKE, REVOKE_AUDIT } = EXPENSE_STATUS
/**
 * Here the status numbers name steps, not states: WAIT_PAY as a step means that a payment was
 * revoked, WAIT_AUDIT that the claim was submitted.
 */
const STEPS: Record<number, string> = {
  [WAIT_AUDIT]: '提交',
  [AGREE]: '已同意',
  [REJECT]: '拒绝',
  [PAY]: '已付款',
  [WAIT_PAY]: '撤销付款',
  [REVOKE_AUDIT]: '撤回审核',
  [REVOKE]: '撤销',
}
serve(getExpenseAuditRecords, ({ body: { businessId: claimId } }) => {
  // The limit below is the number of steps, so 7 steps fit on one page; with none it is 1 instead
  // of 0.
  const steps = claimSteps.where({ claimId }).toReversed()
  return page(
    steps.map(step => ({
      ...step,
      operateStr: STEPS[step.operate] ?? '',
      handlerName: staffName(step.handlerId),
    })),
    { limit: steps.length || 1 },
  )
})

import { EXPENSE_STATUS, type ExpenseAudit, type ExpenseFields } from '@/areas/finance/expenses/expenses.api'
import type { AttachmentRecord } from '@/common/attachments'
import { numberToCurrency } from '@/common/numberText'
import { Documents, type Document } from '../books/Documents'
import { lapseTasks, raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { staff, staffName, staffWith } from '../organisation/staff'
import { refuse } from '../serve'
import { accountItems } from './categories'
import { mustStand } from './payments'

export interface Claim extends Document, Omit<ExpenseFields, 'feeReimbursementOrderId'> {
  /** The bookkeeping entry that has paid it. */
  paidBySn?: string
  destroyerId?: number
  destroyTime?: number
}

interface Step {
  id: number
  claimId: number
  operate: number
  handlerId: number
  businessTime: number
  remark?: string
  attachments?: AttachmentRecord[]
}

export const claims = new Documents<Claim>('报销单')
export const claimSteps = new Collection<Step>('审核记录')

/** As to-do tasks call claims. */
const BUSINESS_TYPE = 33
const { DRAFT, WAIT_AUDIT, WAIT_PAY, PAY, REVOKE, AGREE, REJECT, REVOKE_AUDIT } = EXPENSE_STATUS

/** The claim, if it is in one of these states. */
const inState = (id: number | undefined, ...states: number[]) =>
  claims.mustBe(claims.get(id).ordersSn, ...states)

function note(claimId: number, operate: number, details: Partial<ExpenseAudit> = {}) {
  const { remark, attachments } = details
  claimSteps.insert({ claimId, operate, remark, attachments, handlerId: userId(), businessTime: now() })
}

/** As the form saves: a new claim, or the draft whose id it holds; gives its id. */
export function saveClaim({ feeReimbursementOrderId, ...form }: ExpenseFields) {
  accountItems.get(form.accountItemId)
  staff.get(form.payeeId)
  if (!(form.price > 0)) refuse('金额必须大于0')
  // Links hold it as text, and forms without one as an empty text.
  const supplierAccountRecordId = Number(form.supplierAccountRecordId) || undefined
  if (supplierAccountRecordId) mustStand(supplierAccountRecordId)
  const fields = {
    ...form,
    supplierAccountRecordId,
    businessTime: Number(form.businessTime),
  }
  if (!feeReimbursementOrderId) return claims.create('BX', DRAFT, fields).id
  const { id, ordersSn } = inState(feeReimbursementOrderId, DRAFT)
  claims.change(ordersSn, { ...fields, state: DRAFT })
  return id
}

export function submitClaim(id: number) {
  const { ordersSn, price, remark } = inState(id, DRAFT)
  claims.change(ordersSn, { state: WAIT_AUDIT })
  note(id, WAIT_AUDIT)
  raiseTask({
    taskItem: TASK_ITEM.费用报销审核,
    executorIds: staffWith('feeReimbursementAudit'),
    source: { item: BUSINESS_TYPE, key: id },
    title: [ordersSn, remark, numberToCurrency(price)].filter(Boolean).join('，'),
  })
  return id
}

/** The audit is over, one way or another. */
function settle(id: number, state: number, operate = state, details?: Partial<ExpenseAudit>) {
  claims.change(claims.get(id).ordersSn, { state })
  note(id, operate, details)
  const end = state === REVOKE || state === REVOKE_AUDIT ? lapseTasks : settleTasks
  end(BUSINESS_TYPE, id)
}

export function auditClaim({ feeReimbursementOrderId: id, ...details }: ExpenseAudit, agreed: boolean) {
  inState(id, WAIT_AUDIT)
  if (agreed) settle(id, WAIT_PAY, AGREE, details)
  else settle(id, REJECT, REJECT, details)
}

export function withdrawClaim(id: number) {
  if (inState(id, WAIT_AUDIT).handlerId !== userId()) refuse('只能撤回自己提交的报销单')
  settle(id, REVOKE_AUDIT)
}

export function revokeClaim(id: number) {
  const { ordersSn } = inState(id, DRAFT, WAIT_AUDIT, WAIT_PAY, REJECT, REVOKE_AUDIT)
  claims.change(ordersSn, { destroyerId: userId(), destroyTime: now() })
  settle(id, REVOKE)
}

export const deleteClaim = (id: number) => claims.delete(inState(id, DRAFT).id)

/** An entry pays a claim; gives the name of who gets the money. */
export function payClaim(id: number | string | undefined, amount: number, paidBySn: string) {
  if (!id) return ''
  const { ordersSn, state, payeeId, price } = claims.get(Number(id))
  if (state !== WAIT_PAY) refuse(`报销单${ordersSn}不是待付款状态，不能付款`)
  if (price !== amount) refuse(`付款金额与报销单${ordersSn}的金额不一致`)
  claims.change(ordersSn, { state: PAY, paidBySn })
  note(Number(id), PAY)
  return staffName(payeeId)
}

export function unpayClaim(paidBySn: string) {
  for (const { id, ordersSn } of claims.where({ paidBySn })) {
    claims.change(ordersSn, { state: WAIT_PAY, paidBySn: undefined })
    note(id, WAIT_PAY)
  }
}

/** The claim that was made of a payment to a supplier; of several the last, since a refused one is copied. */
export const claimFor = (paymentId: number) =>
  claims.where({ supplierAccountRecordId: paymentId }).findLast(({ state }) => state !== REVOKE)

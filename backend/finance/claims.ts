import { EXPENSE_STATUS, type ExpenseFields } from '@/areas/finance/expenses/expenses.api'
import { Documents, REVOKED, type Document } from '../books/Documents'
import { staff } from '../organisation/staff'
import { refuse } from '../serve'

interface Claim extends Document, Omit<ExpenseFields, 'feeReimbursementOrderId'> {
  /** The bookkeeping entry that has paid it. */
  paidBySn?: string
}

export const claims = new Documents<Claim>('报销单')

const { WAIT_PAY, PAY } = EXPENSE_STATUS

/** An entry pays a claim; gives the name of who gets the money. */
export function payClaim(id: number | string | undefined, amount: number, paidBySn: string) {
  if (!id) return ''
  const { ordersSn, state, payeeId, price } = claims.get(Number(id))
  if (state !== WAIT_PAY) refuse(`报销单${ordersSn}不是待付款状态，不能付款`)
  if (price !== amount) refuse(`付款金额与报销单${ordersSn}的金额不一致`)
  claims.change(ordersSn, { state: PAY, paidBySn })
  return staff.find(payeeId)?.name ?? ''
}

export function unpayClaim(paidBySn: string) {
  for (const { ordersSn } of claims.where({ paidBySn })) {
    claims.change(ordersSn, { state: WAIT_PAY, paidBySn: undefined })
  }
}

/** The claim in force that was made of a payment to a supplier. */
export const claimFor = (paymentId: number) =>
  claims.where({ supplierAccountRecordId: paymentId }).find(({ state }) => state !== REVOKED)

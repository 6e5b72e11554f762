import type { StateOption } from '@/common/states/documentStates'
import type { TagColor } from '@/common/states/tagColors'
import { EXPENSE_STATUS } from './expenses.api'

const { DRAFT, WAIT_AUDIT, WAIT_PAY, PAY, REVOKE, AGREE, REJECT, REVOKE_AUDIT } = EXPENSE_STATUS

/** The states of expense claims, in the order of their tabs. */
export const EXPENSE_STATUS_LIST: StateOption[] = [
  { val: DRAFT, text: '草稿', color: 'zd' },
  { val: WAIT_AUDIT, text: '待审核', color: 'orange', sumCountField: 'waitAuditCount' },
  { val: WAIT_PAY, text: '待付款', color: 'orange', sumCountField: 'waitPayCount' },
  { val: PAY, text: '已付款', color: 'green' },
  { val: REJECT, text: '拒绝', color: 'red', sumCountField: 'rejectCount' },
  { val: REVOKE_AUDIT, text: '撤回审核', color: 'gray' },
  { val: REVOKE, text: '撤销', color: 'red' },
]

export const expenseState = (state: number | undefined) =>
  EXPENSE_STATUS_LIST.find(({ val }) => val === state)

/** Of a step of the audit: to submit is none of the states. */
export function stepColor({ operate }: { operate: number }): TagColor | undefined {
  if (operate === WAIT_AUDIT) return 'black'
  return operate === AGREE ? 'green' : expenseState(operate)?.color
}

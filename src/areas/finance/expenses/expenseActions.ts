import { EXPENSE_STATUS, type FeeReimbursementOrder } from './expenses.api'

const { WAIT_AUDIT, WAIT_PAY, PAY, REVOKE, REJECT, REVOKE_AUDIT } = EXPENSE_STATUS

export type ExpenseAction = '审核日志' | '撤销' | '复制新增' | '撤回申请' | '审核' | '记录支出'

/** What the state of a claim allows: in the bar, and at the foot. Only who has submitted it takes it back. */
export function expenseActions(
  { state, handlerId }: Pick<FeeReimbursementOrder, 'state' | 'handlerId'>,
  userId: number | undefined,
): { bar: ExpenseAction[]; foot: ExpenseAction[] } {
  if (state === WAIT_AUDIT) {
    const foot: ExpenseAction[] = handlerId === userId ? ['撤回申请', '审核'] : ['审核']
    return { bar: ['审核日志', '撤销', '复制新增'], foot }
  }
  if (state === PAY || state === REVOKE) return { bar: ['审核日志'], foot: ['复制新增'] }
  if (state === REJECT || state === REVOKE_AUDIT) return { bar: ['审核日志', '撤销'], foot: ['复制新增'] }
  return { bar: ['审核日志', '撤销', '复制新增'], foot: state === WAIT_PAY ? ['记录支出'] : [] }
}

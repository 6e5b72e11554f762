/*
 * Turns the audit state of an order's processing fees and the user's rights into the actions on
 * offer, split into main ones and more.
 */
import { rolePermission } from '@/common/permissions'
import { PROCESS_FEE_AUDIT_STATE } from '@/common/states/productionStates'
import { includeAuthoritySync, type AuthorityKeys } from '@/store/authority'

export type FeeAction =
  '开启审核' | '提交审核' | '提交' | '审核' | '导入询价单' | '修改' | '取消审核' | '撤销审核' | '日志'

const { WAIT_SUBMIT, WAIT_AUDIT, PASS, REJECT } = PROCESS_FEE_AUDIT_STATE

/**
 * Asked anew on each call of `feeActions`, so changed rights count the next time.
 */
const may = (rights: AuthorityKeys) => includeAuthoritySync(rights, true).check
const where = (holds: boolean, action: FeeAction): FeeAction[] => (holds ? [action] : [])

/** What the state of the audit allows; an order that is older than audits has none. */
export function feeActions(state?: number): { main: FeeAction[]; more: FeeAction[] } {
  const edit = where(may(rolePermission.produceOrderEdit), '修改')
  const byState: Record<number, [main: FeeAction[], own: FeeAction[]]> = {
    [WAIT_SUBMIT]: [['提交审核'], edit],
    [WAIT_AUDIT]: [where(may('processFeeAudit'), '审核'), where(may('processFeeAudit'), '取消审核')],
    [PASS]: [[], where(may('processFeeAuditDestroy'), '撤销审核')],
    [REJECT]: [['提交'], edit],
  }
  // A state that the table does not know is treated like none: the audit can be started.
  const [main, own] = (state === undefined ? undefined : byState[state]) ?? [['开启审核'], []]
  return { main, more: ['导入询价单', ...own, '日志'] }
}

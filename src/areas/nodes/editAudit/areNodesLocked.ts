import { ORDERSTATE } from '@/common/states/documentStates'
import { useUserStore } from '@/store/user'
import type { NodeAudit } from '../record/workProcessNode'

/** With audits on, the nodes of a style are changed only after an audit was started, and not while it is decided. */
export function areNodesLocked(audit: NodeAudit | undefined) {
  const { state = ORDERSTATE.CONSENT } = audit ?? {}
  return (
    useUserStore().switches.isOpenWorkProcessEditAudit &&
    (state === ORDERSTATE.WAITAUDIT || state === ORDERSTATE.CONSENT)
  )
}

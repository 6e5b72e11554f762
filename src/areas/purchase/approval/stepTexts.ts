import { FLOW_RESULT, FLOW_STEP, type FlowStep } from '@/api/flow.api'

const { APPROVE, AUDIT_AND, AUDIT_OR, COPY } = FLOW_STEP
const { APPROVED, REJECTED } = FLOW_RESULT

/** How many of its people have to agree. */
export const AUDIT_RULES: Record<number, { tag: string; text: string } | undefined> = {
  [AUDIT_OR]: { tag: '或签', text: '只需一人审批同意' },
  [AUDIT_AND]: { tag: '会签', text: '需所有人审批同意' },
}

export const isAudit = ({ type }: FlowStep) => [APPROVE, AUDIT_OR, AUDIT_AND].some(audit => audit === type)

/** Whom the step concerns, where one line says it; several people are shown one by one. */
export function peopleText({ type, result, users }: FlowStep) {
  if (!users) return ''
  if (users.length) return users.length === 1 ? users[0]?.userName : ''
  if (type === COPY) return '无抄送人'
  return type === APPROVE && result === APPROVED ? '无审批人，自动通过' : ''
}

/** What has come of a step that is over. */
export function outcome(step: FlowStep) {
  if (step.type === COPY) return '已抄送'
  if (!isAudit(step)) return ''
  return step.result === REJECTED ? '已拒绝' : '已同意'
}

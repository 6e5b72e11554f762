/*
 * Decides whether a new report has to wait for an audit, who may audit it, and when the to-do task
 * for that is raised or settled. The task is keyed by node, not by report, so both sides count the
 * waiting reports of the node. That count is read from the stored reports, so a report has to be
 * saved or changed before askForAudit or settleAudit is called.
 */
import { PERSON_TYPE, type WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import { REPORT_AUDIT, REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { staff } from '../organisation/staff'
import { orders, type OrderNode } from './orders'
import { reports } from './reports'

/** As a to-do task calls a node. */
const BUSINESS_TYPE = 1034

/** The places of scanned tickets and of this client among the channels that a node may audit. */
const CHANNELS: Record<number, number> = { [REPORT_WAY.SCANNED]: 0, [REPORT_WAY.BY_HAND]: 2 }

/**
 * Each channel has its place in a string of three digits, filled up with zeros on the left: "1"
 * becomes "001", which audits reports by hand but not scanned ones. A way without a place looks at
 * index -1, finds undefined and is not audited.
 */
export function firstAuditState({ isReportAudit, auditChannelBinary = '111' }: WorkProcessNode, way: number) {
  const isAudited = auditChannelBinary.padStart(3, '0')[CHANNELS[way] ?? -1] === '1'
  return isReportAudit && isAudited ? REPORT_AUDIT.WAITING : 0
}

/**
 * A type that is neither follower nor staff is taken as a role, whose id is in leaderId, and
 * stands for its members with status 1. An order without a follower adds nobody.
 */
export function auditorsOf({ auditors = [], ordersSn }: OrderNode): number[] {
  const { followerId } = orders.bySn(ordersSn)
  const ids = auditors.flatMap(({ type, leaderId = 0 }) => {
    if (type === PERSON_TYPE.FOLLOWER) return followerId ?? []
    if (type === PERSON_TYPE.STAFF) return leaderId
    const members = staff.where({ status: 1 }).filter(({ roleIds }) => roleIds.includes(leaderId))
    return members.map(({ id }) => id)
  })
  // Somebody named both directly and through a role appears once.
  return [...new Set(ids)]
}

const waiting = (workProcessId: number) =>
  reports.where({ workProcessId, auditState: REPORT_AUDIT.WAITING }).length

/** One task stands for all reports that wait on a node. */
export function askForAudit(node: OrderNode) {
  // The new report is itself among those waiting, so 1 means it is the first and a task is due;
  // more means the task was raised before.
  if (waiting(node.id) > 1) return
  raiseTask({
    taskItem: TASK_ITEM.汇报审核,
    executorIds: auditorsOf(node),
    source: { item: BUSINESS_TYPE, key: node.id },
    title: `${node.ordersSn} ${node.workProcessName}`,
  })
}

export function settleAudit(workProcessId: number) {
  // While another report on the node still waits, the shared task stays open.
  if (!waiting(workProcessId)) settleTasks(BUSINESS_TYPE, workProcessId)
}

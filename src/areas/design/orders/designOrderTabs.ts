/*
 * Defines the tabs above the list of design orders, each with the query that it stands for.
 * `withOwnTabs` puts the company's own tabs among the fixed ones, and `shownTabs` joins the result
 * with the counts from the backend for display. The query stays behind in that last step, so a
 * chosen tab has to be found again by its `value`.
 */
import type { CustomField } from '@/api/customFields.api'
import type { ListTab } from '@/kit/list/listTab'
import { DESIGN_ORDER_STATUS, OVERDUE } from './designOrder'
import type { DesignOrderQuery } from './designOrders.api'

export interface DesignOrderTab {
  value: string
  title: string
  query: DesignOrderQuery
  /** Its number in the reply with the counts; without one it shows none. */
  countField?: string
}

const { AUDITING, AUDIT_REJECT, DIDNTSTART, PROCESSING, COMPLETE, PAPER_TRASH, REVOKE } = DESIGN_ORDER_STATUS
export const FIRST_TAB = 'all'

export const DESIGN_ORDER_TABS: readonly DesignOrderTab[] = [
  { value: FIRST_TAB, title: '默认', query: {} },
  { value: 'auditing', title: '审批中', query: { state: AUDITING }, countField: 'approvalInProgressCount' },
  { value: 'rejected', title: '拒绝', query: { state: AUDIT_REJECT } },
  { value: 'waiting', title: '未开始', query: { state: DIDNTSTART }, countField: 'notStartCount' },
  {
    value: 'noAssign',
    title: '未指派',
    query: { assignFilterStrategy: 0, lastNodeMustFinish: 1 },
    countField: 'noAssignCount',
  },
  { value: 'pattern', title: '纸样', query: { currentDesignNodeName: '纸样' }, countField: 'patternCount' },
  {
    value: 'latePattern',
    title: '纸样逾期',
    query: { designOrderState: OVERDUE.PATTERN },
    countField: 'patternOverdueCount',
  },
  {
    value: 'lateSewing',
    title: '车版逾期',
    query: { designOrderState: OVERDUE.VEHICLE },
    countField: 'sweepOverdueCount',
  },
  { value: 'processing', title: '进行中', query: { state: PROCESSING }, countField: 'designInOverdueCount' },
  { value: 'complete', title: '已结束', query: { state: COMPLETE } },
  { value: 'scrapped', title: '废版', query: { state: PAPER_TRASH } },
  { value: 'revoked', title: '撤销', query: { state: REVOKE } },
]

/** With the nodes that the company watches, each at its place. */
export function withOwnTabs(fields: readonly CustomField[]): DesignOrderTab[] {
  // Copied because `splice` changes the array in place, and the constant is shared by all callers.
  const tabs = [...DESIGN_ORDER_TABS]
  for (const { id, fieldName: title, showOrder = 0 } of fields) {
    const query = { currentDesignNodeName: title }
    // The place counts in the list as it stands, own tabs included: of two fields with place 3 the
    // later stands first, and a place beyond the end appends. The prefix `own` keeps the value
    // apart from those of the fixed tabs.
    tabs.splice(showOrder, 0, { value: `own${id}`, title, query, countField: String(id) })
  }
  return tabs
}

/**
 * A tab with a `countField` that the reply lacks shows 0; a tab without one gets no `count` key at
 * all.
 */
export const shownTabs = (
  tabs: readonly DesignOrderTab[],
  counts: Readonly<Partial<Record<string, number>>>,
) =>
  tabs.map(({ value, title, countField }): ListTab => ({
    value,
    title,
    ...(countField && { count: Number(counts[countField] ?? 0) }),
  }))

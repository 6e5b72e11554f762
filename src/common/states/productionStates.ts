import type { TagColor } from './tagColors'

/** A choice of a filter field. */
export interface Choice<Code = number> {
  name: string
  code: Code
}

export interface TabOption extends Choice<number | string> {
  /** The number in the list's count summary that the tab shows. */
  orderCountField?: string
  color?: TagColor
  /** The code is the name of a request filter, followed by its value. */
  type?: 'dynamic'
}

export const ORDER_STATUS = {
  DRAFT: 1,
  PROCESSING: 2,
  COMPLETE: 3,
  WAITPROCESS: 4,
  WITHDRAW: 9,
  WAITACCEPT: 11,
  REJECTACCEPT: 12,
  // No order is stored with these: they are tabs of the order list.
  CUTBED: 100,
  NOCUTBED: 101,
  OVERDUE: 9999,
} as const

export const PRODUCE_ORDER_STATE_TABS: TabOption[] = [
  { name: '默认', code: '0' },
  { name: '草稿', code: ORDER_STATUS.DRAFT },
  { name: '待接单', code: ORDER_STATUS.WAITACCEPT, orderCountField: 'waitAcceptCount', color: 'gray' },
  { name: '拒绝接单', code: ORDER_STATUS.REJECTACCEPT, orderCountField: 'rejectAcceptCount', color: 'red' },
  { name: '待生产', code: ORDER_STATUS.WAITPROCESS },
  { name: '生产中', code: ORDER_STATUS.PROCESSING },
  { name: '超期', code: ORDER_STATUS.OVERDUE },
  { name: '未裁', code: ORDER_STATUS.NOCUTBED },
  { name: '已裁', code: ORDER_STATUS.CUTBED },
  { name: '生产完成', code: ORDER_STATUS.COMPLETE },
  { name: '撤销', code: ORDER_STATUS.WITHDRAW },
]

export const PROCESS_FEE_AUDIT_STATE = { WAIT_SUBMIT: 0, WAIT_AUDIT: 1, PASS: 5, REJECT: 9 } as const

/** Tabs for companies that audit processing fees. */
export const PROCESS_FEE_AUDIT_TABS: TabOption[] = [
  { name: '待报价', code: 'processFeeAuditTabs0', orderCountField: 'processFeeWaiSubmit', type: 'dynamic' },
  { name: '待审核', code: 'processFeeAuditTabs1', orderCountField: 'processFeeWaiAudit', type: 'dynamic' },
  { name: '已拒绝', code: 'processFeeAuditTabs9', orderCountField: 'processFeeReject', type: 'dynamic' },
]

/** Tabs for companies that issue material to their factories. */
export const ISSUE_TABS: TabOption[] = [
  { name: '发料中', code: 'isWaitIssue1', orderCountField: 'waitIssueCount', type: 'dynamic' },
  { name: '可发', code: 'isAbleIssue1', orderCountField: 'ableIssueCount', type: 'dynamic' },
]

export const CUT_BED_STATE_OPTIONS: Choice<string>[] = [
  { name: '全部', code: '0' },
  { name: '不包含裁床', code: '1' },
  { name: '待裁床', code: '2' },
  { name: '裁床中', code: '3' },
  { name: '已完成', code: '4' },
]

export const STORE_IN_STATE_OPTIONS: Choice<string>[] = [
  { name: '全部', code: '0' },
  { name: '未入库', code: '1' },
  { name: '部分入库', code: '2' },
  { name: '全部入库', code: '3' },
]

export const PICKING_STATE_OPTIONS: Choice<number | string>[] = [
  { name: '全部', code: '0' },
  { name: '未领料', code: 1 },
  { name: '已领料', code: 2 },
]

export const PRODUCE_TYPE_OPTIONS: Choice[] = [
  { name: '全部', code: 0 },
  { name: '自主生产', code: 1 },
  { name: '单工序外发', code: 2 },
  { name: '委外加工', code: 3 },
  { name: '成品采购', code: 4 },
]

export const ORDER_ORIGIN_OPTIONS: Choice[] = [
  { name: '首单', code: 1 },
  { name: '客户订单', code: 2 },
  { name: '返单', code: 3 },
]

/** States offered by the filters of reports. */
export const orderStateList = [
  { text: '草稿', val: ORDER_STATUS.DRAFT },
  { text: '待生产', val: ORDER_STATUS.WAITPROCESS },
  { text: '生产中', val: ORDER_STATUS.PROCESSING },
  { text: '生产完成', val: ORDER_STATUS.COMPLETE },
  { text: '已撤销', val: ORDER_STATUS.WITHDRAW },
]

/** What the cost of a garment is calculated by. */
export const calculateOptions = [
  { value: 1, text: '按默认逻辑计算' },
  { value: 2, text: '按成衣入库数计算' },
  { value: 3, text: '按裁床数计算' },
]

/** The stage that a process node stands for. */
export const settingImportanceList = [
  { text: '无', value: 1 },
  { text: '裁床', value: 2 },
  { text: '车间生产', value: 4 },
  { text: '尾部', value: 5 },
  { text: '生产完成', value: 3 },
]

export const NODE_PROGRESS_STATE = {
  PROCESSING: 2,
  COMPLETED: 3,
  EARLY_COMPLETED: 4,
  OVERDUE_COMPLETED: 5,
  OVERDUE: 6,
  SEVERE_OVERDUE: 7,
  UNFINISHED: 8,
  WAIT_PROCESS: 9,
} as const

function nameOf(code: number | string | null | undefined, choices: Choice<number | string>[]) {
  const wanted = parseInt(String(code), 10)
  return choices.find(choice => parseInt(String(choice.code), 10) === wanted)?.name
}

/** Name of a production order's state, which some replies give as text. */
export function orderStatus(state: number | string | null | undefined) {
  return nameOf(state, PRODUCE_ORDER_STATE_TABS) ?? ''
}

export function orderTypes(origin: number | string | null | undefined) {
  return nameOf(origin, ORDER_ORIGIN_OPTIONS) ?? '返单'
}

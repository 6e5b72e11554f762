import type { Side } from '@/areas/warehouse-docs'
import type { StateOption } from '@/common/states/documentStates'

/** The kinds of documents that move finished goods, as records name them. */
export const FINISHED_SOURCE = { PRODUCTION: 1, TRANSFER: 2, REWORK: 3, RETURN: 76 } as const

interface SourceKind {
  text: string
  /** Before its number, in lists and in the record. */
  snLabel: string
  label: string
}

const { PRODUCTION, TRANSFER, REWORK, RETURN } = FINISHED_SOURCE
export const FINISHED_SOURCES: Record<Side, Partial<Record<number, SourceKind>>> = {
  in: {
    [PRODUCTION]: { text: '生产入库', snLabel: '生产入库单', label: '生产入库单' },
    [TRANSFER]: { text: '成品调拨', snLabel: '调拨单号', label: '调拨单' },
    [REWORK]: { text: '次品返厂', snLabel: '次品单号', label: '次品单' },
    [RETURN]: { text: '出库退货', snLabel: '退货单号', label: '退货单号' },
  },
  out: {
    [PRODUCTION]: { text: '生产出库', snLabel: '生产出库单号', label: '生产出库单' },
    [TRANSFER]: { text: '成品调拨', snLabel: '调拨单号', label: '调拨单' },
    [REWORK]: { text: '次品返厂', snLabel: '次品返厂单号', label: '次品返厂单' },
  },
}

export const VERB: Record<Side, string> = { in: '入库', out: '出库' }

/** Of what waits: all, part, nothing more, given up. */
export const AWAITED = { ALL: 1, PART: 2, NONE: 3, GIVEN_UP: 4, REVOKED: 9 } as const
const POSTED = 2

export function finishedStates(side: Side, done = false): StateOption[] {
  const verb = VERB[side]
  const revoked: StateOption = { val: AWAITED.REVOKED, text: '已撤销', color: 'gray' }
  if (done) return [{ val: POSTED, text: `已${verb}`, color: 'green' }, revoked]
  return [
    { val: AWAITED.ALL, text: `待${verb}`, color: 'lightRed' },
    { val: AWAITED.PART, text: `部分${verb}`, color: 'orange' },
    { val: AWAITED.NONE, text: `完全${verb}`, color: 'green' },
    { val: AWAITED.GIVEN_UP, text: `放弃${verb}`, color: 'red' },
    revoked,
  ]
}

/** Whether the client has paid for what was sent. */
export const PAYMENT_STATE = { UNKNOWN: 20, OPEN: 21, PART: 22, PAID: 23 } as const
export const paymentStates: StateOption[] = [
  { val: PAYMENT_STATE.UNKNOWN, text: '空' },
  { val: PAYMENT_STATE.OPEN, text: '待回款', color: 'orange', sumCountField: 'waitPaymentTabCount' },
  { val: PAYMENT_STATE.PART, text: '部分回款', color: 'lightRed' },
  { val: PAYMENT_STATE.PAID, text: '已回款', color: 'green' },
]
/** To search by; 0 for any. */
export const PAYMENT_CHOICES = [
  { value: 0, text: '全部' },
  ...paymentStates
    .filter(({ val }) => val !== PAYMENT_STATE.UNKNOWN)
    .map(({ val: value, text }) => ({ value, text })),
]
export const paymentState = (state?: number) =>
  paymentStates.find(({ val }) => val === state) ?? { val: PAYMENT_STATE.UNKNOWN, text: '空' }

/** The tabs of a list, after the one for all. */
export function finishedTabs(side: Side, done = false): StateOption[] {
  const revoked: StateOption = { val: AWAITED.REVOKED, text: '撤销' }
  const unpaid = paymentStates.filter(({ val }) => side === 'out' && val === PAYMENT_STATE.OPEN)
  if (done) return [...unpaid, revoked]
  const { ALL, PART, GIVEN_UP } = AWAITED
  const waiting = finishedStates(side).filter(({ val }) => val === ALL || val === PART)
  return [...waiting, { val: GIVEN_UP, text: '放弃' }, revoked]
}

export const stateOfTab = (tab: number) =>
  tab === PAYMENT_STATE.OPEN ? { tab } : { state: tab || undefined }

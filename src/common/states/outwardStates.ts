import type { Choice } from './productionStates'
import type { TagColor } from './tagColors'

/** Tabs of the outsourcing list; a text is the name of a request filter. */
export const RECOVER_STATE_TABS: { text: string; val: number | string; color?: TagColor }[] = [
  { text: '默认', val: 0 },
  { text: '待回收', val: 'isWaitRecover', color: 'gray' },
  { text: '待审核', val: 'hasWaitAuditRecover', color: 'gray' },
  { text: '部分回收', val: 'hasConsentRecover', color: 'gray' },
  { text: '结束回收', val: 2, color: 'green' },
  { text: '已撤销', val: 9 },
]

export const RECOVER_STATE_OPTIONS: Choice[] = [
  { name: '全部', code: 0 },
  { name: '待回收', code: 1 },
  { name: '结束回收', code: 2 },
  { name: '部分回收', code: 3 },
]

export const RECOVER_AUDIT_STATE = { WAIT_AUDIT: 1, PASS: 5, REJECT: 9 } as const

export const RECOVER_AUDIT_STATE_OPTIONS = [
  { text: '待审核', val: RECOVER_AUDIT_STATE.WAIT_AUDIT, color: 'gray', bg: '#F8F8F9', tc: '#6A6C6C' },
  { text: '审核通过', val: RECOVER_AUDIT_STATE.PASS, color: 'green', bg: '#D6F9E7', tc: '#04C160' },
  { text: '审核不通过', val: RECOVER_AUDIT_STATE.REJECT, color: 'red', bg: '#FFEFEC', tc: '#F37C64' },
]

/** What a recovered quantity exceeds, by the key that a refusal names. */
export const EXCESS_TYPE_NAMES = {
  cutBedNumber: '裁床数',
  produceNumber: '订单数',
  lastWorkProcessNumber: '上一节点数',
  appointWorkProcess: '其他节点',
}

const WAYS = ['', '自提', '物流', '电子面单', '送指定点', '送车']
/** How work travels to its factory. */
export const deliveryWay = (deliveryType = 1) => WAYS[deliveryType] || '自提'

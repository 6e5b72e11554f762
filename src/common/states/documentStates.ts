/*
 * Maps the numeric state codes of documents to the label and colour shown for them, with a table
 * for each kind of document. The tables repeat the codes as literals and do not read ORDERSTATE,
 * so a changed code has to be changed in both. A code means something only together with its
 * table: 5 is 待入库 for a transfer, 部分出库 for an outbound order and 生产中 for a production request.
 * Account flow rows are the exception, as accountFlowState finds their entry by two fields instead
 * of one code.
 */
import type { TagColor } from './tagColors'

/**
 * The log tables pass `string` for `Color` because they hold hex values, which are not tag
 * colours.
 */
export interface StateOption<Color extends string = TagColor> {
  val: number
  text: string
  color?: Color
  /** The number in a list's count summary that the tab of this state shows. */
  sumCountField?: string
}

/** Codes shared by many documents: the same code means different things in different documents. */
export const ORDERSTATE = {
  // Stock documents
  DRAFT: 1,
  END: 2,
  ENDINVENTORY: 2,
  ENDOUTBOUND: 2,
  ENDOUTBOUNDPICK: 2,
  WAITOUTBOUNDPICK: 3,
  PARTOUTBOUNDPICK: 4,
  WAIT: 4,
  WAITOUTBOUND: 4,
  PART: 5,
  PARTOUTBOUND: 5,
  PARTFINISHOUTBOUND: 45,
  ENDSTOREIN: 6,
  REVOKE: 9,
  AUDIT: -1,
  CANCELAUDIT: -2,
  REJECTAUDIT: -3,
  // Audits of process prices
  PREPARE: 0,
  WAITAUDIT: 1,
  SUBMIT: 1,
  CANCEL: 3,
  CONSENT: 5,
  REJECT: 9,
  EDIT: 10,
  // Production requests
  WAITCONFIRM: 2,
  PLAN: 3,
  ORDER: 4,
  PRODUCING: 5,
  REQUESTFINISH: 6,
  REQUESTREJECT: 7,
  REQUESTREVOKE: 8,
} as const

/** The first tab of a document list, before the states of its documents. */
export const defaultOrderState: StateOption[] = [{ val: 0, text: '默认' }]

/**
 * One object stands in every table that lists it, so changing it in place would change them all.
 */
const draft: StateOption = { val: 1, text: '草稿', color: 'blue' }
const revoked: StateOption = { val: 9, text: '已撤销', color: 'gray' }
/**
 * Same code and colour as `revoked` with a shorter label; a table lists one or the other.
 */
const revokedShort: StateOption = { val: 9, text: '撤销', color: 'gray' }

export const materialInventoryState: StateOption[] = [
  draft,
  { val: 2, text: '已盘点', color: 'green' },
  revoked,
]
/**
 * The same array, not a copy: a row added for materials appears for finished goods too.
 */
export const finishedInventoryState = materialInventoryState

export const materialTransferState: StateOption[] = [
  draft,
  { val: 4, text: '待出库', color: 'lightRed' },
  { val: 5, text: '待入库', color: 'yellow' },
  { val: 45, text: '待出入库', color: 'orange' },
  { val: 2, text: '完成', color: 'green' },
  revoked,
]
export const finishedTransferState = materialTransferState

/** Picking and return share one screen. */
export const PICK_ORDER_TYPE = { PICK: 1, RETURN: 2 } as const

/**
 * Codes do not grow with progress: 3 and 4 come before 2, which is the finished state. Compare
 * them for equality, not by size.
 */
export const materialPickingState: StateOption[] = [
  draft,
  { val: 3, text: '待出库', color: 'lightRed' },
  { val: 4, text: '部分出库', color: 'orange' },
  { val: 2, text: '已领料', color: 'green' },
  revoked,
]

/**
 * Same codes as `materialPickingState`, but 3 and 4 speak of stock coming in, so the tables cannot
 * replace each other.
 */
export const materialReturnState: StateOption[] = [
  draft,
  { val: 3, text: '待入库', color: 'lightRed' },
  { val: 4, text: '部分入库', color: 'orange' },
  { val: 2, text: '已退料', color: 'green' },
  revoked,
]

export const materialIssueState: StateOption[] = [
  draft,
  { val: -1, text: '待审核', color: 'lightRed' },
  { val: 4, text: '待出库', color: 'orange' },
  { val: 5, text: '待入库', color: 'yellow' },
  { val: 45, text: '待出入库', color: 'orange' },
  { val: 2, text: '已完成', color: 'green' },
  { val: -3, text: '拒绝', color: 'red' },
  { val: -2, text: '取消审核', color: 'gray' },
  revokedShort,
]

/**
 * The issue's codes as the audit sees them: 4 is 待出库 in `materialIssueState` and stands for
 * approval here.
 */
export const materialIssueAuditState: StateOption[] = [
  { val: -1, text: '待审核', color: 'lightRed' },
  { val: 4, text: '同意发料', color: 'green' },
  { val: -3, text: '拒绝发料', color: 'red' },
  { val: -2, text: '取消审核', color: 'gray' },
]

export const materialRecoveryState: StateOption[] = [
  draft,
  { val: 4, text: '待出库', color: 'orange' },
  { val: 5, text: '待入库', color: 'yellow' },
  { val: 45, text: '待出入库', color: 'orange' },
  { val: 2, text: '已完成', color: 'green' },
  revokedShort,
]

export const outboundOrderState: StateOption[] = [
  draft,
  { val: 4, text: '待出库', color: 'lightRed' },
  { val: 5, text: '部分出库', color: 'orange' },
  { val: 2, text: '已出库', color: 'green' },
  revokedShort,
]

export const shipmentReturnState: StateOption[] = [
  draft,
  { val: 4, text: '待入库', color: 'lightRed' },
  { val: 5, text: '部分入库', color: 'orange' },
  { val: 2, text: '已退货', color: 'green' },
  revokedShort,
]

/**
 * Has 6 for receiving that was ended, beside 2 for goods received; `shipmentReturnState` has no
 * such row.
 */
export const goodsReworkOrderState: StateOption[] = [
  draft,
  { val: 4, text: '待入库', color: 'lightRed' },
  { val: 5, text: '部分入库', color: 'orange' },
  { val: 2, text: '已入库', color: 'green' },
  { val: 6, text: '结束入库', color: 'red' },
  revokedShort,
]

/**
 * There is no draft row, so looking up code 1 finds nothing.
 */
export const borrowOrderState: StateOption[] = [
  { val: 4, text: '待归还', color: 'lightRed' },
  { val: 5, text: '部分归还', color: 'orange' },
  { val: 2, text: '已归还', color: 'green' },
  revoked,
]

export const backOrderState: StateOption[] = [{ val: 2, text: '已归还', color: 'green' }, revoked]

/**
 * Here 1 waits for an audit, while in the stock tables it is a draft. 同意 names no count field, so
 * its tab has no number to show.
 */
export const processAuditState: StateOption[] = [
  { val: 0, text: '待提交', color: 'gray', sumCountField: 'waitSubmitCount' },
  { val: 1, text: '待审核', color: 'orange', sumCountField: 'waitAuditCount' },
  { val: 5, text: '同意', color: 'green' },
  { val: 9, text: '拒绝', color: 'red', sumCountField: 'rejectCount' },
]

/** Actions on a process price; the colour is a text colour. */
export const processAuditLogState: StateOption<string>[] = [
  { val: 5, text: '已同意', color: '#00C962' },
  { val: 9, text: '拒绝', color: '#E11919' },
  { val: 1, text: '提交审核', color: '#007CFF' },
  { val: 10, text: '修改工序', color: '#F6876B' },
  { val: 2, text: '撤销审核', color: '#8D8E8E' },
  { val: 3, text: '取消审核', color: '#6296F0' },
]

/** Actions on a processing fee; the colour is a text colour. */
export const processFeeAuditLogState: StateOption<string>[] = [
  { val: 16, text: '修改加工费', color: '#F78A00' },
  { val: 12, text: '拒绝', color: '#E11919' },
  { val: 11, text: '已同意', color: '#00C962' },
  { val: 15, text: '取消审核', color: '#6296F0' },
  { val: 17, text: '撤销审核', color: '#8D8E8E' },
  { val: 10, text: '提交审核', color: '#007CFF' },
  { val: 21, text: '结束报价', color: '#007CFF' },
  { val: 3, text: '提交', color: '#007CFF' },
]

/**
 * Here 2 is the first stage, not the finished one as in the stock tables.
 */
export const REQUEST_ORDER_OPTIONS: StateOption[] = [
  { val: 2, text: '待工厂确认', color: 'lightRed' },
  { val: 3, text: '计划中', color: 'orange' },
  { val: 4, text: '下单生产', color: 'blue' },
  { val: 5, text: '生产中', color: 'orange' },
  { val: 6, text: '结束生产', color: 'green' },
  { val: 7, text: '拒绝生产', color: 'red' },
  { val: 8, text: '撤销', color: 'gray' },
]

/** Whether a design has become a style for bulk production. */
export const convertGoodsStates: StateOption[] = [
  { val: 0, text: '未大货', color: 'gray' },
  { val: 10, text: '待审核', color: 'orange' },
  { val: 12, text: '已拒绝', color: 'red' },
  { val: 1, text: '已大货', color: 'green' },
]

interface AccountFlowState extends StateOption {
  isRevoke: number
  recordType?: number
}

/**
 * `val` only identifies the entry; a row of the flow is matched by `isRevoke` and `recordType`.
 */
export const accountFlowRevokeState: AccountFlowState[] = [
  { val: 2, text: '正常流水', color: 'yellow', isRevoke: 0 },
  { val: 0, text: '已撤销', color: 'gray', isRevoke: 1, recordType: 0 },
  { val: 1, text: '撤销冲抵', color: 'red', isRevoke: 1, recordType: 1 },
]

/** Revoking a row of the account flow leaves two: the revoked one and the one that offsets it. */
export function accountFlowState(row: { isRevoke: number; recordType?: number }) {
  // `recordType` matters only for revoked rows: `isRevoke` 0 gives 正常流水 whatever it is, while
  // `isRevoke` 1 with `recordType` 1 gives 撤销冲抵. A revoked row with no `recordType` matches
  // nothing and gives undefined.
  return accountFlowRevokeState.find(
    ({ isRevoke, recordType }) => isRevoke === row.isRevoke && (!isRevoke || recordType === row.recordType),
  )
}

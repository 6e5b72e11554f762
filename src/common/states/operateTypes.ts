/** Corrections that the operation log keeps. */
export const OPERATE_TYPE = {
  clearWorkTicketRegist: 70,
  adjustGoodsNum: 71,
  adjustCutBedNum: 72,
  delManualReport: 73,
  delWorkTicketReport: 74,
  delRecoveryReport: 75,
  delTicketReport: 76,
  cancelSettlementRecord: 77,
  workTicketPriceUpdate: 78,
  reportPriceUpdate: 79,
  workTicketNumUpdate: 100,
  updateWages: 102,
  DEL_OUTWARD_RECOVER: 105,
  PRODUCE_WORK_PROCESS_SYNC: 107,
} as const

/** In the order in which they are offered. */
export const OPERATE_TYPE_LIST = [
  { type: 70, text: '清除扫菲登记' },
  { type: 102, text: '更新工价' },
  { type: 71, text: '调整成品数' },
  { type: 72, text: '调整裁床数' },
  { type: 100, text: '扫菲件数修改' },
  { type: 73, text: '删除手工汇报记录' },
  { type: 75, text: '删除回收汇报记录' },
  { type: 74, text: '删除扫菲汇报记录' },
  { type: 77, text: '取消结算记录' },
  { type: 78, text: '扫菲工价修改' },
  { type: 79, text: '汇报工价修改' },
  { type: 76, text: '删除编菲记录' },
  { type: 105, text: '删除外发回收记录' },
  { type: 107, text: '工序同步记录' },
]

/**
 * Built once, when the module loads, so a later change of the list would not reach it.
 * typeMap.get(100) gives '扫菲件数修改' and a type outside the list gives undefined. The types have to
 * stay unique: of two rows with one type the map would keep the text of the later.
 */
export const typeMap = new Map(OPERATE_TYPE_LIST.map(({ type, text }) => [type, text]))

import { NODE_CORE, REPORT_TYPE, type ExcessBasis, type WorkProcessNode } from './workProcessNode'

export const reportModeList = [
  { value: REPORT_TYPE.WHOLE, text: '汇报整体数量' },
  { value: REPORT_TYPE.BY_SKU, text: '分色码汇报数量' },
  { value: REPORT_TYPE.PERCENT, text: '汇报整体完成' },
]

export const excessTypeList: { value: ExcessBasis; text: string }[] = [
  { value: 'cutBedNumber', text: '裁床数' },
  { value: 'produceNumber', text: '订单数' },
  { value: 'lastWorkProcessNumber', text: '上一节点数' },
  { value: 'appointWorkProcess', text: '其他节点' },
]

export const excessHandleList: { value: 'toast' | 'ban'; text: string }[] = [
  { value: 'toast', text: '仅提示' },
  { value: 'ban', text: '禁止提交' },
]

type Measured = Pick<WorkProcessNode, 'reportType' | 'core' | 'excessType'>

/** A key type that the list does not offer any more; it has quantities of its own. */
const FORMER_CORE = 6

/** Percent cannot be held against the pieces of another node. */
export const reportTypesFor = ({ excessType, core }: Measured) =>
  excessType === 'appointWorkProcess' || core === FORMER_CORE
    ? reportModeList.filter(({ value }) => value !== REPORT_TYPE.PERCENT)
    : reportModeList

/** Nothing stands before the first node, and cut pieces are not held against themselves. */
export const basesFor = ({ reportType, core }: Measured, isFirst: boolean) =>
  excessTypeList.filter(({ value }) => {
    if (value === 'cutBedNumber') return core !== NODE_CORE.CUTTING
    if (value === 'lastWorkProcessNumber') return !isFirst
    return value !== 'appointWorkProcess' || (!isFirst && reportType !== REPORT_TYPE.PERCENT)
  })

import { accAdd, accDiv, accMul, accSub, cutTwoDecimal, toNumberOrZero } from '@/common/decimals'
import { MAXNINEDIGITNUM } from '@/common/constants'
import { EXCESS_TYPE_NAMES } from '@/common/states/outwardStates'
import { REPORT_TYPE, type WorkProcessNode } from '../record/workProcessNode'

export interface SkuNumber {
  skuId: number
  number: number
}

/** What the server answers to a submission that goes beyond the limit of a node. */
export interface ExcessRefusal {
  produceOrderWorkProcess?: Partial<WorkProcessNode>
  /** Of the node that it is compared with. */
  excessWorkProcessName?: string
  /** Of that node, and of the cutting node: see `REPORT_TYPE`. */
  reportType?: number
  cutbedReportType?: number
  /** All that the node would have, and the whole basis. */
  afterReportNumber?: number
  compareNumber?: number
  /** What the node has so far, and the bases: cut, ordered, reported on the compared node. */
  reportNumberBySku?: SkuNumber[]
  cutBedDtList?: SkuNumber[]
  produceOrderDtList?: SkuNumber[]
  skuReportDtList?: SkuNumber[]
}

/** What is submitted of a SKU. */
export interface SubmittedLine extends SkuNumber {
  colorName?: string
  sizeName?: string
}

const BASES = {
  cutBedNumber: 'cutBedDtList',
  produceNumber: 'produceOrderDtList',
  lastWorkProcessNumber: 'skuReportDtList',
  appointWorkProcess: 'skuReportDtList',
} as const

/** Whether the rule holds for each SKU or for the whole: the node's own method, if the basis can tell as much. */
function measure({ excessType, reportType }: Partial<WorkProcessNode>, compared: number | undefined) {
  if (excessType === 'produceNumber') return reportType
  if (excessType === 'cutBedNumber' && !compared) return REPORT_TYPE.WHOLE
  if (compared === REPORT_TYPE.BY_SKU) return reportType
  const isWhole = compared === REPORT_TYPE.WHOLE && reportType !== REPORT_TYPE.PERCENT
  return isWhole ? REPORT_TYPE.WHOLE : undefined
}

/** By how much each SKU, or the whole, goes beyond the limit: one text for each. */
export function excessMessages(refusal: ExcessRefusal, lines: readonly SubmittedLine[]): string[] {
  const { produceOrderWorkProcess: rule = {}, afterReportNumber = 0, compareNumber = 0 } = refusal
  const { excessType, excessLimit } = rule
  // Later servers may know others.
  const basis = excessType && BASES[excessType]
  if (!basis) return []

  const share = accDiv(toNumberOrZero(excessLimit), 100)
  const limitOf = (basis: number) => accAdd(basis, accMul(basis, share))
  const name =
    excessType === 'appointWorkProcess'
      ? `“${refusal.excessWorkProcessName ?? rule.excessWorkProcessName ?? ''}”节点`
      : EXCESS_TYPE_NAMES[excessType]
  const text = (total: number, limit: number) =>
    `累计此次汇报和历史汇报数量将达到${total}，触发${name}上限${excessLimit ?? ''}%的汇报限制，超量汇报${accSub(total, limit)}`

  const compared = excessType === 'cutBedNumber' ? refusal.cutbedReportType : refusal.reportType
  const method = measure(rule, compared)
  if (method === REPORT_TYPE.WHOLE) {
    const limit = Math.min(cutTwoDecimal(limitOf(compareNumber)), MAXNINEDIGITNUM)
    return afterReportNumber > limit ? [text(afterReportNumber, limit)] : []
  }
  if (method !== REPORT_TYPE.BY_SKU) return []

  const numbers = (list: SkuNumber[] = []) => new Map(list.map(({ skuId, number }) => [skuId, number]))
  const reported = numbers(refusal.reportNumberBySku)
  const bases = numbers(refusal[basis])
  return lines.flatMap(({ skuId, number, colorName = '', sizeName = '' }) => {
    const total = accAdd(number, reported.get(skuId) ?? 0)
    const limit = limitOf(bases.get(skuId) ?? 0)
    return number && total > limit ? [`${colorName} ${sizeName}---${text(total, limit)}`] : []
  })
}

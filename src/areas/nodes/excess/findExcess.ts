import { accAdd } from '@/common/decimals'
import { isEmptyValue } from '@/common/values'
import { NODE_CORE, type WorkProcessNode } from '../record/workProcessNode'
import type { ProduceReport } from '../report/progressReport'
import { reportedBySku, reportedTotal } from '../report/reported'
import { excessMessages, type ExcessRefusal, type SubmittedLine } from './excess'

type Reports = readonly Pick<ProduceReport, 'auditState' | 'totalReportNumber' | 'reportGoodsList'>[]

interface OrderNumbers {
  lines: readonly { skuId: number; number: number; cutBedNumber?: number }[]
  sumNumber: number
  sumCutBedNumber: number
}

interface Submission {
  node: WorkProcessNode
  /** All of the order, in their order. */
  nodes: readonly WorkProcessNode[]
  order: OrderNumbers
  /** What the node has so far; without the reports that the submission replaces. */
  reports: Reports
  /** Those of the node that it is compared with. */
  compared: Reports
  lines: readonly SubmittedLine[]
  /** All that is submitted. */
  total: number
}

const basisOf = ({ excessType = 'cutBedNumber' }: WorkProcessNode) => excessType

/** The node whose reports limit those of this one. */
export function comparedNode<Node extends WorkProcessNode>(
  node: Node,
  nodes: readonly Node[],
): Node | undefined {
  const basis = basisOf(node)
  if (basis === 'lastWorkProcessNumber') return nodes[nodes.findIndex(({ id }) => id === node.id) - 1]
  if (basis === 'appointWorkProcess') return nodes.find(({ id }) => id === node.excessWorkProcessId)
  return undefined
}

/** What is said against a submission that goes beyond the limit of its node; nothing while it may pass. */
export function findExcess(submission: Submission): ExcessRefusal | undefined {
  const { node, nodes, order, reports, compared, lines, total } = submission
  if (isEmptyValue(node.excessLimit) || !total) return undefined

  const excessType = basisOf(node)
  const other = comparedNode(node, nodes)
  const wholes: Record<string, number> = {
    cutBedNumber: order.sumCutBedNumber,
    produceNumber: order.sumNumber,
  }
  /** Nothing goes beyond a quantity that is missing; in the server's own lists it would be 0. */
  const basisBySku = (field: 'number' | 'cutBedNumber') =>
    order.lines.map(line => ({ skuId: line.skuId, number: line[field] ?? NaN }))
  const refusal: ExcessRefusal = {
    produceOrderWorkProcess: { ...node, excessType, excessHandle: node.excessHandle ?? 'toast' },
    excessWorkProcessName: other?.workProcessName,
    reportType: other?.reportType,
    cutbedReportType: nodes.find(({ core }) => core === NODE_CORE.CUTTING)?.reportType,
    afterReportNumber: accAdd(reportedTotal(reports, node.reportType), total),
    compareNumber: wholes[excessType] ?? reportedTotal(compared, other?.reportType),
    reportNumberBySku: reportedBySku(reports),
    cutBedDtList: basisBySku('cutBedNumber'),
    produceOrderDtList: basisBySku('number'),
    skuReportDtList: reportedBySku(compared),
  }
  return excessMessages(refusal, lines).length ? refusal : undefined
}

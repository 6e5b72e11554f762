import { accAdd, accSum } from '@/common/decimals'
import { REPORT_TYPE } from '@/areas/nodes'
import type { ShownNode } from '../nodes/shownNodes'
import type { OrderSku, SkuFigures } from '../../record/orderParts'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import { countedNodes, fieldOf, isCutting } from './countedNodes'

/** A colour and size with the pieces that each node has reported, under `fieldOf` the node. */
export interface StatisticsRow extends Omit<OrderSku, 'cutBedNumber'> {
  cutBedNumber?: number | string
  [node: string]: unknown
}

/** Summed over the rows that are shown. */
const SUMMED = [
  ...(['reworkNumber', 'reworkStoreInNumber', 'outNumber'] as const),
  ...(['issuedPreCutNumberForFabric', 'pickedPreCutNumberForFabric'] as const),
  ...(['sumProduceStoreInNumber', 'sumProduceWaitStoreInNumber'] as const),
  ...(['noStoreInNumber', 'noFinishNumber'] as const),
] satisfies (keyof SkuFigures)[]

/** Stands for a quantity that cannot be told by colour and size. */
const UNKNOWN = '\\'

/** What a node has reported: in all, and by SKU where it is told. */
function reported({ reportType, sumSkuReportNumberList: list = [], ...node }: ShownNode) {
  const bySku = new Map(list.map(({ skuId, sumSkuReportNumber = 0 }) => [skuId, sumSkuReportNumber]))
  const told = accSum(bySku.values())
  const missing = list.length ? undefined : reportType === REPORT_TYPE.BY_SKU ? 0 : '-'
  return {
    // Of a node that did not count SKUs at first, some pieces belong to none.
    total:
      reportType === REPORT_TYPE.WHOLE
        ? accAdd(node.sumTotalReportNumber ?? 0, told)
        : (node.sumReportNumber ?? told),
    of: (skuId: number) => bySku.get(skuId) ?? missing,
  }
}

/** The table with its sums. Lines that nothing was ordered of are left out unless asked for. */
export function statistics(
  { order, orderGoodsList }: Pick<ProduceOrderRecord, 'order' | 'orderGoodsList'>,
  nodes: readonly ShownNode[],
  withUnordered: boolean,
) {
  const cutting = nodes.find(isCutting)?.reportType ?? REPORT_TYPE.BY_SKU
  const counted = countedNodes(nodes).map(node => ({ field: fieldOf(node), ...reported(node) }))
  const lines = withUnordered ? orderGoodsList : orderGoodsList.filter(({ number }) => number !== 0)

  const rows = lines.map((line): StatisticsRow => ({
    ...line,
    issuedPreCutNumberForFabric: line.issuedPreCutNumberForFabric ?? 0,
    pickedPreCutNumberForFabric: line.pickedPreCutNumberForFabric ?? 0,
    ...(cutting !== REPORT_TYPE.BY_SKU && { cutBedNumber: UNKNOWN }),
    ...Object.fromEntries(counted.map(({ field, of }) => [field, of(line.skuId)])),
  }))
  const sums = {
    colorName: '合计',
    number: order.sumNumber,
    cutBedNumber: cutting === REPORT_TYPE.PERCENT ? UNKNOWN : order.sumCutBedNumber,
    storeInNumber: order.sumStoreInNumber,
    noOutNumber: order.sumNoOutNumber,
    ...Object.fromEntries(SUMMED.map(field => [field, accSum(lines.map(line => line[field]))])),
    ...Object.fromEntries(counted.map(({ field, total }) => [field, total])),
  }
  return { rows, sums }
}

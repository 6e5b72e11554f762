/*
 * Puts together the columns of an order's statistics table: fixed ones at both ends and, between
 * them, a column for each counted node, placed by how it stands to the cutting node. A node's
 * column takes its `field` from `fieldOf`, the same key under which `statistics` stores the node's
 * pieces in rows and sums, so both must go on using it. Tips are plain text here; `tipped` turns
 * them into a mark in the header.
 */
import { NODE_CORE } from '@/areas/nodes'
import type { ShownNode } from '../nodes/shownNodes'
import { pictureCell } from '@/kit/table/cells/pictureCell'
import type { SkuFigures } from '../../record/orderParts'
import type { OrderColumn } from '../tippedColumn'
import { countedNodes, fieldOf, isCutting } from './countedNodes'
import type { StatisticsRow } from './statisticsRows'

type Column = OrderColumn<StatisticsRow>
type FigureField = keyof SkuFigures | 'number'

const PRE_CUT = '仅统计面料类型预裁数，当单品存在多个面料时取最小预裁数'
const USED = '单品预计用量占比/单品单件用量（含损耗率）'

/**
 * `more` is spread last and so wins over the width. Without it, five characters such as 发料预裁数 get
 * 66, three with a tip such as 实裁数 get 74, and three without a tip such as 下单数 get 56.
 */
const figure = (field: FigureField, title: string, tip?: string, more?: Partial<Column>): Column => ({
  field,
  title,
  tip,
  number: true,
  // Three of them stand beside colour and size.
  width: title.length > 4 ? 66 : tip ? 74 : 56,
  ...more,
})
const hidden = { defaultChecked: false }
const alwaysFirst = { disabled: true, draggable: false, fixed: 'left' } as const

const BEFORE_NODES: Column[] = [
  { field: 'goodsImgUrl', title: '图片', width: 50, renderBodyCell: pictureCell, ...alwaysFirst },
  { field: 'colorName', title: '颜色', width: 64, ellipsis: { lineClamp: 2 }, ...alwaysFirst },
  { field: 'sizeName', title: '尺码', width: 48, ...alwaysFirst },
  { field: 'skuBarCode', title: '单品条码', width: 118, ...hidden },
  figure('number', '下单数'),
  figure('issuedPreCutNumberForFabric', '发料预裁数', `【商品】单品预裁数=发料数*${USED}；${PRE_CUT}`),
  figure('pickedPreCutNumberForFabric', '领料预裁数', `【商品】单品预裁数=领料数*${USED}；${PRE_CUT}`),
]
const CUT = figure('cutBedNumber', '实裁数', '实裁数自动汇总关键节点是【裁床】的汇报数量')
const AFTER_NODES: Column[] = [
  figure('sumProduceStoreInNumber', '生产入库数', undefined, hidden),
  figure('sumProduceWaitStoreInNumber', '待入库数', '生产入库数-已复核数', hidden),
  figure('storeInNumber', '入库数', '已复核数-放弃入库数-返厂数+返厂入库数'),
  figure('noFinishNumber', '未完成', '下单数-入库数'),
  figure('noOutNumber', '未出数', '裁床数-生产入库数'),
  figure('noStoreInNumber', '未入库数', '裁床数-已入库数'),
  figure('outNumber', '出库数'),
  figure('reworkNumber', '返厂数'),
  figure('reworkStoreInNumber', '返厂入库数'),
]

const CORE_NAMES: Record<number, [title: string, node: string]> = {
  [NODE_CORE.WORKSHOP]: ['车间数', '车间生产'],
  [NODE_CORE.TAIL]: ['尾部数', '尾部'],
}

function nodeColumn(node: ShownNode): Column {
  // Other nodes go by their own process name. `name` is then undefined, and so is the tip.
  const [title, name] = CORE_NAMES[node.core] ?? [node.workProcessName]
  return {
    field: fieldOf(node),
    keptAs: title,
    title,
    tip: name && `${title}自动汇总关键节点是【${name}】的汇报数量`,
    number: true,
  }
}

/** The nodes stand in their order around the cut, the workshop right behind it and the end last. */
export function orderStatisticsColumns(nodes: readonly ShownNode[]): Column[] {
  // Looked up among all nodes, not just the counted ones, so that it marks the place even when it
  // is not counted itself.
  const cutting = nodes.find(isCutting)
  const counted = countedNodes(nodes)
  // Without a cutting node no node is early, and all stand behind the cut. So does a node with the
  // same `showOrder`, or with one that is no number, as NaN compares false.
  const isEarly = (node: ShownNode) => Boolean(cutting) && Number(node.showOrder) < Number(cutting?.showOrder)
  // Workshop and tail are taken out here because they are placed by hand below; otherwise they
  // would appear twice.
  const others = counted.filter(({ core }) => core !== NODE_CORE.WORKSHOP && core !== NODE_CORE.TAIL)
  const ofCore = (core: number) => counted.filter(node => node.core === core)
  // The cut is left out only when a cutting node exists and is not to be shown; an order without
  // such a node keeps the column.
  return [
    ...BEFORE_NODES,
    ...others.filter(isEarly).map(nodeColumn),
    ...(cutting && !cutting.isShowStatistics ? [] : [CUT]),
    ...[
      ...ofCore(NODE_CORE.WORKSHOP),
      ...others.filter(node => !isEarly(node)),
      ...ofCore(NODE_CORE.TAIL),
    ].map(nodeColumn),
    ...AFTER_NODES,
  ]
}

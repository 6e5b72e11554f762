/*
 * Gives every style its production nodes on loading, chosen by the branch of the category tree it
 * belongs to. Categories and styles must therefore be seeded first, which their imports see to.
 */
import type { WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import { Collection } from '../collection'
import { branchOf, idOf } from '../dictionaries/Dictionary'
import { categories } from './categories'
import { styles } from './styles'

export interface StoredNode extends WorkProcessNode {
  id: number
  goodsId: number
}

export const styleNodes = new Collection<StoredNode>('生产节点')

/** Name, wage for a piece, and what the node counts as: 2 cutting, 4 sewing, 5 packing. */
type Node = [name: string, price: number, core?: number]

const CUT: Node = ['裁床', 0.5, 2]
const TOPS: Node[] = [
  ['上领', 0.8],
  ['埋夹', 2.5, 4],
]
const OTHERS: Node[] = [
  ['锁边', 0.8],
  ['车缝', 2.5, 4],
]
const BUTTONS: Node = ['钉钮', 0.4]
const END: Node[] = [
  ['整烫', 0.6],
  ['包装', 0.3, 5],
]

const within = (...names: string[]) => names.flatMap(name => branchOf(categories, idOf(categories, name)))
/**
 * Children's trousers and skirts are named singly, since 童装 as a whole also holds T-shirts and
 * sweatshirts, which are sewn as tops.
 */
const bottoms = within('下装', '裙装', '童裤', '童裙', '工装裤', '配饰')
const buttoned = within('衬衫', 'POLO衫')

for (const { id: goodsId, categoryId = 0 } of styles.all()) {
  // A style without a category counts as 0 and gets the nodes of a top.
  const sewn = bottoms.includes(categoryId) ? OTHERS : TOPS
  const nodes = [CUT, ...sewn, ...(buttoned.includes(categoryId) ? [BUTTONS] : []), ...END]
  // The position becomes `showOrder`: a shirt runs 裁床 0, 上领 1, 埋夹 2, 钉钮 3, 整烫 4, 包装 5. A node
  // without `core` gets 1, which below makes it outward and keeps it out of the statistics.
  for (const [showOrder, [workProcessName, price, core = 1]] of nodes.entries()) {
    styleNodes.insert({
      goodsId,
      workProcessName,
      price,
      core,
      showOrder,
      reportType: 2,
      excessType: core === 2 ? 'produceNumber' : 'cutBedNumber',
      excessLimit: 3,
      excessHandle: 'toast',
      leaders: [],
      isReportAudit: 0,
      auditChannelBinary: '111',
      auditors: [{ type: 3 }],
      notifier: [],
      isOutward: core === 1 ? 1 : 0,
      pricePattern: 1,
      isShowStatistics: core === 1 ? 0 : 1,
      workTicketState: core === 2 ? 0 : 1,
      isHidePrice: 0,
    })
  }
}

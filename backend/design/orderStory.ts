/*
 * Tells the demo history of the design room. Each entry of the list becomes a scene that gives an
 * order with ten planned steps, followed by one scene per finished step; two last scenes add a
 * partial report and a rejection. Everything goes through the same functions as real requests, so
 * states and tasks arise as they would in use. Orders are found again by a number computed from
 * their position in the list.
 */
import { NODE_STATE, NODE_TYPE } from '@/areas/design/nodes/designNode'
import { DESIGN_ORDER_STATUS } from '@/areas/design/orders/designOrder'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { now } from '../company'
import { idOf } from '../dictionaries/Dictionary'
import { staff } from '../organisation/staff'
import { scene, storyDay } from '../story'
import { currentNode, nodesOfOrder, rejectNode, reportNode, type PlannedNode } from './orderNodes'
import { designOrders, giveDesignOrder, linesOf, type StoredDesignOrder } from './orders'

/**
 * For steps that are neither pattern nor review work: their reports carry no pattern type and no
 * review result.
 */
const OTHER = 1
const { PATTERN, REVIEW } = NODE_TYPE
const { WHOLE, BY_SKU, PERCENT } = REPORT_TYPE

/** How a sample is made, and who sees to it. */
const STEPS: [nodeName: string, nodeType: number, reportType: number, leader: string][] = [
  ['设计资料', OTHER, WHOLE, '吴丽华'],
  ['纸样', PATTERN, WHOLE, '郑家辉'],
  ['审纸样', REVIEW, WHOLE, '吴丽华'],
  ['备料', OTHER, PERCENT, '刘建国'],
  ['裁版', OTHER, BY_SKU, '赵国栋'],
  ['车版', OTHER, BY_SKU, '谢美玲'],
  ['整烫', OTHER, BY_SKU, '韦金花'],
  ['审版', REVIEW, WHOLE, '周敏'],
  ['放码', PATTERN, WHOLE, '郑家辉'],
  ['工艺单', OTHER, PERCENT, '吴丽华'],
]

/**
 * What is picked here, together with clientId, remark and abolishExplain, goes into the order
 * unchanged; the day counts, done and unassigned only steer the telling.
 */
interface Told extends Pick<StoredDesignOrder, 'designId' | 'serialId' | 'type'> {
  /** Given so many days ago, and due in so many. */
  ago: number
  /**
   * Negative once the day has passed: -4 was four days ago.
   */
  due: number
  /** Nodes that are done, one a day. */
  done?: number
  /**
   * Left out, the order begins at DIDNTSTART and moves on with its reports. The states given in
   * the list are not open ones, so those entries have no done steps, which would be refused.
   */
  state?: number
  /**
   * One of each SKU unless told; the order with 10 leaves room for a sewing report of 4 that does
   * not finish the step.
   */
  pieces?: number
  clientId?: number
  remark?: string
  abolishExplain?: string
  /** The node that nobody leads yet. */
  unassigned?: string
}

const { AUDITING, AUDIT_REJECT, REVOKE, PAPER_TRASH, DIDNTSTART } = DESIGN_ORDER_STATUS

/** BD260331 and on. */
const told: Told[] = [
  { designId: 1, serialId: 1, type: 1, clientId: 2, ago: 24, due: -4, done: 10 },
  {
    designId: 2,
    serialId: 1,
    type: 1,
    clientId: 3,
    ago: 23,
    due: 1,
    done: 7,
    remark: '领口按样衣，门襟加衬',
  },
  { designId: 3, serialId: 2, type: 1, clientId: 2, ago: 21, due: -2, done: 5, remark: '盘扣由客户提供' },
  { designId: 11, serialId: 1, type: 2, ago: 20, due: 5, state: PAPER_TRASH, abolishExplain: '提花面料停产' },
  { designId: 6, serialId: 1, type: 1, clientId: 5, ago: 18, due: 3, done: 4, unassigned: '裁版' },
  { designId: 10, serialId: 3, type: 1, clientId: 4, ago: 16, due: 2, done: 5, pieces: 10 },
  { designId: 8, serialId: 1, type: 1, clientId: 3, ago: 15, due: 8, done: 10 },
  { designId: 12, serialId: 1, type: 1, clientId: 5, ago: 13, due: 9, state: REVOKE },
  { designId: 4, serialId: 1, type: 2, ago: 12, due: 2, done: 1 },
  { designId: 7, serialId: 2, type: 1, clientId: 4, ago: 9, due: 10, done: 3 },
  { designId: 5, serialId: 1, type: 0, clientId: 2, ago: 6, due: 14, state: AUDIT_REJECT },
  { designId: 9, serialId: 1, type: 2, ago: 3, due: 16 },
  { designId: 1, serialId: 4, type: 1, clientId: 2, ago: 2, due: 18, remark: '按二次审版意见改袖口' },
  { designId: 2, serialId: 2, type: 1, clientId: 3, ago: 1, due: 20, state: AUDITING },
]

/**
 * Position 0 is BD260331 and position 5 is BD260336. This holds as long as the list runs from the
 * oldest order to the latest, since the numbers are drawn when the orders are given.
 */
const snOf = (index: number) => `BD${260331 + index}`
const orderOf = (index: number) => {
  const [order] = designOrders.where({ designOrderSn: snOf(index) })
  // Stops the story at once if a scene refers to an order before it was given.
  if (!order) throw new Error(`${snOf(index)} was not told`)
  return order
}

/**
 * Spreads the steps evenly from the day of giving to the due day. Given 23 days ago and due in 1,
 * each step gets 2.4 days: the first ends on day -21, the second on -18, the last on 1. An
 * unassigned step has no leader; with four steps done, the fifth, 裁版, is the current one and waits
 * for somebody.
 */
function plan({ ago, due, unassigned }: Told): PlannedNode[] {
  const days = (due + ago) / STEPS.length
  return STEPS.map(([nodeName, nodeType, reportType, leader], index) => ({
    nodeName,
    nodeType,
    reportType,
    leaderIds: nodeName === unassigned ? [] : [idOf(staff, leader)],
    finishTime: storyDay(Math.round(days * (index + 1)) - ago),
  }))
}

/** What the leader of the current node reports; without a number the node is done. */
function goOn(order: StoredDesignOrder, number?: number) {
  const node = currentNode(order.id)
  if (!node) return
  // A number reports on the first SKU alone; without it the slice has no end and takes all SKUs.
  const lines = linesOf(order).slice(0, number ? 1 : undefined)
  // The fields depend on the node: a percentage, lines per SKU, a pattern type or a review result.
  // An unassigned node is reported in the name of the order's handler, and realTime varies from 2
  // to 6 by node id, so it is not random.
  reportNode({
    designNodeState: number ? NODE_STATE.OPEN : NODE_STATE.DONE,
    report: {
      designOrderId: order.id,
      designOrderNodeId: node.id,
      businessTime: now(),
      remark: '',
      businessUid: node.leaderIds[0] ?? order.handlerId,
      realTime: 2 + (node.id % 5),
      ...(node.reportType === PERCENT && { totalReportProgress: 100 }),
      ...(node.nodeType === PATTERN && { type: node.nodeName === '放码' ? 1 : 2 }),
    },
    reportAttachmentList: [],
    ...(node.nodeType === REVIEW && { designNodeReviewResultId: 1 }),
    ...(node.reportType === BY_SKU && {
      reportDtList: lines.map(({ designId, designSkuId, number: all }) => ({
        designOrderId: order.id,
        reportId: node.id,
        designId,
        designSkuId,
        number: number ?? all,
      })),
    }),
  })
}

told.forEach((order, index) => {
  // Takes out what only steers the story, so that the rest can be spread into the stored order.
  const { ago, due, done = 0, state = DIDNTSTART, pieces = 1, unassigned: _, ...fields } = order
  const give = () =>
    giveDesignOrder(
      {
        ...fields,
        state,
        pieces,
        designOrderMode: 1 + (index % 3),
        followUserId: idOf(staff, index % 2 ? '何晓琳' : '周敏'),
        finishTime: storyDay(due),
        deliveryTime: storyDay(due + 3),
      },
      plan(order),
    )
  scene(-ago, 'wulihua', () => void give(), snOf(index))
  // The first step is done the day after giving: with 24 days ago and 10 steps they fall on days
  // -23 to -14. The minimum keeps a step out of the future. The order is looked up inside the
  // scene because it does not exist while this loop runs.
  for (let step = 1; step <= done; step++) {
    scene(Math.min(0, step - ago), 'wulihua', () => goOn(orderOf(index)))
  }
})

/** Half sewn: 4 of the first SKU. */
scene(-5, 'xiemeiling', () => goOn(orderOf(5), 4))

/** The review found a fault in the sewing. */
scene(-2, 'zhoumin', () => {
  // This order has seven steps done, so the review is its current node and all before it are
  // finished, as a rejection requires. Afterwards sewing and review are open again, while ironing
  // between them stays done.
  const nodes = nodesOfOrder(orderOf(1).id)
  const [sewing, review] = ['车版', '审版'].map(name => nodes.find(({ nodeName }) => nodeName === name))
  if (!sewing || !review) return
  rejectNode({
    designOrderNodeIds: [sewing.id],
    rejectReason: '左右袖长相差 0.8 cm，请重新上袖',
    attachmentList: [],
    rejectNodeId: review.id,
  })
})

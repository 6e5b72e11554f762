/*
 * Answers the requests for the list of design orders, the numbers on its tabs, a single order and
 * the serials. A query becomes a predicate over the stored orders; those that pass are turned into
 * full rows, searched by text and reversed. The tab numbers go through the same path as the list,
 * once per tab, so a number and the list behind it follow the same rules.
 */
import { NODE_STATE } from '@/areas/design/nodes/designNode'
import { DESIGN_ORDER_STATUS, OVERDUE } from '@/areas/design/orders/designOrder'
import {
  countDesignOrders,
  getDesignOrder,
  getDesignOrderSerialList,
  queryDesignOrderList,
  type DesignOrderQuery,
} from '@/areas/design/orders/designOrders.api'
import { between, page, search } from '../collection'
import { now } from '../company'
import { customFields } from '../customFields'
import { isWanted } from '../goods/conditions'
import { serve } from '../serve'
import { designRow, designs } from './designs'
import { currentNode, nodesOfOrder } from './orderNodes'
import { designOrderRow, designOrders, isOpen, linesOf, serials, type StoredDesignOrder } from './orders'

/**
 * Compared letter by letter with nodeName, so a step planned under another name is never found
 * late.
 */
const PATTERN = '纸样'
const SEWING = '车版'

/** The node of that name is open, though it should be done by now. */
const isLate = (order: StoredDesignOrder, name: string) =>
  isOpen(order) &&
  nodesOfOrder(order.id).some(
    ({ nodeName, state, finishTime }) => nodeName === name && state !== NODE_STATE.DONE && finishTime < now(),
  )

/**
 * Each name stands for two query fields, such as finishTimeBegin and finishTimeEnd; the literal
 * types let those keys be built below.
 */
const DAYS = ['businessTime', 'finishTime', 'deliveryTime', 'createTime'] as const

/**
 * Prepares the design conditions once per query and returns the test that runs for each order. A
 * field left empty or 0 sets no condition in the pairs.
 */
function isAsked(query: DesignOrderQuery) {
  const { designOrderState, currentDesignNodeName, assignFilterStrategy, nodeLeaderId } = query
  const { categoryId, blandId, designer, planId } = query
  const isOfDesign = isWanted({ categoryId, blandId, designer, planId })
  return (order: StoredDesignOrder) => {
    // An order that is not open has no current node here, so it fails both the filter by node name
    // and the one for unassigned nodes.
    const current = isOpen(order) ? currentNode(order.id) : undefined
    const pairs = [
      [query.state, order.state],
      [query.type, order.type],
      [query.designOrderMode, order.designOrderMode],
      [query.designOrderSerialId, order.serialId],
      [query.supplierId, order.supplierId],
      [query.clientId, order.clientId],
      [query.followUserId, order.followUserId],
      [query.handlerId, order.handlerId],
    ]
    // The leader may lead any node of the order, not just the current one. The assignment filter
    // is compared with undefined because its tab sends 0, which a plain truth test would ignore.
    return (
      pairs.every(([wanted, value]) => !wanted || wanted === value) &&
      isOfDesign(designs.get(order.designId)) &&
      (!nodeLeaderId || nodesOfOrder(order.id).some(({ leaderIds }) => leaderIds.includes(nodeLeaderId))) &&
      (!designOrderState || isLate(order, designOrderState === OVERDUE.PATTERN ? PATTERN : SEWING)) &&
      (!currentDesignNodeName || current?.nodeName === currentDesignNodeName) &&
      (assignFilterStrategy === undefined || current?.leaderIds.length === 0) &&
      DAYS.every(day => between(order[day], query[`${day}Begin`], query[`${day}End`]))
    )
  }
}

/**
 * The text search needs finished rows, since the design's name and number are not stored with the
 * order.
 */
const found = (query: DesignOrderQuery) => {
  const rows = designOrders.all().filter(isAsked(query)).map(designOrderRow)
  return search(rows, query.searchKey, 'designName', 'designGoodsSn', 'designOrderSn', 'remark').toReversed()
}

serve(queryDesignOrderList, ({ body, query }) => page(found(body), query))

const { AUDITING, DIDNTSTART, PROCESSING } = DESIGN_ORDER_STATUS
/** What the tabs with a number ask for. */
const TABS: Record<string, DesignOrderQuery> = {
  approvalInProgressCount: { state: AUDITING },
  notStartCount: { state: DIDNTSTART },
  noAssignCount: { assignFilterStrategy: 0, lastNodeMustFinish: 1 },
  patternCount: { currentDesignNodeName: PATTERN },
  patternOverdueCount: { designOrderState: OVERDUE.PATTERN },
  sweepOverdueCount: { designOrderState: OVERDUE.VEHICLE },
  designInOverdueCount: { state: PROCESSING },
}

/** The tab that is open does not count. */
const NO_TAB: DesignOrderQuery = {
  state: undefined,
  designOrderState: undefined,
  currentDesignNodeName: undefined,
  assignFilterStrategy: undefined,
}

serve(countDesignOrders, ({ body }) => {
  // Each custom tab is counted under its id and asks for the current node named by its fieldName.
  const own = customFields.where({ configKey: 'designOrderListTab' })
  const tabs = {
    ...TABS,
    ...Object.fromEntries(own.map(({ id, fieldName }) => [id, { currentDesignNodeName: fieldName }])),
  }
  // The order of the spreads matters: the body's filters stay, the open tab's four fields are
  // cleared, then the counted tab sets its own. With the list on PROCESSING, patternCount would
  // otherwise leave out orders at DIDNTSTART.
  return Object.fromEntries(
    Object.entries(tabs).map(([name, asked]) => [name, found({ ...body, ...NO_TAB, ...asked }).length]),
  )
})

serve(getDesignOrder, ({ query }) => {
  const order = designOrders.get(query.designOrderId)
  const design = designRow(designs.get(order.designId))
  return { designOrder: designOrderRow(order), design, designOrderDtList: linesOf(order) }
})
serve(getDesignOrderSerialList, ({ body, query }) =>
  page(search(serials.all(), body.searchKey, 'name'), query),
)

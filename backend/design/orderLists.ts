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
import { serve } from '../serve'
import { designRow, designs } from './designs'
import { currentNode, nodesOfOrder } from './orderNodes'
import { designOrderRow, designOrders, isOpen, linesOf, serials, type StoredDesignOrder } from './orders'

const PATTERN = '纸样'
const SEWING = '车版'

/** The node of that name is open, though it should be done by now. */
const isLate = (order: StoredDesignOrder, name: string) =>
  isOpen(order) &&
  nodesOfOrder(order.id).some(
    ({ nodeName, state, finishTime }) =>
      nodeName === name && state !== NODE_STATE.DONE && finishTime < now(),
  )

function isWanted(query: DesignOrderQuery) {
  const { designOrderState, currentDesignNodeName, assignFilterStrategy } = query
  const { businessTimeBegin, businessTimeEnd, finishTimeBegin, finishTimeEnd } = query
  const { deliveryTimeBegin, deliveryTimeEnd, createTimeBegin, createTimeEnd } = query
  return (order: StoredDesignOrder) => {
    const { categoryId, blandId, designer } = designs.get(order.designId)
    const current = isOpen(order) ? currentNode(order.id) : undefined
    const leaderIds = nodesOfOrder(order.id).flatMap(node => node.leaderIds)
    const pairs = [
      [query.state, order.state],
      [query.type, order.type],
      [query.designOrderMode, order.designOrderMode],
      [query.designOrderSerialId, order.serialId],
      [query.categoryId, categoryId],
      [query.blandId, blandId],
      [query.designer, designer],
      [query.supplierId, order.supplierId],
      [query.clientId, order.clientId],
      [query.followUserId, order.followUserId],
      [query.handlerId, order.handlerId],
    ]
    return (
      pairs.every(([wanted, value]) => !wanted || wanted === value) &&
      // Designs are not planned here.
      !query.planId &&
      (!query.nodeLeaderId || leaderIds.includes(query.nodeLeaderId)) &&
      (!designOrderState || isLate(order, designOrderState === OVERDUE.PATTERN ? PATTERN : SEWING)) &&
      (!currentDesignNodeName || current?.nodeName === currentDesignNodeName) &&
      (assignFilterStrategy === undefined || current?.leaderIds.length === 0) &&
      between(order.businessTime, businessTimeBegin, businessTimeEnd) &&
      between(order.finishTime, finishTimeBegin, finishTimeEnd) &&
      between(order.deliveryTime, deliveryTimeBegin, deliveryTimeEnd) &&
      between(order.createTime, createTimeBegin, createTimeEnd)
    )
  }
}

const found = (query: DesignOrderQuery) => {
  const rows = designOrders.all().filter(isWanted(query)).map(designOrderRow)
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

serve(countDesignOrders, ({ body }) => {
  // The tab that is open does not count.
  const { state, designOrderState, currentDesignNodeName, assignFilterStrategy, lastNodeMustFinish, ...query } =
    body
  const own = customFields.where({ configKey: 'designOrderListTab' })
  const tabs = {
    ...TABS,
    ...Object.fromEntries(own.map(({ id, fieldName }) => [id, { currentDesignNodeName: fieldName }])),
  }
  return Object.fromEntries(
    Object.entries(tabs).map(([name, conditions]) => [name, found({ ...query, ...conditions }).length]),
  )
})

serve(getDesignOrder, ({ query }) => {
  const order = designOrders.get(query.designOrderId)
  const design = designRow(designs.get(order.designId))
  return { designOrder: designOrderRow(order), design, designOrderDtList: linesOf(order) }
})
serve(getDesignOrderSerialList, ({ body, query }) => page(search(serials.all(), body.searchKey, 'name'), query))

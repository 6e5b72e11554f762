/*
 * Copies production nodes from an order, a style or a template onto other orders and styles. A
 * full sync takes over the whole list and is checked first for orders; another type just carries
 * over the leaders of chosen nodes. synced builds the new list, replaceOrderNodes or
 * replaceStyleNodes stores it, and agree marks it as consented where edits are audited. Orders and
 * styles that can't take part are reported back while the rest go through.
 */
import type { WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import {
  checkNodeSync,
  SYNC_SOURCE,
  SYNC_TYPE,
  syncNodes,
  type SyncFaults,
  type WorkProcessSyncRequest,
} from '@/areas/nodes/sync/sync.api'
import { faultyOrders } from '@/areas/nodes/sync/syncFaults'
import { ORDERSTATE } from '@/common/states/documentStates'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { switches } from '../companyConfig'
import { styleNodes } from '../goods/nodes'
import { styles } from '../goods/styles'
import { outwardFigures } from '../outsource/nodeFigures'
import { nodesOf, orders, type OrderNode } from '../production/orders'
import { reports } from '../production/reports'
import { serve } from '../serve'
import { auditOf, nodeAudits, type NodeOwner } from './editAudit'
import { inOrder } from './lists'
import { replaceOrderNodes, repriceReports } from './orderNodes'
import { replaceStyleNodes } from './styleNodes'
import { templateNodes } from './templates'

/**
 * An order brings its nodes as nodesOf gives them; those of a style or template are put in order
 * first.
 */
function sourceNodes(sync: WorkProcessSyncRequest): WorkProcessNode[] {
  if (sync.syncSource === SYNC_SOURCE.order) return nodesOf(sync.syncProduceOrdersSn ?? '')
  return sync.syncSource === SYNC_SOURCE.goods
    ? inOrder(styleNodes.where({ goodsId: sync.syncGoodsId }))
    : inOrder(templateNodes.where({ templateId: sync.syncWorkProcessTemplateId }))
}

/**
 * A node counts as used once a report names it or it has been sent out; unused nodes can't hold up
 * a sync.
 */
const isUsed = (node: OrderNode) =>
  reports.where({ workProcessId: node.id }).length > 0 || Boolean(outwardFigures(node).outWardTimes)

/** What was reported or sent out must find its node again, by name and with the same way of reporting. */
function faultsOf(sync: WorkProcessSyncRequest): SyncFaults {
  const source = new Map(sourceNodes(sync).map(node => [node.workProcessName, node]))
  const faulty = (isFaulty: (reported: readonly WorkProcessNode[]) => boolean) =>
    sync.syncedProduceOrdersSns
      .filter(sn => isFaulty(nodesOf(sn).filter(isUsed)))
      .map(sn => ({ produceOrdersSn: sn, produceBatchSn: orders.bySn(sn).produceBatchSn }))
  // Names tie old nodes to new ones. An order with a used node "sewing" fails the first check if
  // the source has no "sewing", and the second if its reportType differs there. Two used nodes of
  // one name fail the third, as the name could not tell them apart.
  return {
    noCorrespondOrders: faulty(nodes => nodes.some(node => !source.has(node.workProcessName))),
    reportTypeDiffOrders: faulty(nodes =>
      nodes.some(
        ({ workProcessName, reportType }) =>
          source.has(workProcessName) && source.get(workProcessName)?.reportType !== reportType,
      ),
    ),
    workProcessNameDuplicateOrders: faulty(
      nodes => new Set(nodes.map(({ workProcessName }) => workProcessName)).size < nodes.length,
    ),
  }
}
// The same check as in the sync itself, without changing anything.
serve(checkNodeSync, ({ body }) => ({ failOrders: faultsOf(body) }))

/** The list that an owner gets: nodes of the same name stay the same nodes. */
function synced(old: readonly WorkProcessNode[], sync: WorkProcessSyncRequest): WorkProcessNode[] {
  const source = sourceNodes(sync)
  const byName = (nodes: readonly WorkProcessNode[], name: string) =>
    nodes.find(({ workProcessName }) => workProcessName === name)
  // Order and content come from the source, just the id is the old node's. A name new to the owner
  // gets no id, and old nodes missing in the source are left out of the list.
  if (sync.syncType === SYNC_TYPE.ALL)
    return source.map(node => ({ ...node, id: byName(old, node.workProcessName)?.id }))
  // Here the owner's nodes stay and take the leaders of the chosen node of the same name, or keep
  // their own if none was chosen.
  const chosen = source.filter(({ id = 0 }) => sync.syncWorkProcessIds?.includes(id))
  return old.map(node => ({
    ...node,
    leaders: (byName(chosen, node.workProcessName) ?? node).leaders,
  }))
}

/** A whole list brings its consent along. */
function agree(owner: NodeOwner, nodes: WorkProcessNode[], { syncType }: WorkProcessSyncRequest) {
  if (!switches().isOpenWorkProcessEditAudit || syncType !== SYNC_TYPE.ALL) return
  const fields = { ...owner, nodes, files: [], state: ORDERSTATE.CONSENT }
  // An audit already there is overwritten, so that the owner does not gather a second one.
  const audit = auditOf(owner)
  if (audit) nodeAudits.update(audit.id, fields)
  else nodeAudits.insert(fields)
}

const { WAITPROCESS, PROCESSING } = ORDER_STATUS

serve(
  syncNodes,
  ({ body: sync }) => {
    // A sync of leaders leaves names and reportType alone, so there is nothing to check.
    const faults = sync.syncType === SYNC_TYPE.ALL ? faultsOf(sync) : {}
    const failOrders = faultyOrders(faults, sync.syncedProduceOrdersSns)
    for (const ordersSn of sync.syncedProduceOrdersSns) {
      if (failOrders.some(({ produceOrdersSn }) => produceOrdersSn === ordersSn)) continue
      const { state, produceBatchSn } = orders.bySn(ordersSn)
      // Joins the failures found above, and the remaining orders go on.
      if (state !== WAITPROCESS && state !== PROCESSING) {
        failOrders.push({ produceOrdersSn: ordersSn, produceBatchSn, errMessage: '生产单不在生产中' })
        continue
      }
      const nodes = synced(nodesOf(ordersSn), sync)
      replaceOrderNodes(ordersSn, nodes)
      agree({ ordersSn }, nodes, sync)
      // Comes after the new nodes are stored, so that it finds them in place.
      if (sync.isSynReport) repriceReports(ordersSn)
    }
    const chosen = sync.syncedGoodsIds.map(id => styles.get(id))
    // Styles not on sale are passed over here and listed in failGoodses below.
    for (const { id: goodsId } of chosen.filter(({ isOnSale }) => isOnSale)) {
      const nodes = synced(inOrder(styleNodes.where({ goodsId })), sync)
      replaceStyleNodes(goodsId, nodes)
      agree({ goodsId }, nodes, sync)
    }
    return {
      failOrders,
      failGoodses: chosen
        .filter(({ isOnSale }) => !isOnSale)
        .map(({ name, goodsSn }) => ({ goodsName: name, goodsSn, errMessage: '商品已停用' })),
    }
  },
  { right: 'syncProduceWorkProcess' },
)

/*
 * Counts, for one node of a production order, what was sent to factories and what came back good.
 * The outward orders of the production order are narrowed to those with the node among their
 * processes, and then their recoveries are added up. Only recoveries that passed the audit count,
 * so pieces still waiting do not show as recovered.
 */
import type { OrderNode as NodeFigures, OutwardLine } from '@/areas/nodes/record/workProcessNode'
import { accSum } from '@/common/decimals'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { numbersOf } from '../books/lines'
import { suppliers } from '../partner/suppliers'
import type { OrderNode } from '../production/orders'
import { outwards, outwardsOf, sentNumber, type StoredOutward } from './outwards'
import { goodLines, goodNumber, recoveriesOf } from './recovered'

type Node = Pick<OrderNode, 'id' | 'ordersSn'>

/**
 * Takes the node first and gives back the test for filter. An order with several processes passes
 * for each of their nodes, and its pieces then count in full under each.
 */
const hasNode =
  ({ id }: Node) =>
  ({ processes }: StoredOutward) =>
    processes.some(({ workProcessId }) => workProcessId === id)

/** All that was sent out of a node, also what was revoked. */
export const outwardsOfNode = (node: Node) =>
  outwards.where({ produceOrdersSn: node.ordersSn }).filter(hasNode(node))

export const passedOf = (ordersSn: string) =>
  recoveriesOf(ordersSn).filter(({ auditState }) => auditState === RECOVER_AUDIT_STATE.PASS)

function outwardLines(outward: StoredOutward): OutwardLine[] {
  const { supplierId, lines } = outward
  const supplierName = suppliers.find(supplierId)?.supplierName
  // Sums the good pieces by sku over the passed recoveries: 4 in one and 3 in another show as 7 on
  // the line.
  const back = numbersOf(passedOf(outward.ordersSn).flatMap(goodLines))
  return lines.map(({ skuId, number: sumNumber }) => ({
    skuId,
    supplierId,
    supplierName,
    sumNumber,
    sumRecoverNumber: back.of(skuId),
  }))
}

/** What factories have got of a node, and given back. */
export function outwardFigures(node: Node): Partial<NodeFigures> {
  // outwardsOfNode would bring in revoked orders too.
  const sent = outwardsOf(node.ordersSn).filter(hasNode(node))
  const passed = sent.flatMap(({ ordersSn }) => passedOf(ordersSn))
  return {
    outWardTimes: sent.length,
    recoverTimes: passed.length,
    outWardNumber: accSum(sent.map(sentNumber)),
    recoverNumber: accSum(passed.map(goodNumber)),
    outwardOrderDtList: sent.flatMap(outwardLines),
  }
}

import type { OrderNode, WorkProcessNode } from '@/areas/nodes'
import { handleCurrencySymbol } from '@/common/numberText'
import { ORDERSTATE } from '@/common/states/documentStates'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'

/** A node that waits for its audit may not have been reported on, nor have an id. */
export type ShownNode = WorkProcessNode & Partial<OrderNode>

const { PREPARE, WAITAUDIT, REJECT } = ORDERSTATE

/** What somebody has emptied is missing from the changed node, and must not come back from the one that still holds. */
const EMPTIED: Partial<WorkProcessNode> = {
  leaders: undefined,
  excessLimit: undefined,
  excessWorkProcessId: undefined,
  excessWorkProcessName: undefined,
  auditors: undefined,
  notifier: undefined,
  notifierNames: undefined,
  materialUnitId: undefined,
  materialUnitName: undefined,
}

/** Prices may come as text, with the currency sign. */
const withPrice = (node: ShownNode): ShownNode =>
  node.price === undefined ? node : { ...node, price: Number(handleCurrencySymbol(node.price, false)) }

/**
 * The nodes of an order with their files. While changes wait for their audit, they are shown in place of what still
 * holds, with the progress of the nodes that are there already.
 */
export function shownNodes(order: ProduceOrderRecord, isAudited: boolean) {
  const { workProcessList, workProcessAttachmentList = [], workProcessAuditInfo: audit } = order
  const isPending = isAudited && audit && [PREPARE, WAITAUDIT, REJECT].some(state => state === audit.state)
  const pending = isPending ? audit.contentObj : undefined
  const live = new Map(workProcessList.map(node => [node.id, node]))
  const nodes: ShownNode[] =
    pending?.workProcesses?.map(node => {
      const now = live.get(node.id ?? 0)
      // It may have been finished since it was changed.
      return { ...now, ...EMPTIED, ...node, ...(now && { state: now.state }) }
    }) ?? workProcessList
  return {
    nodes: nodes.map(withPrice),
    attachments: pending?.workProcessAttachmentList ?? workProcessAttachmentList,
    /** New prices that the user may not see: only live ones can be asked for, so his list would lack them. */
    hasSecrets: Boolean(pending?.workProcesses?.some(({ price }) => price === undefined)),
  }
}

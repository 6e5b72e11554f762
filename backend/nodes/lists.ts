import {
  PERSON_TYPE,
  type WorkProcessNode,
  type WorkProcessNodeBody,
} from '@/areas/nodes/record/workProcessNode'
import type { Collection } from '../collection'
import { units } from '../dictionaries'
import { roles } from '../organisation/roles'
import { staff, staffName } from '../organisation/staff'
import type { Session } from '../session'

/** A list of nodes as it was sent. */
export const fromBody = (list: readonly WorkProcessNodeBody[]): WorkProcessNode[] =>
  list.map(({ leaderIds, materialUnitId, ...node }) => ({
    ...node,
    materialUnitId: materialUnitId || undefined,
    leaders: leaderIds.map(leaderId => ({ leaderId })),
  }))

/**
 * Keeps a list in the order in which it came. Whoever brings the id of one of the owner's nodes stays that node; the
 * others become new ones, and find the node that they are measured by again by its name.
 */
export function keepNodes<Node extends WorkProcessNode & { id: number }>(
  nodes: Collection<Node>,
  owner: Partial<Node>,
  list: readonly WorkProcessNode[],
) {
  const own = new Set(nodes.where(owner).map(({ id }) => id))
  const ids = new Map<string, number>()
  for (const { id = 0, ...node } of list) {
    const measuredBy = node.excessWorkProcessId ?? 0
    const excessWorkProcessId = own.has(measuredBy) ? measuredBy : ids.get(node.excessWorkProcessName ?? '')
    const fields = { ...node, ...owner, excessWorkProcessId } as unknown as Node
    const kept = own.has(id) ? nodes.update(id, fields) : nodes.insert(fields)
    if (!ids.has(node.workProcessName)) ids.set(node.workProcessName, kept.id)
  }
}

export const inOrder = <Node extends WorkProcessNode>(nodes: readonly Node[]) =>
  nodes.toSorted((a, b) => Number(a.showOrder) - Number(b.showOrder))

/** With names, and without the wages that are hidden from the user; he can still ask for them one by one. */
export const shownNodes = <Node extends WorkProcessNode>(
  nodes: readonly Node[],
  { permissions }: Session,
): Node[] =>
  nodes.map(node => ({
    ...node,
    price: node.isHidePrice && !permissions.includes('workProcessAllowLook') ? undefined : node.price,
    leaders: node.leaders?.map(({ leaderId }) => ({ leaderId, leaderName: staffName(leaderId) })),
    auditors: node.auditors?.map(({ type, leaderId }) => ({
      type,
      leaderId,
      leaderName: (type === PERSON_TYPE.ROLE ? roles : staff).find(leaderId)?.name,
    })),
    materialUnitName: units.find(node.materialUnitId)?.name,
  }))

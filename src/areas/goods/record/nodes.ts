import type { GoodsNode } from './goodsRecord'

/** Of the loaded nodes, those whose wage is hidden from the user. */
export const hiddenPriceIds = (nodes: readonly GoodsNode[]) =>
  nodes.flatMap(({ id, price }) => (id !== undefined && price == null ? id : []))

interface Auditor {
  type: number
  leaderId?: number
}

/** The nodes as they are sent: in their order, and with people as ids. */
export function nodesBody(
  nodes: readonly GoodsNode[],
  goodsId: number | undefined,
  prices: ReadonlyMap<number, number>,
): GoodsNode[] {
  return nodes.map(({ leaders = [], ...node }, showOrder) => ({
    ...node,
    // A copy finds the node that it measures by again by its name.
    ...(goodsId ? { goodsId } : { excessWorkProcessId: undefined }),
    showOrder,
    price: node.price ?? prices.get(node.id ?? 0),
    leaderIds: leaders.map(({ leaderId }) => leaderId),
    auditors: (node.auditors as Auditor[] | undefined)?.map(auditor =>
      auditor.type === 3 ? auditor : { type: auditor.type, leaderId: auditor.leaderId },
    ),
  }))
}

/*
 * Replaces the nodes of a style: those whose id is absent from the new list go, then keepNodes
 * stores the list.
 */
import type { WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import { styleNodes } from '../goods/nodes'
import { keepNodes } from './lists'

export function replaceStyleNodes(goodsId: number, nodes: readonly WorkProcessNode[]) {
  for (const { id } of styleNodes.where({ goodsId }))
    if (!nodes.some(node => node.id === id)) styleNodes.delete(id)
  keepNodes(styleNodes, { goodsId }, nodes)
}

import { loadHiddenPrices, readNodes, type NodeForm } from '../record/nodeForm'
import type { NodeTemplate, WorkProcessNode } from '../record/workProcessNode'

/** The nodes of a template under the names that they have everywhere else. */
export const nodesOf = ({ workProcessVOList = [] }: NodeTemplate): WorkProcessNode[] =>
  workProcessVOList.map(({ name, ...node }) => ({ ...node, workProcessName: name }))

/** The nodes of a template as new ones, also with the prices that the user may not see. */
export async function newNodesOf(template: NodeTemplate): Promise<NodeForm[]> {
  const nodes = readNodes(nodesOf(template))
  await loadHiddenPrices(nodes, 'template')
  return nodes.map(node => ({
    ...node,
    id: undefined,
    // Told by name, since a node of that name may stand in the list already.
    appointed: node.appointed && { name: node.appointed.name },
    notifier: node.notifier.map(({ type, leaderId, leaderName }) => ({ type, leaderId, leaderName })),
  }))
}

export interface TreeElement {
  id: number
  name: string
  childrens?: TreeElement[]
}

/** The rows in view, from top to bottom; what lies below a closed node is hidden. */
export function rowsInView<Node extends TreeElement>(
  nodes: readonly Node[],
  closed: ReadonlySet<number>,
  level = 0,
): { node: Node; level: number }[] {
  return nodes.flatMap(node => [
    { node, level },
    ...(closed.has(node.id) ? [] : rowsInView((node.childrens ?? []) as Node[], closed, level + 1)),
  ])
}

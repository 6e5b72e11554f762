import { groupBy } from '@/common/lists'

export type TreeNode<Element> = Element & {
  /** Level, 1 at the top. */
  deepLength: number
  /** Absent on a leaf. */
  childrens?: TreeNode<Element>[]
}

/** A flat list of departments or categories as a tree; without a parent id the top level is the smallest there is. */
export function buildTree<Element extends { id: number; pid: number }>(
  elements: readonly Element[],
  rootPid = Math.min(...elements.map(element => element.pid)),
) {
  const byParent = groupBy(elements, ({ pid }) => pid)

  function level(pid: number, deepLength: number): TreeNode<Element>[] {
    const nodes = byParent.get(pid) ?? []
    // Taken once, so that an element that is its own ancestor does not nest for ever.
    byParent.delete(pid)
    return nodes.map(element => {
      const childrens = level(element.id, deepLength + 1)
      return { ...element, deepLength, ...(childrens.length > 0 && { childrens }) }
    })
  }

  return level(rootPid, 1)
}

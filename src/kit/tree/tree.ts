import { groupBy } from '@/common/lists'

export type TreeNode<Element> = Element & {
  /** Level, 1 at the top. */
  deepLength: number
  /** Absent on a leaf. */
  childrens?: TreeNode<Element>[]
}

/**
 * A flat list of departments or categories as a tree. Without a parent id, all whose parents are not in the list stand
 * at the top, such as what a search has found.
 */
export function buildTree<Element extends { id: number; pid: number }>(
  elements: readonly Element[],
  rootPid?: number,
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

  if (rootPid !== undefined) return level(rootPid, 1)
  const ids = new Set(elements.map(({ id }) => id))
  const tops = [...byParent.keys()].filter(pid => !ids.has(pid))
  return tops.flatMap(pid => level(pid, 1))
}

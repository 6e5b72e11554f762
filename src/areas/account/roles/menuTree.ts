import type { RoleMenu } from './roles.api'

/** The rights to see colours, sizes and units: hardly a screen works without them. */
const ALWAYS_ON_MENU_IDS = [81803, 81807, 81811]

/** Their children are more or fewer records to work with, of which a role has one choice. */
const SCOPE_PARENT_MENU_IDS = [
  90200, 70501, 81401, 50603, 120105, 120301, 120305, 120309, 50661, 10102, 10118, 120119, 50101, 50051,
]

const EVERYTHING = '全部'

export interface MenuTreeNode {
  info: RoleMenu
  parent?: MenuTreeNode
  list: MenuTreeNode[]
}

type Ids = ReadonlySet<number>

export function buildMenuTree(menus: readonly RoleMenu[]): MenuTreeNode[] {
  const nodes = new Map(menus.map(info => [info.id, { info, list: [] } as MenuTreeNode]))
  for (const node of nodes.values()) {
    node.parent = nodes.get(node.info.parentId)
    node.parent?.list.push(node)
  }
  return [...nodes.values()].filter(({ info }) => info.parentId === 0)
}

/** The nodes with all below them, each before its children. */
export function withDescendants(nodes: readonly MenuTreeNode[]): MenuTreeNode[] {
  return nodes.flatMap(node => [node, ...withDescendants(node.list)])
}

export function withAncestors(node: MenuTreeNode | undefined): MenuTreeNode[] {
  return node ? [node, ...withAncestors(node.parent)] : []
}

const isScope = (node: MenuTreeNode | undefined) => SCOPE_PARENT_MENU_IDS.includes(node?.info.id ?? 0)

/** Grants a menu with all below it; what it stands under comes along. */
export function tick(node: MenuTreeNode, ticked: Ids): Ids {
  const now = new Set(ticked)

  function grant({ info, list }: MenuTreeNode) {
    now.add(info.id)
    for (const child of list) {
      if (isScope(child.parent) && child.info.label !== EVERYTHING) revoke(child)
      else grant(child)
    }
  }
  function revoke(node: MenuTreeNode) {
    for (const { info } of withDescendants([node])) now.delete(info.id)
  }

  grant(node)
  for (const step of withAncestors(node)) {
    now.add(step.info.id)
    if (isScope(step.parent)) step.parent?.list.filter(other => other !== step).forEach(revoke)
  }
  return now
}

/** Takes back a menu with all below it. */
export function untick(node: MenuTreeNode, ticked: Ids): Ids {
  const gone = new Set(withDescendants([node]).map(({ info }) => info.id))
  return new Set([...ticked].filter(id => !gone.has(id)))
}

/** What every role keeps once it has it. */
export function lockedMenus(tree: readonly MenuTreeNode[]): Ids {
  const alwaysOn = withDescendants(tree).filter(({ info }) => ALWAYS_ON_MENU_IDS.includes(info.id))
  return new Set(alwaysOn.flatMap(withAncestors).map(({ info }) => info.id))
}

/** Menus of which a part is granted. */
export function partlyTicked(tree: readonly MenuTreeNode[], ticked: Ids): Ids {
  const isTicked = ({ info }: MenuTreeNode) => ticked.has(info.id)
  const partly = withDescendants(tree).filter(
    ({ list }) => list.some(isTicked) && !withDescendants(list).every(isTicked),
  )
  return new Set(partly.map(({ info }) => info.id))
}

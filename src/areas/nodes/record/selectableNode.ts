import type { OrderNode } from './workProcessNode'

/** What a node needs to be chosen; without the right, a tap says why not. */
export type SelectableNode = Pick<OrderNode, 'id' | 'workProcessName' | 'hasWorkProcessEditPermission'> &
  Partial<OrderNode>

import { computed, ref } from 'vue'
import { hasRight } from '@/store/authority'
import type { FactoryKind } from './factoryKinds'
import { isOpen, newOrder } from './factoryOrder'

/** The head of an order, and whether this user can change it. */
export function useOrderHead(kind: FactoryKind) {
  const order = ref(newOrder(kind.delivery))
  const mayAudit = hasRight('materialIssueOrderAudit')
  const mayChange = (state: number) => isOpen(state, mayAudit)
  return { kind, order, mayAudit, mayChange, readonly: computed(() => !mayChange(order.value.state)) }
}

export type OrderHead = ReturnType<typeof useOrderHead>

import { onActivated, onDeactivated, onScopeDispose } from 'vue'

/** Keeps the item in the set as long as the component is shown; one that is kept alive comes back to it. */
export function useWhileShown<Item>(set: Set<Item>, item: Item) {
  const add = () => void set.add(item)
  const remove = () => void set.delete(item)
  add()
  onActivated(add)
  onDeactivated(remove)
  onScopeDispose(remove)
}

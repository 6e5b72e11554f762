import { onBeforeUnmount } from 'vue'
import { router } from '@/navigation/router'
import { isOpened, position } from '@/navigation/visits'
import type { SectionTitle } from './sections'

/** By order and entry of the browser's history. */
const left = new Map<string, SectionTitle>()

/** Where an order was left: whoever reports one node after the other comes back to the nodes each time. */
export function useLeftSection(ordersSn: string, shown: () => SectionTitle | undefined) {
  const entry = `${ordersSn}/${position()}`
  onBeforeUnmount(() => {
    const title = shown()
    if (title) left.set(entry, title)
  })
  return isOpened(router.currentRoute.value) ? undefined : left.get(entry)
}

import { onActivated, ref, shallowRef } from 'vue'

/**
 * A screen that stays alive begins anew whenever somebody opens it, and is found as it was by whoever comes back:
 * `<ReportForm v-if="opened" :key="count" v-bind="opened" />`.
 */
export function useOpened<Visit extends { ordersSn?: string }>(visit: () => Visit) {
  const opened = shallowRef<Visit & { ordersSn: string }>()
  const count = ref(0)
  onActivated(() => {
    const { ordersSn } = visit()
    if (!ordersSn) return
    opened.value = { ...visit(), ordersSn }
    count.value++
  })
  return { opened, count }
}

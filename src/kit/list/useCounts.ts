import { shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'

/** The numbers on the tabs of a list, or its sums: it does without new ones when they fail to come. */
export function useCounts<Call extends unknown[], Counts extends object>(
  ask: (...call: Call) => Promise<{ data: Counts }>,
) {
  const counts = shallowRef<Partial<Counts>>({})
  const renew = latestOnly(ask, ({ data }) => (counts.value = data))
  return { counts, count: (...call: Call) => void renew(...call).catch(() => {}) }
}

import { ref, shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'

/** The numbers on the tabs of a list, or its sums: nothing until they are known, and the old ones when none come. */
export function useCounts<Call extends unknown[], Counts extends object>(
  ask: (...call: Call) => Promise<{ data: Counts }>,
) {
  const counts = shallowRef<Partial<Counts>>({})
  /** Those in sight may be of a former search: `:class="{ 'is-stale': counting }"`. */
  const counting = ref(false)
  const renew = latestOnly(
    (...call: Call): Promise<Partial<Counts> | undefined> =>
      ask(...call).then(
        ({ data }) => data,
        () => undefined,
      ),
    now => {
      if (!now) return
      counts.value = now
      counting.value = false
    },
  )
  function count(...call: Call) {
    counting.value = true
    void renew(...call)
  }
  return { counts, counting, count }
}

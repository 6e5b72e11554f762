import { computed, onActivated, shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'
import { loadOutward, type LoadedOutward } from '../loadOutward'

/** An outward order on a screen that stays alive: loaded anew whenever it is shown, and never that of before. */
export function useOutward(ordersSn: () => string) {
  const loaded = shallowRef<LoadedOutward>()
  const outward = computed(() => (loaded.value?.order.ordersSn === ordersSn() ? loaded.value : undefined))
  const load = latestOnly(
    () => loadOutward(ordersSn()),
    found => (loaded.value = found),
  )
  // The first time the page loads it.
  onActivated(() => outward.value && load())
  return { outward, load }
}

import { computed, onActivated, onDeactivated, shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'
import { renew } from '@/kit/page/useLoad'
import { withLists, type OutwardDetail } from '../outward'
import { getOutward } from '../outward.api'
import type { OutwardRecover } from '../recovery'
import { queryOrderRecoveries } from '../recovery.api'

/** An outward order on a screen that stays alive: loaded anew whenever it is shown, and never that of before. */
export function useOutward(ordersSn: () => string) {
  const loaded = shallowRef<{ detail: OutwardDetail; records: OutwardRecover[] }>()
  const shown = computed(() =>
    loaded.value?.detail.order.ordersSn === ordersSn() ? loaded.value : undefined,
  )
  const load = latestOnly(
    () => {
      const query = { ordersSn: ordersSn() }
      return Promise.all([getOutward({ query }), queryOrderRecoveries({ query })])
    },
    ([{ data: detail }, { data: records }]) => (loaded.value = { detail: withLists(detail), records }),
  )
  /** Whoever comes back to the same order, also to one that failed to load. Any other is loaded by the page. */
  let left: string | undefined
  onDeactivated(() => (left = ordersSn()))
  onActivated(() => left === ordersSn() && renew(load))
  return {
    outward: computed(() => shown.value?.detail),
    records: computed(() => shown.value?.records ?? []),
    load,
  }
}

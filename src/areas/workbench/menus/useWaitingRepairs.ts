import { onActivated, ref } from 'vue'
import { DONE } from '@/api/reply'
import { latestOnly } from '@/common/requests/latestOnly'
import { getWorkProcessWaitRepairCount } from '@/areas/quality'

/** The number of work processes waiting for repair, asked for each time the screen is shown. */
export function useWaitingRepairs() {
  const workProcessWaitRepairCount = ref(0)
  onActivated(
    latestOnly(
      () => getWorkProcessWaitRepairCount({ hideLoading: true }),
      ({ status, data }) => {
        if (status === DONE) workProcessWaitRepairCount.value = data.repairWorkProcessWaitRepairNumber
      },
    ),
  )
  return workProcessWaitRepairCount
}

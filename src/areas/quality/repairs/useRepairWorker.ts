import { useOpening } from '@/kit/overlay/useOpening'
import { useOnce } from '@/kit/useOnce'
import type { ChosenStaff } from '@/areas/account'
import type { RepairProcess } from './repair'
import { editRepairWorker } from './repairs.api'

/** Somebody else becomes responsible for a process. */
export function useRepairWorker(
  ordersSn: () => string,
  changed: (process: RepairProcess, staff: ChosenStaff) => void,
) {
  const choosing = useOpening<RepairProcess>()
  const { once } = useOnce()

  function choose([staff]: ChosenStaff[]) {
    const process = choosing.given
    choosing.close()
    if (!staff || staff.id === process.repairUserId) return
    return once(async () => {
      await editRepairWorker({ body: { ordersSn: ordersSn(), repairUserId: staff.id, id: process.id } })
      changed(process, staff)
    })
  }
  return { choosing, choose }
}

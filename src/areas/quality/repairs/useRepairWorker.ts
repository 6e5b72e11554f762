/*
 * Hands a process over to another worker: the overlay holds the process, choose stores the new
 * worker for it, and changed then updates the page.
 */
import type { ChosenStaff } from '@/areas/account'
import { useOpening } from '@/kit/overlay/useOpening'
import { renew } from '@/kit/page/useLoad'
import { useOnce } from '@/kit/useOnce'
import type { RepairProcess } from './repair'
import { editRepairWorker } from './repairs.api'

/** Somebody else becomes responsible for a process. `load` shows it anew, unless the page knows what has `changed`. */
export function useRepairWorker(
  ordersSn: () => string,
  load: () => Promise<unknown>,
  changed: (process: RepairProcess, staff: ChosenStaff) => unknown = () => renew(load),
) {
  const choosing = useOpening<RepairProcess>()
  const { once } = useOnce({ load })

  function choose([staff]: ChosenStaff[]) {
    // Kept before the overlay closes, because the request still needs it.
    const process = choosing.given
    choosing.close()
    // An empty selection, or the worker who already has the process, sends nothing.
    if (!staff || staff.id === process.repairUserId) return
    return once(async () => {
      await editRepairWorker({ body: { ordersSn: ordersSn(), repairUserId: staff.id, id: process.id } })
      await changed(process, staff)
    })
  }
  return { choosing, choose }
}

import { useAction } from '@/kit/useAction'
import { navigate } from '@/navigation/router'
import { leaveFor } from '@/navigation/unsaved'
import type { OutwardRecover } from '../recovery'

/** Of inspections: what comes back from factories. */
const OUTWARD = 7

/** Looks at what a factory has done: `orderType` is of `INSPECTED`. */
export const inspectOutward = (orderType: number, { ordersSn, id }: { ordersSn: string; id: number }) =>
  leaveFor(() =>
    navigate('addFinishedInspection', {
      query: { orderType, inspectionType: OUTWARD, businessSn: ordersSn, businessId: id },
    }),
  )

/** The way to what is mended of a recovery. */
export function useRepairsLink() {
  const { act } = useAction()
  return ({ id: recoverId, recoverRepairState: tab }: OutwardRecover) =>
    act(
      () => tab && leaveFor(() => navigate('OutsourceRepair', { query: { recoverId, tab } })),
      'outwardRepairGet',
    )
}

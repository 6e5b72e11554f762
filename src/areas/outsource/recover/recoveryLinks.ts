import { useAction } from '@/kit/useAction'
import { navigate } from '@/navigation/router'
import type { OutwardRecover } from '../recovery'

/** Of inspections: what comes back from factories. */
const OUTWARD = 7

/** Looks at what a factory has done: `orderType` is of `INSPECTED`. */
export const inspectOutward = (orderType: number, { ordersSn, id }: { ordersSn: string; id: number }) =>
  navigate('addFinishedInspection', {
    query: { orderType, inspectionType: OUTWARD, businessSn: ordersSn, businessId: id },
  })

/** The ways to what was found of a recovery, and to what is mended of it. */
export function useRecoveryLinks() {
  const { act } = useAction()
  return {
    openInspection: ({ inspectionOrdersSnsStr: ordersSn }: OutwardRecover) =>
      act(() => ordersSn && navigate('finishedInspectionDetail', { query: { ordersSn } }), 'inspectionGet'),
    openRepairs: ({ id: recoverId, recoverRepairState: tab }: OutwardRecover) =>
      act(() => tab && navigate('OutsourceRepair', { query: { recoverId, tab } }), 'outwardRepairGet'),
  }
}

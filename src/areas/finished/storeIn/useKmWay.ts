import { computed } from 'vue'
import { useRemembered } from '@/kit/useRemembered'
import { useUserStore } from '@/store/user'

/** Into a warehouse of the third linked system goods come with a receipt, or by appointment. */
export const KM_WAY = { RECEIPT: 0, APPOINTMENT: 1 } as const

/** The way that was chosen last, and whether an appointment is passed at once; this phone keeps both. */
export function useKmWay(wayKey: string, passKey: string) {
  const user = useUserStore()
  const remembered = useRemembered<number>(wayKey, KM_WAY.RECEIPT)
  const isPassed = useRemembered<boolean>(passKey, false)
  const way = computed({
    // Appointments are for companies that may make some.
    get: () => (user.isAllowKmPreIn ? remembered.value : KM_WAY.RECEIPT),
    set: chosen => (remembered.value = chosen),
  })
  return {
    way,
    isPassed,
    body: () => ({
      kmStoreInType: way.value,
      ...(way.value === KM_WAY.APPOINTMENT && { kmPreStoreInOrderPass: isPassed.value }),
    }),
  }
}

export type KmWay = ReturnType<typeof useKmWay>

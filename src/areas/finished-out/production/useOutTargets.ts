/*
 * Keeps the user's choices of how goods leave, remembered under their own keys, and turns them
 * into the flags of a request. The storehouse getter decides the kind, and body() reads kind and
 * choices at the moment of the call, so a body built earlier does not follow later changes.
 * Choices that do not apply to the kind stay remembered but are not sent.
 */
import { computed } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { useRemembered } from '@/kit/useRemembered'
import { useUserStore } from '@/store/user'
import type { StoreOutTargets } from './storeOuts.api'

const { INVENTORY, JUSHUITAN, KUAIMAI } = STOREHOUSE_TYPE

/** How goods leave: to the client, or on to a warehouse of a linked system. */
export function useOutTargets(storehouse: () => Storehouse | undefined) {
  const user = useUserStore()
  const isDirectOut = useRemembered<number>('outboundOrderIsDirectOut', 0)
  const isDirectStoreInToIs = useRemembered<number>('OUTBOUNDORDER_DIRECTSTOREINTOIS', 0)
  const isStoreInJst = useRemembered<number>('OUTBOUNDORDER_ISSTOREINJST', 0)
  const kmWay = useRemembered<number>('OUTBOUNDORDER_KMSTOREINTYPE', 0)
  const kmPreStoreInOrderPass = useRemembered<boolean>('OUTBOUNDORDER_KMPRESTOREINORDERPASS', false)
  // Without isAllowKmPreIn this reads 0 whatever is remembered: a stored 1 goes out as 0, and
  // kmPreStoreInOrderPass is left out.
  const kmStoreInType = computed({
    get: () => (user.isAllowKmPreIn ? kmWay.value : 0),
    set: way => {
      // Going back to 0 needs no right; any other way is ignored without it.
      if (user.isAllowKmPreIn || !way) kmWay.value = way
    },
  })
  // Undefined without a warehouse or with id 0; body() then ends in the branch that sends the
  // user's own isDirectOut.
  const kind = computed(() => (storehouse()?.id ? storehouse()?.type : undefined))

  function body(): StoreOutTargets {
    // Spread first in each branch, so that a flag the branch sets wins over its zero here.
    const none = { isConvertOrderToIs: 0, isDirectStoreInToIs: 0, isStoreOutJst: 0, isStoreInJst: 0 } as const
    if (kind.value === INVENTORY)
      return {
        ...none,
        isDirectOut: 1,
        isConvertOrderToIs: 1,
        isDirectStoreInToIs: isDirectStoreInToIs.value,
      }
    if (kind.value === JUSHUITAN)
      return { ...none, isDirectOut: 1, isStoreOutJst: 1, isStoreInJst: isStoreInJst.value }
    if (kind.value !== KUAIMAI) return { ...none, isDirectOut: isDirectOut.value }
    return {
      ...none,
      isDirectOut: 1,
      isStoreOutKm: 1,
      kmStoreInType: kmStoreInType.value,
      ...(kmStoreInType.value === 1 && { kmPreStoreInOrderPass: kmPreStoreInOrderPass.value }),
    }
  }

  return { kind, isDirectOut, isDirectStoreInToIs, isStoreInJst, kmStoreInType, kmPreStoreInOrderPass, body }
}

export type OutTargets = ReturnType<typeof useOutTargets>

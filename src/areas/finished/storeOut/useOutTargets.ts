import { computed } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { useRemembered } from '@/kit/useRemembered'
import { useKmWay } from '../storeIn/useKmWay'
import type { StoreOutTargets } from './storeOuts.api'

const { INVENTORY, JUSHUITAN, KUAIMAI } = STOREHOUSE_TYPE

/** How goods leave: to the client, or on to a warehouse of a linked system. */
export function useOutTargets(storehouse: () => Storehouse | undefined) {
  const isDirectOut = useRemembered<number>('outboundOrderIsDirectOut', 0)
  const isDirectStoreInToIs = useRemembered<number>('OUTBOUNDORDER_DIRECTSTOREINTOIS', 0)
  const isStoreInJst = useRemembered<number>('OUTBOUNDORDER_ISSTOREINJST', 0)
  const km = useKmWay('OUTBOUNDORDER_KMSTOREINTYPE', 'OUTBOUNDORDER_KMPRESTOREINORDERPASS')
  const kind = computed(() => (storehouse()?.id ? storehouse()?.type : undefined))
  const isOutside = computed(() => [INVENTORY, JUSHUITAN, KUAIMAI].some(type => type === kind.value))

  function body(): StoreOutTargets {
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
    if (kind.value === KUAIMAI) return { ...none, isDirectOut: 1, isStoreOutKm: 1, ...km.body() }
    return { ...none, isDirectOut: isDirectOut.value }
  }

  return { kind, km, isOutside, isDirectOut, isDirectStoreInToIs, isStoreInJst, body }
}

export type OutTargets = ReturnType<typeof useOutTargets>

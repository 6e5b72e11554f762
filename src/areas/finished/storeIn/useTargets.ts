import { computed, ref } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { useRemembered } from '@/kit/useRemembered'
import { useUserStore } from '@/store/user'
import type { StoreInTargets } from './storeIns.api'
import { useKmWay } from './useKmWay'

const { INVENTORY, JUSHUITAN, KUAIMAI } = STOREHOUSE_TYPE

/** Where the goods go on to; not remembered: nobody sends out by habit. */
const NOWHERE = { isProduceStoreOut: 0, isDirectStoreOut: 0, isStoreInJst: 0 }
export type NextTargets = typeof NOWHERE

/** What follows a store-in: its review, and where the goods go on to. */
export function useTargets(storehouse: () => Storehouse | undefined, chosen?: NextTargets) {
  const user = useUserStore()
  const isDirectStoreIn = useRemembered<number>('INBOUNDORDER_ISDIRECTSTOREIN', 0)
  const isDirectStoreInToIs = useRemembered<number>('INBOUNDORDER_DIRECTSTOREINTOIS', 0)
  const km = useKmWay('INBOUNDORDER_KM_STOREIN_TYPE', 'INBOUNDORDER_KMPRESTOREINORDERPASS')
  const next = ref({ ...NOWHERE, ...chosen })

  const kind = computed(() => storehouse()?.type)
  const isOutside = computed(() => [INVENTORY, JUSHUITAN, KUAIMAI].some(type => type === kind.value))
  const mayReview = computed(() => user.switches.recheckStoreIn)
  const isDirect = computed(() => !mayReview.value || isOutside.value || isDirectStoreIn.value === 1)

  /** What is hidden is off. */
  function flags(): StoreInTargets {
    const { isProduceStoreOut, isDirectStoreOut, isStoreInJst } = next.value
    if (kind.value === INVENTORY) return { isDirectStoreInToIs: isDirectStoreInToIs.value }
    if (kind.value === JUSHUITAN) return { isStoreOutJst: 1, isDirectStoreOut: 1, isStoreInJst }
    if (kind.value === KUAIMAI) return { isStoreOutKM: 1, isDirectStoreOut: 1, ...km.body() }
    const leaves = isDirect.value ? isProduceStoreOut : 0
    return { isProduceStoreOut: leaves, isDirectStoreOut: leaves && isDirectStoreOut }
  }

  return {
    kind,
    km,
    isOutside,
    mayReview,
    isDirect,
    isDirectStoreIn,
    isDirectStoreInToIs,
    next,
    body: () => ({ isDirectStoreIn: isDirect.value ? 1 : 0, ...flags() }),
  }
}

export type Targets = ReturnType<typeof useTargets>

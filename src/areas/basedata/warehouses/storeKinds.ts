import { syncJushuitanWarehouse, syncKuaimaiWarehouse } from '@/api/company.api'
import type { Storehouse, StorehouseFilter } from '@/api/defaults.api'
import { useUserStore } from '@/store/user'
import { syncStorehousesFromIs } from './storehouses.api'

export const STOREHOUSE_TYPE = { OWN: 1, INVENTORY: 2, JUSHUITAN: 3, KUAIMAI: 4 } as const

const { OWN, INVENTORY, JUSHUITAN, KUAIMAI } = STOREHOUSE_TYPE
const FACTORY = '虚拟加工厂仓库'
const OUTSIDE: Record<number, string> = {
  [INVENTORY]: '进销存仓库',
  [JUSHUITAN]: '聚水潭仓库',
  [KUAIMAI]: '快麦仓库',
}

/**
 * What a picker offers; without a word, everything in one list.
 * - `own`: kept in this system
 * - `company`, `factory`: of these the company's, or those of its processing factories
 * - `byKind`: everything, by tabs
 * - `outside`: kept in the linked systems, by tabs
 */
export type StoreOffer = 'own' | 'company' | 'factory' | 'byKind' | 'outside'

const LIMITS: Partial<Record<StoreOffer, StorehouseFilter>> = {
  own: { type: OWN },
  company: { type: OWN, isVirtualStorehouse: 0 },
  factory: { type: OWN, isVirtualStorehouse: 1 },
}

interface StoreTab {
  value: number
  title: string
  filter: StorehouseFilter
}

/** `linked` holds the types of the linked systems. A single tab is none. */
export function storeTabs(
  offer: StoreOffer | undefined,
  linked: readonly number[],
): [StoreTab, ...StoreTab[]] {
  const everything = { value: 0, title: '全部' }
  if (offer !== 'byKind' && offer !== 'outside')
    return [{ ...everything, filter: offer ? (LIMITS[offer] ?? {}) : {} }]

  const outside = [...linked].sort()
  const types = offer === 'byKind' ? [OWN, ...outside] : outside
  const own: StoreTab[] = [
    { value: OWN, title: '生产仓库', filter: { type: OWN } },
    { value: -1, title: FACTORY, filter: { isVirtualStorehouse: 1 } },
  ]
  return [
    { ...everything, filter: { types } },
    ...(offer === 'byKind' ? own : []),
    ...outside.map(type => ({ value: type, title: OUTSIDE[type] ?? '', filter: { type } })),
  ]
}

/** The outside systems that the company is linked to, with the call that takes their warehouses over. */
export function linkedSystems() {
  const { isAuthByJST, isAuthByKM } = useUserStore()
  return [
    { type: INVENTORY, sync: syncStorehousesFromIs },
    ...(isAuthByKM ? [{ type: KUAIMAI, sync: syncKuaimaiWarehouse }] : []),
    ...(isAuthByJST ? [{ type: JUSHUITAN, sync: syncJushuitanWarehouse }] : []),
  ].map(system => ({ ...system, name: OUTSIDE[system.type] ?? '' }))
}

export function storeTags({ state, type = OWN, isVirtualStorehouse }: Storehouse) {
  const tags = [state === 0 ? '已停用' : '', OUTSIDE[type], isVirtualStorehouse ? FACTORY : '']
  return tags.filter(Boolean)
}

/** Rows of the client's own, for lists that can show the stock of every warehouse or of the stall. */
export const ALL_STOREHOUSES: Storehouse = { id: 0, name: '全部', state: 1 }
export const STALL_STOREHOUSE: Storehouse = { id: -1, name: '档口仓库', state: 1 }

import type { Storehouse } from '@/api/defaults.api'
import { endpoint } from '@/api/endpoint'

export const getStorehouse = endpoint<Storehouse, { id: number }>('basic/storehouse/get')
export const insertStorehouse = endpoint<null, Omit<Storehouse, 'id'>>('basic/storehouse/insert')
export const updateStorehouse = endpoint<null, Storehouse>('basic/storehouse/update')
export const deleteStorehouse = endpoint<null, { id: number }>('basic/storehouse/delete')
/** Takes over the warehouses of the linked inventory system. */
export const syncStorehousesFromIs = endpoint<null>('basic/storehouse/syncFromIs')

import type { Storehouse } from '@/api/defaults.api'
import { command, endpoint } from '@/api/endpoint'

export const getStorehouse = endpoint<Storehouse, { id: number }>('basic/storehouse/get')
export const insertStorehouse = command<Omit<Storehouse, 'id'>>('basic/storehouse/insert')
export const updateStorehouse = command<Storehouse>('basic/storehouse/update')
export const deleteStorehouse = command<{ id: number }>('basic/storehouse/delete')
/** Takes over the warehouses of the linked inventory system, each time that these are listed. */
export const syncStorehousesFromIs = command('basic/storehouse/syncFromIs', { changes: false })

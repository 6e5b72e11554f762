/*
 * Declares the call whose reply carries the number in `repairWorkProcessWaitRepairNumber`.
 */
import { endpoint } from '@/api/endpoint'

export const getWorkProcessWaitRepairCount = endpoint<{ repairWorkProcessWaitRepairNumber: number }>(
  'order/repair/getWorkProcessWaitRepairCount',
)

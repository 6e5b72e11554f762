import { command, endpoint } from '@/api/endpoint'

/** Repairs that are open, counted by their documents. */
export const getOrderDefaultTabCount = endpoint<{ sumRepairOrder: number }>(
  'order/repair/getOrderDefaultTabCount',
  { always: { hideLoading: true } },
)
/** Or by the processes at which something waits. */
export const getWorkProcessWaitRepairCount = endpoint<{ repairWorkProcessWaitRepairNumber: number }>(
  'order/repair/getWorkProcessWaitRepairCount',
)

/** What waits for repair on a ticket is mended at this process. */
export const finishTicketRepair = command<void, { ticketSn: string; workProcessId: number }>(
  'order/repair/finishDtWorkProcessWithTicketSn',
)

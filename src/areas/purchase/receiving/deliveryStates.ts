import type { StateOption } from '@/common/states/documentStates'

/** Sent by the supplier, and received by us. */
export const SENT = 2
export const TAKEN = 4

export const DELIVERY_STATES: readonly StateOption[] = [
  { val: SENT, text: '待收货', color: 'lightRed' },
  { val: TAKEN, text: '已收货', color: 'green' },
]

import { DELIVERY_STATE, PURCHASE_STATE } from '../states'

interface Posted {
  state: number
  orderDeliveryState?: number
}

/** What was sent or stored in goes with the purchase. */
export function revokeQuestion({ state, orderDeliveryState = 0 }: Posted) {
  const hasArrived = state === PURCHASE_STATE.PART || state === PURCHASE_STATE.DONE
  return hasArrived || orderDeliveryState > DELIVERY_STATE.NOTHING
    ? '存在关联的发货或分批入库记录，继续撤销会将分批入库记录同步撒销'
    : '确认撤销采购单？'
}

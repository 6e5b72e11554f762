import { defineAsyncComponent } from 'vue'

export * from './storeIn/storeInRevoking.api'
export { mayRevokeStoreIn } from './storeIn/mayRevokeStoreIn'
export { byGoods, COLOR_AND_SIZE, WITH_BARCODE, type GoodsLineFacts } from './lines/goodsLine'
export {
  enteredLine,
  pickedGoods,
  pickedLines,
  withGoods,
  withOneMore,
  type EnteredLine,
} from './lines/enteredGoods'
export { listGoodsStored } from './records/records.api'
export { noFinishedFilter } from './records/finishedFilter'
export { PAYMENT_CHOICES, PAYMENT_STATE, paymentStates } from './records/recordKinds'
export { ShipmentReturnPicker } from './returns/returnPicker'
export type { ReturnRow } from './returns/shipmentReturns.api'
export { StoreInPicker } from './storeIn/storeInPicker'
export type { StoreInRow } from './storeIn/storeIns.api'
export { madeBy } from './storeIn/storeInSn'
export { useKmWay } from './storeIn/useKmWay'

/** What becomes of goods in a warehouse of a linked system: `kind` of the warehouse; `km` of `useKmWay`. */
export const OutsideField = defineAsyncComponent(() => import('./storeIn/OutsideField.vue'))
export const KmWayFields = defineAsyncComponent(() => import('./storeIn/KmWayFields.vue'))

/** Scans or chooses styles for a document, whose list stands in the slot. */
export const GoodsEntry = defineAsyncComponent(() => import('./lines/GoodsEntry.vue'))

/** Lists of the hub, and a filter of their own. */
export const FinishedRecordList = defineAsyncComponent(() => import('./records/FinishedRecordList.vue'))
export const FinishedFilterPanel = defineAsyncComponent(() => import('./records/FinishedFilterPanel.vue'))
export const FinishChecked = defineAsyncComponent(() => import('./check/FinishChecked.vue'))
export const FinishTransfer = defineAsyncComponent(() => import('./transfer/FinishTransfer.vue'))

import { defineAsyncComponent } from 'vue'

export { ALLOCATION_RULES, type AllocationRule } from './columns/allocationRules'
export { fabricColumns, hasFigure, shownColumns } from './columns/fabricColumns'
export { useFabricDetail } from './columns/fabricDetail'
export * from './columns/storeInColumns'
export * from './columns/storeOutColumns'
export * from './filters/stockFilter'
export { renewedLines } from './order/renewedLines'
export * from './records/allocation.api'
export * from './records/storeIn.api'
export * from './records/storeOut.api'
export { fabricOf } from './records/storedLine'
export * from './records/storeRecord'
export { PENDING_STATE, SOURCE, type Side } from './records/storeRecordKinds'
export * from './stockCheck/stockChecks.api'
export type { CheckKind, CountedCheck, CountedLine, StoredSku } from './stockCheck/checkKind'
export type { Counts } from './stockCheck/useStockCounts'
export { pendingReceipt, RECEIVED, type ReceiptLine } from './storeIn/receipt'
export { receiptBody } from './storeIn/receiptBody'
export { followBoth } from './storeIn/lineEditing'
export { totalRow } from './columns/totalRow'
export { withEntered, withScanned, type DraftLine } from './transfer/transferLines'
export type { TransferItem, TransferSku } from './transfer/transferItem'
export type { TransferKind, TransferredLine, TransferSaving } from './transfer/transferKind'
export * from './transfer/materialTransfers.api'
export type { TransferDraft } from './transfer/useTransfer'

/** Filters of lists: `<DocumentFilter :panel />`. Each has its `no…Filter` and its `…Conditions`. */
export const DocumentFilter = defineAsyncComponent(() => import('./filters/DocumentFilter.vue'))
export const TransferFilter = defineAsyncComponent(() => import('./filters/TransferFilter.vue'))
/** Also for purchase returns, `with-out-state`, and deliveries, `with-delivery`. */
export const StoreRecordFilter = defineAsyncComponent(() => import('./filters/StoreRecordFilter.vue'))

/** Lists of the hub. */
export const StoreRecordList = defineAsyncComponent(() => import('./lists/StoreRecordList.vue'))
export const StockCheckList = defineAsyncComponent(() => import('./lists/StockCheckList.vue'))
export const TransferList = defineAsyncComponent(() => import('./lists/TransferList.vue'))
/** Cards of lists: `stockCheck`, `transfer`. */
export const StockCheckCard = defineAsyncComponent(() => import('./lists/StockCheckCard.vue'))
export const TransferCard = defineAsyncComponent(() => import('./lists/TransferCard.vue'))
/** What a transfer moves of one material or style: `item`, `readonly`, `deleting`, `@delete-item`, `@delete-sku`. */
export const TransferLineCard = defineAsyncComponent(() => import('./transfer/TransferLineCard.vue'))
/** Whole screens: `kind`, `orders-sn`; how goods get into them stands in the slot. */
export const StockCheckPage = defineAsyncComponent(() => import('./stockCheck/StockCheckPage.vue'))
export const TransferPage = defineAsyncComponent(() => import('./transfer/TransferPage.vue'))
/** One SKU that can be counted: `picture`, `sn`, `name`, `spec`, `stock`. */
export const SkuCard = defineAsyncComponent(() => import('./stockCheck/SkuCard.vue'))
/** Over tables with `shownColumns`. */
export const FabricDetailSwitch = defineAsyncComponent(() => import('./columns/FabricDetailSwitch.vue'))
/** What comes in of a purchase, by SKU: `rows`, `columns`, `start-at`, `is-typed-of`, `@edit`, `@remove`. */
export const ReceiptTable = defineAsyncComponent(() => import('./storeIn/ReceiptTable.vue'))
/** `v-model:pick`, `v-model:store-out`. */
export const DirectPick = defineAsyncComponent(() => import('./storeIn/DirectPick.vue'))

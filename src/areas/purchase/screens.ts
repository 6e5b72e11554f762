/**
 * Maps screen names to functions that import their component when called, so a screen is not
 * loaded before it is needed. The type taken from this object is merged into `Screens`, so a key
 * that is added or renamed here changes that interface too.
 */
export const purchaseScreens = {
  AddPurchaseOrder: () => import('./entry/AddPurchaseOrder.vue'),
  Delivery: () => import('./receiving/Delivery.vue'),
  DeliveryRecord: () => import('./receiving/DeliveryRecord.vue'),
  MaterialAllDelivery: () => import('./receiving/MaterialAllDelivery.vue'),
  MaterialAllStoreIn: () => import('./receiving/MaterialAllStoreIn.vue'),
  // The same component as `MaterialAllStoreIn`, under a second name; a change to it shows on both
  // screens.
  MaterialStoreIn: () => import('./receiving/MaterialAllStoreIn.vue'),
  MaterialSummary: () => import('./reports/MaterialSummary.vue'),
  PurchaseDetail: () => import('./reports/PurchaseDetail.vue'),
  PurchaseOrderDetail: () => import('./detail/PurchaseOrderDetail.vue'),
  PurchaseRetailOrder: () => import('./returns/PurchaseRetailOrder.vue'),
  ReceiptsSummary: () => import('./reports/ReceiptsSummary.vue'),
  ReceivingInfo: () => import('./receiving/ReceivingInfo.vue'),
  SalesmanSummary: () => import('./reports/SalesmanSummary.vue'),
  SubPurchaseOrderDetail: () => import('./detail/SubPurchaseOrderDetail.vue'),
  SupplierSummary: () => import('./reports/SupplierSummary.vue'),
}

type AreaScreens = typeof purchaseScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

export const purchaseScreens = {
  Delivery: () => import('./receiving/Delivery.vue'),
  DeliveryRecord: () => import('./receiving/DeliveryRecord.vue'),
  MaterialAllDelivery: () => import('./receiving/MaterialAllDelivery.vue'),
  MaterialAllStoreIn: () => import('./receiving/MaterialAllStoreIn.vue'),
  PurchaseRetailOrder: () => import('./returns/PurchaseRetailOrder.vue'),
  ReceivingInfo: () => import('./receiving/ReceivingInfo.vue'),
}

export const purchaseScreens = {
  AddPurchaseOrder: () => import('./entry/AddPurchaseOrder.vue'),
  PurchaseOrderDetail: () => import('./detail/PurchaseOrderDetail.vue'),
  SubPurchaseOrderDetail: () => import('./detail/SubPurchaseOrderDetail.vue'),
  PurchaseDetail: () => import('./reports/PurchaseDetail.vue'),
  MaterialSummary: () => import('./reports/MaterialSummary.vue'),
  SupplierSummary: () => import('./reports/SupplierSummary.vue'),
  SalesmanSummary: () => import('./reports/SalesmanSummary.vue'),
  ReceiptsSummary: () => import('./reports/ReceiptsSummary.vue'),
}

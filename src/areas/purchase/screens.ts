export const purchaseScreens = {
  AddPurchaseOrder: () => import('./entry/AddPurchaseOrder.vue'),
  PurchaseDetail: () => import('./reports/PurchaseDetail.vue'),
  MaterialSummary: () => import('./reports/MaterialSummary.vue'),
  SupplierSummary: () => import('./reports/SupplierSummary.vue'),
  SalesmanSummary: () => import('./reports/SalesmanSummary.vue'),
  ReceiptsSummary: () => import('./reports/ReceiptsSummary.vue'),
}

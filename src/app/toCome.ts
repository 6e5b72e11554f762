/**
 * Screens that are still to come, by route, with the name that their place shows meanwhile. A screen that is
 * built leaves this list; when it is empty, the list goes too.
 */
export const TO_COME = {
  PurchaseOrderDetail: '物料采购单详情',
  SubPurchaseOrderDetail: '物料采购单',
  AddPurchaseOrder: '新增物料采购单',
  Delivery: '物料发货',
  MaterialAllDelivery: '物料发货',
  DeliveryRecord: '物料发货记录',
  ReceivingInfo: '物料入库',
  MaterialStoreIn: '物料收货入库',
  MaterialAllStoreIn: '物料收货入库',
  PurchaseRetailOrder: '物料退货单',
  PurchaseDetail: '采购明细',
  MaterialSummary: '物料汇总',
  SupplierSummary: '供应商汇总',
  ReceiptsSummary: '单据汇总',
  SalesmanSummary: '业务员汇总',
} as const

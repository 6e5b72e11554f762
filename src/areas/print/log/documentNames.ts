import { PRINT_TYPES, type PrintType } from '@/common/printTypes'

/** Documents as their titles name them, in the order in which the log offers them; it has none for labels. */
export const DOCUMENT_NAMES: Partial<Record<PrintType, string>> = {
  OUTWARD: '工序外发单',
  PRODUCE: '生产单',
  STORE_IN: '生产入库单',
  STORE_OUT: '生产出库单',
  MATERIAL_IN: '物料入库单',
  MATERIAL_OUT: '物料出库单',
  FINISHED_IN: '成品入库单',
  FINISHED_OUT: '成品出库单',
  PURCHASE_RETAIL: '物料采购退货单',
  MATERIAL_PICK: '物料领料单',
  MATERIAL_RETURN: '物料退料单',
  STORE_TRANSFER: '物料调拨单',
  FINISH_TRANSFER: '成品调拨单',
  PURCHASE: '物料采购单',
  PAYMENT: '付款单',
  CUTTING: '裁床单',
  PURCHASE_COM: '物料采购组合单',
  BORROW_SAM: '样衣借还单',
  NEW_BORROW_SAM: '设计款借还单',
  SHIPMENT_RETURN: '出库退货单',
  SALARY: '工资单',
  ACCOUNT: '记账单',
}

export const DOCUMENT_CHOICES = [
  { value: 0, text: '全部单据' },
  ...Object.entries(DOCUMENT_NAMES).map(([type, text]) => ({ value: PRINT_TYPES[type as PrintType], text })),
]

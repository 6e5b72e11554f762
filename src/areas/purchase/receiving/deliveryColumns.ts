/*
 * Defines the columns of four delivery tables: being sent, sent, received and being received. They
 * share the material columns and the look of quantities, and differ in which quantities can be
 * typed. Typed quantities use the `now…` fields, apart from the saved `sendNumber` and
 * `takeNumber`.
 */
import type { TableColumn } from '@/kit/table/types'

const quantity = { align: 'right', isTotal: true, width: 54 } as const
/**
 * Each `field` must match a key of `ShownLine` letter for letter, `skuProptertyName` included.
 */
const material: TableColumn[] = [
  { field: 'materialName', title: '物料', width: 67, fixed: 'left', customEditCell: true },
  { field: 'colorName', title: '颜色', width: 55, fixed: 'left' },
  { field: 'skuProptertyName', title: '规格', width: 48, fixed: 'left' },
]
const unsent: TableColumn = { field: 'noDeliveryNumber', title: '未发', ...quantity }
const sent: TableColumn = { field: 'deliveryNumber', title: '已发', ...quantity }
const ofThis: TableColumn = { field: 'sendNumber', title: '发货数量', ...quantity }
/**
 * `width` comes after the spread, so 68 replaces 54; alignment and total are kept.
 */
const typed = { ...quantity, editType: 'number', places: 4, width: 68 } as const

/** While it is sent: a tap on the header fills all quantities. */
export const SENDING_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'number', title: '数量', ...quantity },
  unsent,
  sent,
  { field: 'nowDeliveryNumber', title: '本次发', ...typed, isBatchEdit: true },
  { field: 'sendRemark', title: '备注', editType: 'text', width: 76 },
]

export const SENT_COLUMNS: readonly TableColumn[] = [
  ...material,
  unsent,
  sent,
  ofThis,
  { field: 'sendRemark', title: '备注', width: 76 },
]

/**
 * Shows the saved `takeNumber`; `nowTakeNumber` belongs to the table where it is typed.
 */
export const TAKEN_COLUMNS: readonly TableColumn[] = [
  ...material,
  unsent,
  sent,
  ofThis,
  { field: 'takeNumber', title: '收货数量', ...quantity },
]

/** While it is received. */
export const TAKING_COLUMNS: readonly TableColumn[] = [
  ...material,
  { field: 'purchaseNumber', title: '采购量', ...quantity },
  { field: 'storeInNumber', title: '已入库', ...quantity },
  { field: 'storeWinNumber', title: '未入库', ...quantity },
  { field: 'sendNumber', title: '发货量', ...quantity },
  { field: 'nowTakeNumber', title: '本次入库', ...typed },
  { field: 'sendRemark', title: '发货备注', width: 76 },
  { field: 'takeRemark', title: '收货备注', editType: 'text', width: 76 },
]

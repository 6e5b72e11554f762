import type { StateOption } from '@/common/states/documentStates'

export const PURCHASE_STATE = {
  DRAFT: 1,
  WAITING: 2,
  PART: 3,
  DONE: 4,
  GIVEN_UP: 7,
  REVOKED: 9,
  IN_APPROVAL: 10,
  AGREED: 11,
  REFUSED: 12,
} as const

export const purchaseStates: StateOption[] = [
  { val: 1, text: '草稿', color: 'bluePurple' },
  { val: 2, text: '待入库', color: 'lightRed' },
  { val: 3, text: '部分入库', color: 'orange' },
  { val: 4, text: '已采购', color: 'green' },
  { val: 5, text: '待发货', color: 'orange' },
  { val: 6, text: '已发货', color: 'green' },
  { val: 7, text: '放弃入库', color: 'red' },
  { val: 9, text: '撤销', color: 'gray' },
  { val: 10, text: '审批中', color: 'orange' },
  { val: 11, text: '同意', color: 'green' },
  { val: 12, text: '拒绝', color: 'red' },
]

/** How much of a purchase the supplier has sent. */
export const DELIVERY_STATE = { NOTHING: 2, PART: 3, ALL: 4 } as const

/** A return waits to leave the warehouse, has left it in part or as a whole. */
export const purchaseReturnStates: StateOption[] = [
  { val: 1, text: '草稿', color: 'bluePurple' },
  { val: 2, text: '待出库', color: 'lightRed' },
  { val: 3, text: '部分出库', color: 'orange' },
  { val: 4, text: '已退货', color: 'green' },
  { val: 9, text: '撤销', color: 'gray' },
]

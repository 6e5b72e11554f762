import { checkStoreInRevoking, checkStoreOutRevoking } from '@/areas/warehouse-docs'
import { rolePermission } from '@/common/permissions'
import { materialPickingState, materialReturnState, PICK_ORDER_TYPE } from '@/common/states/documentStates'
import { storeInPickOrder, storeOutPickOrder } from './picking.api'

/** Takes material out of a warehouse, for production. */
const pick = {
  isPicking: true,
  orderType: PICK_ORDER_TYPE.PICK,
  noun: '领料',
  verb: '出库',
  states: materialPickingState,
  waiting: 'woutNumber',
  printType: 'MATERIAL_PICK',
  /** Of the switch that moves everything at once. */
  remembered: 'pickOrderIsDirectOut',
  rights: {
    edit: rolePermission.materialPickOrderEdit,
    draft: ['materialPickOrderDraft'],
    submit: ['materialPickOrderSubmit'],
    remove: ['materialPickOrderDeleteDraft'],
    revoke: ['materialPickOrderDestroy'],
    print: ['materialPickOrderPrint'],
  },
  storeAll: storeOutPickOrder,
  checkRevoking: checkStoreOutRevoking,
  /** Where part of it is moved, and where all that was moved is listed. */
  storing: (sn: string) => ['MaterialStoreOutOrder', { goStoreOutSn: sn }] as const,
  storeList: 'StoreOutOrder',
} as const

/** Puts back what production has left. */
const giveBack = {
  isPicking: false,
  orderType: PICK_ORDER_TYPE.RETURN,
  noun: '退料',
  verb: '入库',
  states: materialReturnState,
  waiting: 'winNumber',
  printType: 'MATERIAL_RETURN',
  remembered: 'pickOrderIsDirectIn',
  rights: {
    edit: rolePermission.materialRefundOrderEdit,
    draft: ['materialRefundOrderDraft'],
    submit: ['materialRefundOrderSubmit'],
    remove: ['materialRefundOrderDeleteDraft'],
    revoke: ['materialRefundOrderDestroy'],
    print: ['materialRefundOrderPrint'],
  },
  storeAll: storeInPickOrder,
  checkRevoking: checkStoreInRevoking,
  storing: (sn: string) => ['MaterialStoreInOrder', { goStoreInSn: sn }] as const,
  storeList: 'StoreInOrder',
} as const

export type PickingKind = typeof pick | typeof giveBack

export const pickingKind = (isPicking: boolean): PickingKind => (isPicking ? pick : giveBack)

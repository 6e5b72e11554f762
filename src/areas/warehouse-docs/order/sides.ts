/*
 * Gathers what a screen needs to serve either direction of a store record, and opens the document
 * behind such a record. Both entries of `SIDES` have the same keys, so a screen can pick one by
 * direction and use it without further branching. `giveUp` and `revoke` are the request functions
 * themselves, to be called with the number of the record.
 */
import { openOrderBySn } from '@/navigation/openOrderBySn'
import { navigate } from '@/navigation/router'
import { giveUpStoreIn, revokeStoreIn } from '../records/storeIn.api'
import { giveUpStoreOut, revokeStoreOut } from '../records/storeOut.api'
import { SOURCE } from '../records/storeRecordKinds'

/** What differs between the screens of the two directions. */
export const SIDES = {
  in: {
    route: 'MaterialStoreInOrder',
    printType: 'MATERIAL_IN',
    moduleFlag: '16',
    giveUp: giveUpStoreIn,
    revoke: revokeStoreIn,
    rights: {
      submit: 'materialStoreInOrderSubmit',
      print: 'materialStoreInOrderPrint',
      giveUp: 'materialStoreInOrderTerminate',
      revoke: 'materialStoreInOrderDestroy',
    },
    question: '确认将剩余待入库数标记放弃入库？',
  },
  out: {
    route: 'MaterialStoreOutOrder',
    printType: 'MATERIAL_OUT',
    moduleFlag: '15',
    giveUp: giveUpStoreOut,
    revoke: revokeStoreOut,
    rights: {
      submit: 'materialStoreOutOrderSubmit',
      print: 'materialStoreOutOrderPrint',
      giveUp: 'materialStoreOutOrderTerminate',
      revoke: 'materialStoreOutOrderDestroy',
    },
    question: '确认将剩余待出库数标记放弃出库',
  },
} as const

/** Opens the document that a record comes from. */
export function openSource(businessItem: number, ordersSn: string) {
  if (businessItem === SOURCE.PURCHASE) {
    return navigate('SubPurchaseOrderDetail', { query: { ordersSn } })
  }
  if (businessItem === SOURCE.PURCHASE_RETURN) return navigate('PurchaseRetailOrder', { query: { ordersSn } })
  if (businessItem === SOURCE.TRANSFER) return navigate('TransferOrder', { query: { ordersSn } })
  // Every other kind of source is opened by its number alone, so a new kind needs a branch above
  // only if it has a route of its own.
  return openOrderBySn(ordersSn)
}

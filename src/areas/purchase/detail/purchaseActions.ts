/*
 * Builds the buttons for a purchase from its state: sharing, printing, delivery and storing in.
 * `purchaseActions` decides which are offered, and the small functions above it run only when a
 * button is pressed. They use the order as it was passed in, so the buttons have to be built anew
 * after a reload.
 */
import { showToast } from 'vant'
import { h } from 'vue'
import { getOrderSignature } from '@/api/account.api'
import { mayKnowSuppliers } from '@/areas/partner'
import type { FootAction } from '@/kit/document/documentAction'
import { drawAside } from '@/kit/media/drawAside'
import { openPrintHub } from '@/navigation/openPrintHub'
import { navigate } from '@/navigation/router'
import { shareDocument } from '@/platform/share/miniProgramCard'
import { useUserStore } from '@/store/user'
import type { PurchaseOrder } from '../purchases.api'
import { DELIVERY_STATE, PURCHASE_STATE } from '../states'
import PurchaseShareSheet from './PurchaseShareSheet.vue'

const { DONE, IN_APPROVAL, REFUSED, REVOKED } = PURCHASE_STATE

/** Sends the order to its supplier as a card, who opens it in the mini program. */
function share(order: PurchaseOrder, to = '') {
  const { ordersSn, supplierId } = order
  return drawAside(h(PurchaseShareSheet, { order }), sheet =>
    shareDocument({
      document: { formPage: 'purchaseOrderDetail', ordersSn },
      title: `${to}这是${useUserStore().companyInfo.name}的新物料采购单！`,
      sid: supplierId,
      sheet,
      // Handed over as a function, so the signature is requested when `shareDocument` calls it and
      // not while the card is put together.
      sign: () => getOrderSignature({ query: { ordersSn } }),
    }),
  )
}

/**
 * Both pages take a query named `ordersSn`, but with different numbers: the delivery page gets
 * `wdeliverySn`, the records get the number of the purchase itself.
 */
function deliver({ ordersSn, orderDeliveryState, wdeliverySn }: PurchaseOrder) {
  if (orderDeliveryState === DELIVERY_STATE.NOTHING)
    return navigate('Delivery', { query: { ordersSn: wdeliverySn } })
  return navigate('DeliveryRecord', { query: { ordersSn } })
}

/**
 * Here too `ordersSn` is not the purchase's own number but its `winOrdersSn`.
 */
function storeIn({ state, winOrdersSn: ordersSn }: PurchaseOrder) {
  if (state === DONE) return void showToast('该采购单已入库')
  return navigate('MaterialStoreInOrder', { query: { formPage: 'purchaseDetail', ordersSn } })
}

/** What can be done with a purchase, on its own page or among those of its group. */
export function purchaseActions(order: PurchaseOrder, isInGroup = false): FootAction[] {
  const { ordersSn: orderSn, state, supplierName } = order
  if (state === REVOKED) return []
  const isAgreed = state !== IN_APPROVAL && state !== REFUSED
  // Within a group the title starts with the supplier, to tell the cards apart, but only for users
  // who may know suppliers.
  const to = isInGroup && mayKnowSuppliers() && supplierName ? `${supplierName}, ` : ''
  const card: FootAction = { text: '分享', icon: 'icon-share_icon', act: () => share(order, to) }
  const print: FootAction = {
    text: '打印',
    icon: 'icon-print',
    rights: ['materialPurchaseOrderPrint'],
    act: () => openPrintHub({ orderSn, orderType: 'PURCHASE' }),
  }
  // The right is asked for only within a group; on the purchase's own page the button carries
  // none.
  const delivery: FootAction = {
    text: '发/收货',
    icon: 'icon-paisong',
    rights: isInGroup ? ['materialDeliveryOrderGet'] : undefined,
    act: () => deliver(order),
  }
  const arrival: FootAction = {
    text: '入库',
    icon: 'icon-ruku',
    rights: ['materialStoreInOrderSubmit'],
    act: () => storeIn(order),
  }
  // A refused purchase keeps sharing and printing. One that is done also has delivery, and one
  // that still waits for material has all four.
  return [card, print, ...(isAgreed ? [delivery] : []), ...(isAgreed && state !== DONE ? [arrival] : [])]
}

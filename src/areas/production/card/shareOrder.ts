/*
 * Draws the share sheet for an order and hands the result to shareDocument, along with the title,
 * the supplier's id and the target page.
 */
import { h } from 'vue'
import { getOrderSignature } from '@/api/account.api'
import { drawAside } from '@/kit/media/drawAside'
import { shareDocument } from '@/platform/share/miniProgramCard'
import type { ProduceOrderRow } from '../record/produceOrder'
import OrderShareSheet from './OrderShareSheet.vue'

export type SharedOrder = Pick<
  ProduceOrderRow,
  | 'ordersSn'
  | 'produceBatchSn'
  | 'goodsName'
  | 'goodsSn'
  | 'goodsImgUrl'
  | 'sumNumber'
  | 'deliveryTime'
  | 'supplierId'
>

/** Sends the order as a card that opens in the mini program. */
export function shareOrder(order: SharedOrder) {
  // An order without a supplier is shared with an empty sid.
  const { ordersSn, goodsName, goodsSn, supplierId = '' } = order
  return drawAside(h(OrderShareSheet, { order }), sheet =>
    shareDocument({
      document: { formPage: 'productionOrderDetail', ordersSn },
      title: `【生产单】${goodsName}(${goodsSn})`,
      sid: supplierId,
      sheet,
      // Passed as a function, so the signature is requested only when shareDocument calls it.
      sign: () => getOrderSignature({ query: { ordersSn } }),
    }),
  )
}

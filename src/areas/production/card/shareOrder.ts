import { h, render } from 'vue'
import { getOrderSignature } from '@/api/account.api'
import { shareDocument } from '@/platform/share/miniProgramCard'
import type { ProduceOrderRow } from '../record/produceOrder'
import ShareSheet from './ShareSheet.vue'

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

/** Sends the order as a card that opens in the mini program. Its picture is drawn for the moment, out of sight. */
export async function shareOrder(order: SharedOrder) {
  const { ordersSn, goodsName, goodsSn, supplierId = '' } = order
  const box = document.createElement('div')
  box.style.cssText = 'position: fixed; top: 0; left: -999px;'
  document.body.append(box)
  render(h(ShareSheet, { order }), box)
  try {
    // A picture that fails to load leaves its place empty.
    await Promise.all([...box.querySelectorAll('img')].map(image => image.decode().catch(() => {})))
    await shareDocument({
      document: { formPage: 'productionOrderDetail', ordersSn },
      title: `【生产单】${goodsName}(${goodsSn})`,
      sid: supplierId,
      sheet: box.firstElementChild as HTMLElement | null,
      sign: () => getOrderSignature({ query: { ordersSn } }),
    })
  } finally {
    render(null, box)
    box.remove()
  }
}

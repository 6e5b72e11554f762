import { getProduceOrders } from '@/store/produceOrderSn'
import type { LinkedDocument } from './pickingOrder'

/** How the document is called that a picking or a return belongs to: its number, and the style. */
export function linkText(isPicking: boolean, link?: LinkedDocument) {
  const { label, value } = isPicking
    ? getProduceOrders(link)
    : { label: '领料单号', value: link?.ordersSn ?? '' }
  return { label, text: link?.goodsSn ? `${value} (${link.goodsSn})` : value }
}

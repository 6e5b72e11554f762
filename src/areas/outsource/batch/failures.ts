/*
 * Turns the errors of a batch receipt into one entry each, with the reason in words. An error is
 * matched by order number with the record that was sent, whose SKUs get colour and size from
 * `skus`; an excess is explained with these lines.
 */
import { excessMessages } from '@/areas/nodes'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import type { BatchRecoverError, RecoverSave } from '../recovery'
import type { BatchSku } from './useBatchReceipt'

/** An order whose pieces were not booked, and why. */
export interface FailedOrder {
  ordersSn: string
  produceSn: string
  /** "toast" may be sent once more, "ban" never. */
  excessHandle?: 'toast' | 'ban'
  reason: string
}

export function failedOrders(
  errors: readonly BatchRecoverError[],
  sent: readonly RecoverSave[],
  skus: ReadonlyMap<number, BatchSku>,
): FailedOrder[] {
  return errors.map(
    ({ outWardOrdersSn: ordersSn, message, checkExcessWorkProcessReportDTO: excess, ...order }) => {
      const { excessHandle } = excess?.produceOrderWorkProcess ?? {}
      const record = sent.find(({ recover }) => recover.ordersSn === ordersSn)
      // Without a matching record there are no lines; an unknown SKU keeps its number and gets
      // empty names.
      const lines = (record?.recoverGoodsList ?? []).map(({ skuId, number }) => {
        const { colorName = '', sizeName = '' } = skus.get(skuId) ?? {}
        return { skuId, number, colorName, sizeName }
      })
      // The message of the error stands unless it carries both an excess and its handling.
      return {
        ordersSn,
        produceSn: getProduceOrdersSn(order, { field: 'produceOrdersSn' }),
        excessHandle,
        reason: excess && excessHandle ? excessMessages(excess, lines).join('\n') : message,
      }
    },
  )
}

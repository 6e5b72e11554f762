import { getOutward } from './outward.api'
import type { OutwardDetail, OutwardSku } from './outward'
import type { OutwardRecover } from './recovery'
import { queryOrderRecoveries } from './recovery.api'
import { recoveredSkus, type RecoveredSku } from './recoveredSkus'

/** A recovery with a line for each SKU of the order, 0 where it brought none. */
export interface RecoveryRecord extends OutwardRecover {
  recoverGoodsListMore: OutwardSku[]
}

export interface LoadedOutward extends OutwardDetail {
  /** What was sent; the lines of the production order where no colours and sizes were counted. */
  lines: RecoveredSku[]
  records: RecoveryRecord[]
}

/** An outward order with all that came back of it. */
export async function loadOutward(ordersSn: string): Promise<LoadedOutward> {
  const [{ data: detail }, { data: records }] = await Promise.all([
    getOutward({ query: { ordersSn } }),
    queryOrderRecoveries({ query: { ordersSn } }),
  ])
  const { orderGoodsList, produceOrderGoodSkus, recoverGoodsList } = detail
  const sent = orderGoodsList.length ? orderGoodsList : produceOrderGoodSkus
  return {
    ...detail,
    lines: recoveredSkus(recoverGoodsList, sent),
    records: records.map(record => {
      const numbers = new Map(record.recoverGoodsList.map(({ skuId, number }) => [skuId, number]))
      return {
        ...record,
        recoverGoodsListMore: sent.map(line => ({ ...line, number: numbers.get(line.skuId) ?? 0 })),
      }
    }),
  }
}

/*
 * Tells which production orders have a part in the lines of a store record. waitingShares serves
 * pending records and postedShares posted ones; both leave out lines without an order and add the
 * same order facts.
 */
import type { ProduceShare } from '@/areas/warehouse-docs'
import { remaining, type Line } from '../books/lines'
import type { PendingRecord } from '../books/StoreRecords'
import { styles } from '../goods/styles'
import { materialSkus } from '../material/materials'
import { orders } from '../production/orders'

/** The production order that a line is for. */
function orderFacts({ skuId, produceOrdersSn = '' }: Line): ProduceShare {
  const [order] = orders.where({ ordersSn: produceOrdersSn })
  const style = styles.find(order?.goodsId)
  return {
    materialId: materialSkus.get(skuId).materialId,
    materialSkuId: skuId,
    produceOrdersSn,
    produceBatchSn: order?.produceBatchSn,
    goodsImgUrl: style?.goodsImgUrl,
    goodsName: style?.name,
    goodsSn: style?.goodsSn,
    produceOrderCreateTime: order?.createTime,
    produceOrderContractTime: order?.contractTime || 0,
    number: order?.content.materialList.find(({ materialSkuId }) => materialSkuId === skuId)?.number,
  }
}

const isForOrder = ({ produceOrdersSn }: Line) => Boolean(produceOrdersSn)

/** What each production order was bought, and what still waits for it. */
export function waitingShares({ asked, done, givenUp }: PendingRecord): ProduceShare[] {
  // What was given up counts like what was done, so neither waits any longer.
  const left = remaining(asked, [...done, ...givenUp])
  // left runs parallel to asked, so lines without an order may be dropped only here. With lines
  // for A, for no order and for B, B is at left[2]; filtering beforehand would read left[1].
  return asked.flatMap((line, index) =>
    isForOrder(line)
      ? {
          ...orderFacts(line),
          producePurchaseUnitNumber: line.purchaseNumber,
          winNumber: left[index]?.number,
          winPurchaseNumber: left[index]?.purchaseNumber,
        }
      : [],
  )
}

/** What each production order got. */
export const postedShares = (lines: Line[]): ProduceShare[] =>
  lines.filter(isForOrder).map(line => ({
    ...orderFacts(line),
    storeInNumber: line.number,
    purchaseStoreInNumber: line.purchaseNumber,
  }))

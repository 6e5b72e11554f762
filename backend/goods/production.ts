import { accSub, accSum } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { figures } from '../books/books'
import { orders, type StoredOrder } from '../production/orders'

/** What is still to come of each SKU. */
const awaited = ({ ordersSn, storehouseId = 0, content }: StoredOrder) =>
  content.orderGoodsList.map(({ skuId, number }) => {
    const storedIn = figures.sum('number', { skuId, ordersSn, field: 'storeInNumber' })
    return { skuId, storehouseId, produceInNumber: Math.max(0, accSub(number, storedIn)) }
  })

/** Cutting that was reported as a whole tells nothing about single SKUs. */
const isCutBySku = ({ ordersSn }: StoredOrder) =>
  figures.rows({ ordersSn, field: 'cutBedNumber' }).every(({ skuId }) => skuId)

/** The orders of a style, and the pieces of those that have begun. */
export function productionOf(goodsId: number) {
  const all = orders.where({ goodsId })
  const begun = all.filter(({ state }) => state === ORDER_STATUS.PROCESSING)
  const sum = (some: StoredOrder[]) =>
    accSum(some.flatMap(awaited).map(({ produceInNumber }) => produceInNumber))
  return {
    produceOrderNumber: all.length,
    produceInOrderNumber: begun.length,
    produceInNumber: sum(begun),
    totalProduceInNumber: sum(begun.filter(order => !isCutBySku(order))),
    goodsProduceList: begun.filter(isCutBySku).flatMap(awaited),
  }
}

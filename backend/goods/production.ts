import { accSub, accSum } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { figures } from '../books/books'
import { openOrdersOf, type StoredOrder } from '../production/orders'

/** What is still to come of each SKU. */
const awaited = ({ ordersSn, storehouseId = 0, content }: StoredOrder) =>
  content.orderGoodsList.map(({ skuId, number }) => {
    const storedIn = figures.sum('number', { skuId, ordersSn, field: 'storeInNumber' })
    return { skuId, storehouseId, produceInNumber: Math.max(0, accSub(number, storedIn)) }
  })

/** Cutting that was reported as a whole tells nothing about single SKUs. */
const isCutBySku = ({ ordersSn }: StoredOrder) =>
  figures.rows({ ordersSn, field: 'cutBedNumber' }).every(({ skuId }) => skuId)

/** The orders of a style that are open, and the pieces of those that have begun. */
export function productionOf(goodsId: number) {
  const open = openOrdersOf(goodsId)
  const begun = open.filter(({ state }) => state === ORDER_STATUS.PROCESSING)
  const sum = (orders: StoredOrder[]) =>
    accSum(orders.flatMap(awaited).map(({ produceInNumber }) => produceInNumber))
  return {
    produceOrderNumber: open.length,
    produceInOrderNumber: begun.length,
    produceInNumber: sum(begun),
    totalProduceInNumber: sum(begun.filter(order => !isCutBySku(order))),
    goodsProduceList: begun.filter(isCutBySku).flatMap(awaited),
  }
}

import type { Book } from './Book'
import type { StockEntry } from './books'
import { between } from '../collection'

/** What went into a warehouse or out of it, of one SKU. */
export const movements = (stock: Book<StockEntry>, where: Pick<StockEntry, 'skuId' | 'storehouseId'>) =>
  stock.flow('number', where).map(({ after: numberStored, businessTime: createTime, ...record }) => ({
    ...record,
    numberStored,
    createTime,
  }))

interface FlowQuery {
  storehouseId: number
  /** Empty for all. */
  skuIds: number[]
  businessTimeBegin: Date | string
  businessTimeEnd: Date | string
}

/** The same of several SKUs within some days, latest first, each under the names of its SKU. */
export const movementsOf = <Sku extends { id: number }>(
  stock: Book<StockEntry>,
  skus: readonly Sku[],
  { storehouseId, skuIds, businessTimeBegin, businessTimeEnd }: FlowQuery,
) =>
  skus
    .filter(({ id }) => !skuIds.length || skuIds.includes(id))
    .flatMap(sku =>
      movements(stock, { skuId: sku.id, storehouseId })
        .toReversed()
        .map(record => ({ ...sku, ...record })),
    )
    .filter(({ createTime }) => between(createTime, businessTimeBegin, businessTimeEnd))
    .toSorted((a, b) => b.createTime - a.createTime)

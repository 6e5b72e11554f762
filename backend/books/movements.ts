import type { Book } from './Book'
import type { StockEntry } from './books'

/** What went into a warehouse or out of it, of one SKU. */
export const movements = (stock: Book<StockEntry>, where: Pick<StockEntry, 'skuId' | 'storehouseId'>) =>
  stock.flow('number', where).map(({ after: numberStored, businessTime: createTime, ...record }) => ({
    ...record,
    numberStored,
    createTime,
  }))

import { Book, type Entry } from './Book'
import { StoreRecords } from './StoreRecords'

export interface StockEntry extends Entry {
  storehouseId: number
  skuId: number
  number: number
  /** The document that users know; entries of store records bear the number of the record. */
  businessSn: string
  businessItemName: string
}

export const materialStock = new Book<StockEntry>()
export const goodsStock = new Book<StockEntry>()
export const designStock = new Book<StockEntry>()
export const sampleStock = new Book<StockEntry>()

export const materialRecords = new StoreRecords(materialStock, {
  out: { pending: 'WLDCK', posted: 'WLCK' },
  in: { pending: 'WLDRK', posted: 'WLRK' },
})
export const goodsRecords = new StoreRecords(goodsStock, {
  out: { pending: 'CPDCK', posted: 'CPCK' },
  in: { pending: 'CPDRK', posted: 'CPRK' },
})

import { StockCounts } from '../warehouses/StockCounts'

export const goodsCounts = new StockCounts()

import { StockCounts } from '../warehouses/StockCounts'

export const materialCounts = new StockCounts()

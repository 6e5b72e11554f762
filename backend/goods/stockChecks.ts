/*
 * Sets up the counting of goods: the checks work on goodsStock and share goodsCounts.
 */
import { goodsStock } from '../books/books'
import { StockChecks } from '../warehouses/StockChecks'
import { StockCounts } from '../warehouses/StockCounts'

export const goodsCounts = new StockCounts()
export const goodsChecks = new StockChecks('成品盘点单', 'CPPD', goodsStock, goodsCounts)

/*
 * Sets up the stock checks of materials over materialStock, with the exported counts handed to
 * them.
 */
import { materialStock } from '../books/books'
import { StockChecks } from '../warehouses/StockChecks'
import { StockCounts } from '../warehouses/StockCounts'

export const materialCounts = new StockCounts()
export const materialChecks = new StockChecks('盘点单', 'WLPD', materialStock, materialCounts)

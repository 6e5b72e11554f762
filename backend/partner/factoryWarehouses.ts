/*
 * Ties a processing factory to its virtual warehouse through `supplierId`, and tells whether goods
 * or materials were ever booked there.
 */
import { goodsStock, materialStock } from '../books/books'
import { storehouses } from '../warehouses/storehouses'
import type { StoredSupplier } from './suppliers'

export const warehouseOf = (supplierId: number) => storehouses.where({ supplierId })[0]

/** Every enabled processing factory has a warehouse of its own, called after it. */
export function keepWarehouse({ id: supplierId, supplierName, supplierType, status }: StoredSupplier) {
  const isFactory = supplierType.includes('1')
  // A supplier who is no longer a factory keeps his warehouse, but with state 0. A changed
  // supplier name is carried over as well.
  const fields = { name: `${supplierName}加工厂仓库`, state: isFactory ? status : 0 }
  const kept = warehouseOf(supplierId)
  if (kept) storehouses.update(kept.id, fields)
  else if (isFactory) {
    const virtual = { type: 1, isVirtualStorehouse: 1, administratorId: 0, showOrder: 100 }
    storehouses.insert({ ...virtual, ...fields, supplierId })
  }
}

/** Whether anything was ever moved there. */
export function hasStock(supplierId: number) {
  const storehouseId = warehouseOf(supplierId)?.id
  // Counts rows rather than quantities, so stock that came and left again still counts.
  return [goodsStock, materialStock].some(book => book.rows({ storehouseId }).length > 0)
}

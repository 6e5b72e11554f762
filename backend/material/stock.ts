/*
 * Answers questions about the stock of materials from two sources: quantities are summed from the
 * rows of materialStock, and available numbers come from materialRecords. One query starts from a
 * material and goes through every storehouse, two take a list of SKUs, and the last lists the
 * single movements.
 */
import {
  queryMaterialStored,
  queryMaterialStoredRecords,
  selectMaterialStoredInfoList,
  selectMaterialStoredList,
} from '@/areas/material/records/materialStock.api'
import { materialRecords, materialStock } from '../books/books'
import { movements } from '../books/movements'
import { between, page } from '../collection'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { materialSkusOf } from './materials'
import { materialSku } from './rows'

serve(queryMaterialStored, ({ body: { materialId } }) => {
  const skus = materialSkusOf(materialId)
  return storehouses.all().flatMap(({ id: storehouseId, name: storehouseName }) => {
    // Having rows is what counts, not their sum: a SKU whose rows add up to 0 is still listed. A
    // storehouse without rows for any of the SKUs is left out.
    const held = skus.filter(({ id: skuId }) => materialStock.rows({ skuId, storehouseId }).length)
    if (!held.length) return []
    // Asked once for each storehouse; the function that comes back is then used for each SKU.
    const available = materialRecords.available(storehouseId)
    const materialStoredDTOList = held.map(sku => ({
      storehouseId,
      materialSkuId: sku.id,
      number: materialStock.sum('number', { skuId: sku.id, storehouseId }),
      availableNumber: available(sku.id),
      materialSkuDTO: materialSku(sku),
    }))
    return { storehouseName, materialStoredDTOList }
  })
})

serve(selectMaterialStoredList, ({ body: { materialSkuIds, storehouseId } }) => {
  // Both functions are made before the loop; the first is not bound to a storehouse and gives the
  // total.
  const [total, here] = [materialRecords.available(), materialRecords.available(storehouseId)]
  return materialSkuIds.map(materialSkuId => ({
    materialSkuId,
    totalAvailableNumber: total(materialSkuId),
    storehouseAvailableNumber: here(materialSkuId),
  }))
})

serve(selectMaterialStoredInfoList, ({ body: { materialSkuIds, storehouseId } }) =>
  materialSkuIds.map(materialSkuId => ({
    materialSkuId,
    number: materialStock.sum('number', { skuId: materialSkuId, storehouseId }),
  })),
)

serve(queryMaterialStoredRecords, ({ body, query }) => {
  const { storehouseId, materialId, colorIds, propertyValueIds, businessTimeBegin, businessTimeEnd } = body
  // An empty filter lets everything through, and otherwise one match is enough: wanted [201, 301]
  // accepts a SKU with [101, 201].
  const isWanted = <Id>(wanted: Id[], ids: Id[]) => !wanted.length || ids.some(id => wanted.includes(id))
  const records = materialSkusOf(materialId).flatMap(sku => {
    const { colorId, colorName, materialSkuRelationPropertyDTOList: choices } = materialSku(sku)
    const valueIds = choices.map(({ propertyValueId }) => propertyValueId)
    if (!isWanted(colorIds, [colorId]) || !isWanted(propertyValueIds, valueIds)) return []
    const skuProperty = choices.map(({ propertyValue = '' }) => propertyValue)
    const of = { skuId: sku.id, storehouseId }
    // A movement knows nothing of colour and spec values here, so those of its SKU are added to
    // each record.
    return movements(materialStock, of).map(record => ({ ...record, colorName, skuProperty }))
  })
  const found = records.filter(({ createTime }) => between(createTime, businessTimeBegin, businessTimeEnd))
  // The records were gathered SKU by SKU, so they have to be sorted by time, newest first, before
  // a page is cut from them.
  return page(
    found.toSorted((a, b) => b.createTime - a.createTime),
    query,
  )
})

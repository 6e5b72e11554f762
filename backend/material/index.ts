import {
  getMaterialDetail,
  getMaterialInfo,
  getMaterialList,
  getMaterialSkuList,
  getMaterialSum,
  type MaterialQuery,
} from '@/areas/material/materials.api'
import { queryMaterialStored, selectMaterialStoredList } from '@/areas/material/stock.api'
import { accSum } from '@/common/decimals'
import { materialRecords, materialStock } from '../books/books'
import { page, search } from '../collection'
import { branchOf } from '../dictionaries/Dictionary'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { materialCategories } from './classes'
import { materials, materialSkus, materialSkusOf } from './materials'
import './openingStock'
import { materialRecord, materialRows, materialSku, pickedSku } from './rows'

storehouses.usedBy('物料库存', ({ id }) => materialStock.rows({ storehouseId: id }).length > 0)

/** Conditions that a material meets when its own field is the same. */
const EXACT = ['id', 'barcode', 'state', 'materialTypeId', 'defaultSupplierId'] as const

function matching(query: MaterialQuery) {
  const { searchKey, categoryId, fabricType, remark = '' } = query
  const branch = categoryId && branchOf(materialCategories, categoryId)
  const found = materials
    .all()
    .filter(
      material =>
        EXACT.every(field => query[field] === undefined || material[field] === query[field]) &&
        (!branch || branch.includes(material.categoryId ?? 0)) &&
        (fabricType === undefined || (material.fabricType ?? 0) === fabricType) &&
        (material.remark ?? '').includes(remark),
    )
  return search(found, searchKey, 'name', 'sn', 'barcode').toSorted((a, b) => b.updateTime - a.updateTime)
}

serve(getMaterialList, ({ body, query }) => page(materialRows(matching(body), body.storehouseId), query))
serve(getMaterialSum, ({ body }) => {
  const rows = materialRows(matching(body), body.storehouseId)
  return {
    sumStoredNumber: accSum(rows.map(({ stockNumber }) => stockNumber)),
    sumAvailableNumber: accSum(rows.map(({ sumAvailableNumber }) => sumAvailableNumber)),
    sumCost: accSum(rows.map(({ sumCost }) => sumCost)),
  }
})

serve(getMaterialDetail, ({ body }) => materialRecord(materials.get(body.id)))
serve(getMaterialInfo, ({ body: { id, state, storehouseId } }) => {
  const skus = materialSkusOf(id).filter(sku => state === undefined || sku.state === state)
  const picked = skus.map(sku => pickedSku(sku, storehouseId))
  return {
    ...materialRecord(materials.get(id)),
    totalStoredNumber: accSum(picked.map(({ storedNumber }) => storedNumber)),
    materialSkuDTOList: picked,
  }
})

serve(getMaterialSkuList, ({ body: { skuBarcode, ...wanted }, query }) => {
  const ids = new Set(matching(wanted).map(({ id }) => id))
  const skus = skuBarcode ? materialSkus.where({ barcode: skuBarcode }) : materialSkus.all()
  const found = skus.filter(({ materialId }) => ids.has(materialId))
  return page(
    found.map(sku => pickedSku(sku, wanted.storehouseId)),
    query,
  )
})

serve(queryMaterialStored, ({ body: { materialId } }) => {
  const skus = materialSkusOf(materialId)
  return storehouses.all().flatMap(({ id: storehouseId, name: storehouseName }) => {
    const held = skus.filter(({ id: skuId }) => materialStock.rows({ skuId, storehouseId }).length)
    if (!held.length) return []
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
  const [total, here] = [materialRecords.available(), materialRecords.available(storehouseId)]
  return materialSkuIds.map(materialSkuId => ({
    materialSkuId,
    totalAvailableNumber: total(materialSkuId),
    storehouseAvailableNumber: here(materialSkuId),
  }))
})

/*
 * Sets up stock checks of materials: the shared part gets the material collections, rights, costs
 * and names, and gives back linesOf and sumsOf for the list of lines. The endpoints here add what
 * is particular to materials, which is the facts of each SKU, saving and dropping counts, and
 * finding what is still uncounted.
 */
import {
  deleteCounts,
  getStockCheckLines,
  getUncountedNumber,
  getUncountedSkus,
  materialCheckCalls,
  saveCounts,
} from '@/areas/warehouse-docs/stockCheck/stockChecks.api'
import { page } from '../collection'
import { matching } from '../material/matching'
import { materials, materialSkus } from '../material/materials'
import { pickedSku, shownTo } from '../material/rows'
import { materialChecks, materialCounts } from '../material/stockChecks'
import { serve } from '../serve'
import { serveStockChecks } from '../warehouses/serveStockChecks'
import { materialFacts } from './materialFacts'

const { linesOf, sumsOf } = serveStockChecks({
  calls: materialCheckCalls,
  checks: materialChecks,
  counts: materialCounts,
  rights: {
    submit: 'materialStoreOrderSubmit',
    deleteDraft: 'materialStoreOrderDeleteDraft',
    revoke: 'materialStoreOrderDestroy',
  },
  // A SKU without a price of its own costs what its material costs. A price of 0 is a price and
  // stays.
  costOf(skuId) {
    const { price, materialId } = materialSkus.get(skuId)
    return price ?? materials.get(materialId).price
  },
  namesOf: skuIds =>
    [...new Set(skuIds.map(id => materialSkus.get(id).materialId))]
      .map(id => materials.get(id).name)
      .join(' '),
})

serve(getStockCheckLines, ({ body, query, session }) => {
  const lines = linesOf(materialChecks.bySn(body.ordersSn))
  // The sums are taken from all lines, not from the page.
  const { list, pager, extra } = page(lines, query, sumsOf(lines))
  const rows = list.map(({ skuId, ...line }) => {
    const { specs: skuPropertyList, ...facts } = materialFacts(skuId)
    // The line comes after the facts, so its own fields win where both have one.
    return { ...facts, ...line, skuPropertyList }
  })
  return shownTo(session, { list: rows, pager, extra })
})

serve(saveCounts, ({ body: { order, orderMaterialList } }) => {
  const { id } = materialChecks.open(order.ordersSn, order.storehouseId)
  for (const { materialSkuId, number } of orderMaterialList) {
    // The id is read from the SKU itself, so that the count hangs on an existing one.
    materialCounts.keep(id, materialSkus.get(materialSkuId).id, number)
  }
})
serve(deleteCounts, ({ body }) => {
  for (const { ordersSn, materialSkuId } of body) {
    materialCounts.drop(materialChecks.open(ordersSn).id, materialSkuId)
  }
})

serve(getUncountedNumber, ({ body }) => materialChecks.uncounted(body.ordersSn).length)
serve(getUncountedSkus, ({ body: { ordersSn, storehouseId, ...wanted }, query, session }) => {
  const found = new Map(matching(wanted).map(material => [material.id, material]))
  const rows = materialChecks.uncounted(ordersSn, storehouseId).flatMap(({ skuId, storedNumber }) => {
    const { materialId, barcode } = materialSkus.get(skuId)
    // A scanned barcode need not match anything in the material. It lets in just the SKU that
    // bears it, while other SKUs of that material stay out unless the material was found too.
    const isScanned = barcode && barcode === wanted.searchKey
    const material = found.get(materialId) ?? (isScanned ? materials.get(materialId) : undefined)
    if (!material) return []
    const { name: materialName, sn: materialSn, updateTime } = material
    return { skuId, storedNumber, materialName, materialSn, updateTime }
  })
  const { list, pager } = page(rows, query)
  // Full SKU rows are built after paging, and so only for those shown.
  const skus = list.map(({ skuId }) => pickedSku(materialSkus.get(skuId), storehouseId))
  return shownTo(session, { list: skus, pager })
})

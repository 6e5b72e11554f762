/*
 * Answers the questions that screens ask about materials: lists, sums, details, and look-ups by
 * barcode or number. Most answers take the same path: matching picks the materials, the functions
 * of rows add names and stock, page cuts out the part asked for, and shownTo removes costs from
 * those without the right. The imports without names are there for their effects, since loading
 * them registers further services and the opening stock.
 */
import {
  getMaterialIdByBarcode,
  getMaterialImgList,
  getMaterialInfo,
  getMaterialListForStoreOrder,
  getMaterialSkuList,
} from '@/areas/material/records/lookUps.api'
import {
  getMaterialDetail,
  getMaterialList,
  getMaterialSum,
  type MaterialQuery,
} from '@/areas/material/records/materials.api'
import type { Paging } from '@/api/reply'
import { accSum } from '@/common/decimals'
import { materialStock } from '../books/books'
import { sumOf } from '../books/lines'
import { page } from '../collection'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { matching } from './matching'
import { materials, materialSkus, materialSkusOf } from './materials'
import './openingStock'
import { materialDetail, materialRecord, materialRows, pickedSku, shownTo } from './rows'
import './saving'
import './specEditing'
import './stock'
import { materialCounts } from './stockChecks'

// A warehouse counts as used as soon as stock rows exist for it, even if their numbers add up to
// zero.
storehouses.usedBy('物料库存', ({ id }) => materialStock.rows({ storehouseId: id }).length > 0)

function listed(query: MaterialQuery, paging: Paging) {
  // Both limits are inclusive, and a missing one is open. Only an explicit showZero of 0 hides
  // materials without stock; when it is left out they stay.
  const { storehouseId, storeNumberLow = -Infinity, storeNumberTop = Infinity, showZero } = query
  const rows = materialRows(matching(query), storehouseId).filter(
    ({ stockNumber }) =>
      stockNumber >= storeNumberLow && stockNumber <= storeNumberTop && (showZero !== 0 || stockNumber !== 0),
  )
  // By the stock, users say.
  const isByStock = paging.sidx === 'number' || paging.sidx === 'storedNumber'
  // Rows carry their stock as stockNumber, so either name a screen may sort by is translated
  // before paging. The paging object is copied, not changed.
  return page(rows, isByStock ? { ...paging, sidx: 'stockNumber' } : paging)
}

serve(getMaterialList, ({ body, query, session }) => shownTo(session, listed(body, query)))
serve(getMaterialListForStoreOrder, ({ body, query, session }) => {
  const { list, pager } = listed(body, query)
  // Works on the page already cut, so counts are looked up just for the materials on it. A
  // material with no counts for this document passes through without the two extra fields.
  const rows = list.map(material => {
    const counts = materialCounts.of(body.affiliationId, materialSkusOf(material.id))
    if (!counts.length) return material
    const storeOrderSkuList = counts.map(({ skuId: materialSkuId, number }) => ({ materialSkuId, number }))
    const sumStoreOrderSkuNumber = sumOf(counts)
    return { ...material, sumStoreOrderSkuNumber, storeOrderSkuList }
  })
  return shownTo(session, { list: rows, pager })
})
serve(getMaterialSum, ({ body, session }) => {
  // The sums follow the open tab, because the body still holds its flag. The two counts below
  // start from the query without either flag and set one each. Stock limits of the query play no
  // part in these figures.
  const rows = materialRows(matching(body), body.storehouseId)
  // The tabs keep their numbers, whichever is open.
  const { isUnderwayIssue: _, isAbleIssue: __, ...everywhere } = body
  return shownTo(session, {
    sumStoredNumber: accSum(rows.map(({ stockNumber }) => stockNumber)),
    sumAvailableNumber: accSum(rows.map(({ sumAvailableNumber }) => sumAvailableNumber)),
    sumCost: accSum(rows.map(({ sumCost }) => sumCost)),
    underwayIssueCount: matching({ ...everywhere, isUnderwayIssue: 1 }).length,
    ableIssueCount: matching({ ...everywhere, isAbleIssue: 1 }).length,
  })
})

serve(getMaterialDetail, ({ body, session }) => shownTo(session, materialDetail(materials.get(body.id))))
serve(getMaterialInfo, ({ body: { id, state, storehouseId }, session }) => {
  // Without a state all SKUs that are not dropped are taken; the price range and the total stock
  // then cover just the SKUs picked here.
  const skus = materialSkusOf(id).filter(sku => state === undefined || sku.state === state)
  const picked = skus.map(sku => pickedSku(sku, storehouseId))
  const prices = picked.map(({ price = 0 }) => price)
  return shownTo(session, {
    ...materialRecord(materials.get(id)),
    minSkuPrice: Math.min(...prices),
    maxSkuPrice: Math.max(...prices),
    totalStoredNumber: accSum(picked.map(({ storedNumber }) => storedNumber)),
    materialSkuDTOList: picked,
  })
})

// The SKU's barcode is kept out of the query for materials, which knows only the material's own.
// Both conditions must hold: the SKU has the barcode, if one is given, and its material is among
// those found.
serve(getMaterialSkuList, ({ body: { skuBarcode, ...wanted }, query, session }) => {
  const ids = new Set(matching(wanted).map(({ id }) => id))
  const skus = materialSkus.where(skuBarcode ? { barcode: skuBarcode } : {})
  const found = skus.filter(({ materialId, isDropped }) => ids.has(materialId) && !isDropped)
  const rows = found.map(sku => pickedSku(sku, wanted.storehouseId))
  return shownTo(session, page(rows, query))
})

serve(getMaterialIdByBarcode, ({ query: { barcode } }) => {
  // A material's own barcode wins over that of a SKU, and null says that neither was found.
  // Dropped SKUs are passed over, as their barcodes may be in use elsewhere by now.
  const [sku] = materialSkus.where({ barcode, isDropped: false })
  return materials.where({ barcode })[0]?.id ?? sku?.materialId ?? null
})
serve(getMaterialImgList, ({ query: { materialSn } }) =>
  materials
    .where({ sn: materialSn })
    .flatMap(({ materialImgDTOList = [] }) => materialImgDTOList.map(({ url }) => ({ url }))),
)

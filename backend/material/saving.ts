/*
 * Creates, changes and deletes materials together with their SKUs, and answers the checks a form
 * makes beforehand. Insert and update both run through save, which checks the material, stores it
 * and then hands the SKUs to saveSkus. SKUs keep their ids across changes because stock and
 * documents refer to them, so one that is left out is marked as dropped and not removed. Deleting
 * is possible only while nothing refers to the material.
 */
import type { MaterialUnitConvert } from '@/areas/material/records/materials.api'
import {
  checkoutMaterialBarcode,
  checkoutMaterialSkuBarcode,
  checkoutMaterialSn,
  deleteMaterial,
  generateMaterialSn,
  insertMaterial,
  updateMaterial,
  type SavedMaterial,
  type SavedMaterialSku,
} from '@/areas/material/records/saving.api'
import { MAXSKUNUM } from '@/common/constants'
import { isEmptyValue } from '@/common/values'
import { materialRecords, materialStock } from '../books/books'
import { colors } from '../colorsAndSizes'
import { now } from '../company'
import { usages } from '../goods/bom'
import { orders } from '../production/orders'
import { purchases } from '../purchase/orders'
import { refuse, serve } from '../serve'
import { materialTypes } from './classes'
import { materials, materialSkus, materialSkusOf, type StoredMaterialSku } from './materials'

/**
 * Looks through materials and current SKUs alike, as both share one range of barcodes. Leaving out
 * a material also leaves out its SKUs, so these may carry the same barcode as the material.
 * Dropped SKUs no longer hold theirs.
 */
const isBarcodeTaken = (barcode: string, except: { material?: number; sku?: number }) =>
  materials.where({ barcode }).some(({ id }) => id !== except.material) ||
  materialSkus
    .where({ barcode, isDropped: false })
    .some(({ id, materialId }) => id !== except.sku && materialId !== except.material)

// True means taken. The id arrives as text; for a new material it becomes NaN, which equals no id,
// so every holder of the number counts as another.
serve(checkoutMaterialSn, ({ query: { materialSn, id } }) =>
  materials.where({ sn: materialSn }).some(other => other.id !== Number(id)),
)
serve(checkoutMaterialBarcode, ({ query: { barcode, id } }) =>
  isBarcodeTaken(barcode, { material: Number(id) }),
)
serve(checkoutMaterialSkuBarcode, ({ query: { barcode, id } }) =>
  isBarcodeTaken(barcode, { sku: Number(id) }),
)

serve(generateMaterialSn, () => {
  // Numbers of any other form count as 0: after M0007 and X12 comes M0008, and an empty collection
  // starts at M0001. Past M9999 the number simply grows longer.
  const numbers = materials.all().map(({ sn }) => Number(/^M(\d+)$/.exec(sn)?.[1] ?? 0))
  return `M${String(Math.max(0, ...numbers) + 1).padStart(4, '0')}`
})

/** Prices that are missing or empty stay what they were. */
function converted([convert]: MaterialUnitConvert[] = [], [old]: MaterialUnitConvert[] = []) {
  // Only the first conversion of each list is read, and the result holds just that one.
  if (!convert) return refuse('请填写单位换算')
  const { purchasePrice, cleanClothPrice = old?.cleanClothPrice } = convert
  // An empty price falls back to the old one just as a missing one does, whereas cleanClothPrice
  // above falls back only when it is undefined.
  const price = isEmptyValue(purchasePrice) ? old?.purchasePrice : purchasePrice
  return [{ ...convert, purchasePrice: price, cleanClothPrice }]
}

/**
 * The values are sorted as numbers, so their order in the request does not matter: colour 3 with
 * values 12 and 9 gives "3 9-12" either way.
 */
const kindOf = ({ colorId, materialSkuRelationPropertyDTOList: choices }: SavedMaterialSku) =>
  `${colorId} ${choices
    .map(({ propertyValueId }) => propertyValueId)
    .toSorted((a, b) => a - b)
    .join('-')}`

/** A SKU that comes back under the same colour and values is the old one, with all that documents know of it. */
function saveSkus(materialId: number, { enableSkuPrice, materialSkuDTOList }: SavedMaterial) {
  if (materialSkuDTOList.length > MAXSKUNUM) refuse(`单品数量不得超过${MAXSKUNUM}个`)
  // Dropped SKUs are included on purpose, so that a colour taken away and later added again finds
  // its former id.
  const all = materialSkus.where({ materialId })
  const byKind = new Map(all.map(sku => [kindOf(sku), sku]))
  const kept = new Set<number>()
  for (const [place, { id, ...sku }] of materialSkuDTOList.entries()) {
    if (sku.barcode && isBarcodeTaken(sku.barcode, { material: materialId, sku: id })) {
      refuse(`单品条码「${sku.barcode}」已存在`)
    }
    // An id in the request decides; without one, a SKU of the same colour and values is sought,
    // and failing that a new one is made.
    const old = id === undefined ? byKind.get(kindOf(sku)) : materialSkus.get(id)
    // The record is replaced as a whole, so place follows the order of the request and isDropped
    // is reset for a SKU that returns. A price of its own is kept only while the material has
    // prices per SKU; otherwise it is cleared and readers fall back to the material's.
    const fields: Omit<StoredMaterialSku, 'id'> = {
      ...sku,
      materialId,
      place,
      isDropped: false,
      price: enableSkuPrice ? (sku.price ?? old?.price) : undefined,
      materialSkuUnitConvertList: converted(sku.materialSkuUnitConvertList, old?.materialSkuUnitConvertList),
    }
    kept.add((old ? materialSkus.put({ ...fields, id: old.id }) : materialSkus.insert(fields)).id)
  }
  // What the request did not name is dropped, provided its stock over all warehouses is zero. A
  // negative sum stands in the way as well.
  for (const sku of all) {
    if (kept.has(sku.id) || sku.isDropped) continue
    if (materialStock.sum('number', { skuId: sku.id })) {
      refuse(`「${colors.find(sku.colorId)?.name}」的单品仍有库存，不能删除`)
    }
    materialSkus.put({ ...sku, isDropped: true })
  }
}

function save(body: SavedMaterial, id?: number) {
  const { materialSkuDTOList: _, ...fields } = body
  const old = materials.find(id)
  if (!fields.name.trim()) refuse('物料名称不能为空')
  // The result is not used; the look-up stands here for the check that the type exists.
  materialTypes.get(fields.materialTypeId)
  materials.refuseTwin('sn', fields.sn, '物料货号', id)
  if (fields.barcode && isBarcodeTaken(fields.barcode, { material: id })) {
    refuse(`物料条码「${fields.barcode}」已存在`)
  }
  // Price and conversion fall back to the old record, which is why it is read before the new one
  // replaces it. For a new material there is nothing to fall back to.
  const stored = {
    ...fields,
    price: fields.price ?? old?.price,
    materialUnitConvertList: converted(fields.materialUnitConvertList, old?.materialUnitConvertList),
    updateTime: now(),
  }
  // What the request leaves out is cleared.
  const saved = id === undefined ? materials.insert(stored) : materials.put({ ...stored, id })
  // Has to follow the saving of the material, since a new one has no id for its SKUs until then.
  saveSkus(saved.id, body)
  return saved.id
}

const right = { right: 'materialEdit' } as const
serve(insertMaterial, ({ body }) => save(body), right)
serve(updateMaterial, ({ body: { id, ...body } }) => save(body, materials.get(id).id), right)

/** Documents that name a material cannot do without it. */
function isUsed(materialId: number) {
  // Dropped SKUs are among these, because documents may still name them.
  const skuIds = new Set(materialSkus.where({ materialId }).map(({ id }) => id))
  const records = [...materialRecords.list('in').pending, ...materialRecords.list('out').pending]
  // A stock row is enough to count as use, even when its numbers add up to zero, as it shows that
  // the SKU has been moved. The other places are bills of material, pending records, production
  // orders and purchases.
  return (
    usages.where({ materialId }).length > 0 ||
    [...skuIds].some(skuId => materialStock.rows({ skuId }).length) ||
    records.some(({ asked }) => asked.some(({ skuId }) => skuIds.has(skuId))) ||
    orders
      .all()
      .some(({ content }) =>
        content.produceOrderGoodsMaterialList.some(link => skuIds.has(link.materialSkuId)),
      ) ||
    purchases
      .all()
      .some(({ materialPurchaseDetailDTOList: lines }) => lines.some(line => skuIds.has(line.materialSkuId)))
  )
}

serve(
  deleteMaterial,
  ({ body: { id } }) => {
    // A material in use is answered with false, not refused as an error, so the caller has to look
    // at the answer.
    if (isUsed(id)) return false
    for (const sku of materialSkusOf(id)) materialSkus.delete(sku.id)
    materials.delete(id)
    return true
  },
  right,
)

/*
 * Turns the editor's draft and SKU rows into the body that is sent to save a material.
 * `materialBody` puts it together: `fabricFigures` adds what the kind of fabric calls for,
 * `lowest` sums up the prices of SKUs, and `converted` shapes prices for the material and for each
 * row alike. Two filters decide what is left out: `filled` drops whatever is falsy, 0 included,
 * while `answered` drops only the empty string.
 */
import { toImageRecords, toFileRecords } from '@/common/attachments'
import { FABRIC_TYPE } from '@/common/fabric'
import type { MaterialDetail, MaterialUnitConvert } from '../records/materials.api'
import type { SavedMaterial, SavedMaterialSku } from '../records/saving.api'
import type { MaterialDraft, Prices } from './materialDraft'
import { fabricTypeOf } from './prices/priceCalculator'
import type { SkuRow } from './skus/skuRows'

/**
 * Mirrors the filters below for the type checker: any field may be missing, and none is an empty
 * string.
 */
type Filled<Fields> = { [Field in keyof Fields]?: Exclude<Fields[Field], ''> }

/** What is not set is not sent. */
const filled = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Filled<Fields>

/** A tube that weighs nothing is an answer too. */
const answered = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== '')) as Filled<Fields>

/**
 * Figures of another kind may linger in the draft after the type was changed; only those of the
 * present kind are sent, and none for a material that is no fabric.
 */
function fabricFigures(draft: MaterialDraft) {
  const { gramWeight, rollWeight, paperBucket, emptyGap, meterOutput, weight, emptyGapRate, qunce } = draft
  const fabricType = fabricTypeOf(draft)
  if (fabricType === FABRIC_TYPE.KNIT) {
    // A tube of 0 passes `answered` and is sent, whereas a roll weight of 0 is dropped by
    // `filled`.
    return {
      ...filled({ fabricType, gramWeight, rollWeight, meterOutput, netWeight: weight }),
      ...answered({ paperBucket, emptyGap }),
    }
  }
  return fabricType === FABRIC_TYPE.WOVEN ? filled({ fabricType, gramWeight, emptyGapRate, qunce }) : {}
}

/** The lowest price of each kind; an empty one counts as 0. */
function lowest(rows: readonly Prices[]): Prices {
  // One SKU without a price brings the result to 0: of 12, 15 and an empty one, 0 is the lowest.
  const least = (field: keyof Prices) => Math.min(...rows.map(row => row[field] || 0))
  return {
    purchasePrice: least('purchasePrice'),
    price: least('price'),
    fabricPrice: least('fabricPrice'),
    meterPrice: least('meterPrice'),
  }
}

/**
 * A material as it is saved. Choices that the loaded one had already keep their ids. Who may not see costs sends none:
 * the server keeps those that it has.
 */
export function materialBody(
  draft: MaterialDraft,
  rows: readonly SkuRow[],
  maySeeCosts: boolean,
  loaded?: MaterialDetail,
): SavedMaterial {
  const { id: materialId, enableSkuPrice, conversionRate } = draft
  // A new material has no `materialId` key at all, not one that is undefined.
  const ofMaterial = materialId === undefined ? {} : { materialId }
  const images = toImageRecords(draft.images, 'images', ofMaterial)
  const isKnit = fabricTypeOf(draft) === FABRIC_TYPE.KNIT
  // With prices by SKU, those in the draft itself are not used; the material then carries the
  // lowest of its rows.
  const prices = enableSkuPrice ? lowest(rows) : draft

  // Who sees costs sends an empty price as 0. For others the purchase price is an empty string and
  // the net price is missing, which keeps "not shown" apart from "costs nothing".
  const converted = ({ purchasePrice, fabricPrice }: Prices): MaterialUnitConvert => ({
    purchaseUnitId: draft.purchaseUnit?.id ?? 0,
    convertRate: conversionRate || 1,
    purchasePrice: maySeeCosts ? purchasePrice || 0 : '',
    ...(maySeeCosts && isKnit && { cleanClothPrice: fabricPrice || 0 }),
  })
  const materialRelationPropertyDTOList = draft.specs.flatMap(({ id: propertyNameId, selectSpecValueList }) =>
    selectSpecValueList.map(({ id: propertyValueId }) => {
      // Matched by spec and value together. A choice that was just added finds nothing and goes
      // without an id, as do all choices of a new or copied material.
      const same = loaded?.materialRelationPropertyDTOList.find(
        choice => choice.propertyNameId === propertyNameId && choice.propertyValueId === propertyValueId,
      )
      return { ...(same && { id: same.id }), propertyNameId, propertyValueId }
    }),
  )

  // Type -1 stands for none, as `draftOf` reads a negative one. Without prices by SKU, each row
  // repeats the unit prices of the draft and has no `price` of its own.
  return {
    name: draft.name,
    enableSkuPrice,
    materialTypeId: draft.type?.id ?? -1,
    sn: draft.sn,
    barcode: draft.barcode,
    supplierSn: draft.supplierSn,
    state: draft.state,
    remark: draft.remark,
    materialImgDTOList: images,
    materialAttachmentDTOList: toFileRecords(draft.files, ofMaterial),
    materialRelationColorDTOList: draft.colors.map(({ id: colorId, colorGroupId }) => {
      // Taking a colour away and choosing it again before saving keeps its id, since it is looked
      // up in the loaded record.
      const same = loaded?.materialRelationColorDTOList.find(color => color.colorId === colorId)
      return { ...(same && { id: same.id }), colorId, ...(colorGroupId && { colorGroupId }) }
    }),
    materialRelationPropertyDTOList,
    enableProperty: materialRelationPropertyDTOList.length ? 1 : 0,
    materialUnitConvertList: [converted(prices)],
    ...(maySeeCosts && { price: prices.price || 0 }),
    ...fabricFigures(draft),
    ...filled({
      fabricWidth: draft.fabricWidth,
      composition: draft.composition,
      postProcess: draft.postProcess,
      part: draft.part,
      categoryId: draft.category?.id,
      unitId: draft.unit?.id,
      defaultSupplierId: draft.defaultSupplier?.id,
      roundWay: draft.roundWay,
      multiplyingPower: draft.multiplyingPower,
      imgUrl: images[0]?.url,
    }),
    materialSkuDTOList: rows.map((row): SavedMaterialSku => ({
      ...(row.id !== undefined && { id: row.id }),
      colorId: row.colorId,
      supplierColor: row.supplierColor,
      barcode: row.barcode.trim(),
      state: row.state,
      materialSkuRelationPropertyDTOList: row.materialSkuRelationPropertyDTOList.map(
        ({ propertyNameId, propertyValueId }) => ({ propertyNameId, propertyValueId }),
      ),
      materialSkuUnitConvertList: [converted(enableSkuPrice ? row : draft)],
      ...(maySeeCosts && enableSkuPrice && { price: row.price || 0 }),
    })),
  }
}

/*
 * Holds materials and their SKUs in two collections, fills them from the fabric and trim seeds,
 * and guards the records they refer to. Each seed line becomes one material through enter, which
 * also makes a SKU for every colour in every value of its spec. Units, colours, types and
 * categories must be loaded first, since the seeds look up their ids by name. At the end those
 * collections learn how to tell that a material still uses one of their records.
 */
import type { MaterialRecord, MaterialSku, MaterialSpecChoice } from '@/areas/material/records/materials.api'
import { DAY } from '@/common/dates'
import { accMul } from '@/common/decimals'
import { uniqueArray } from '@/common/lists'
import { Collection } from '../collection'
import { colors } from '../colorsAndSizes'
import { units } from '../dictionaries'
import { idOf } from '../dictionaries/Dictionary'
import { paintOf } from '../goods/styleSeed'
import { ean13, skusOf, styles } from '../goods/styles'
import { pictureUrl } from '../server/pictures'
import { FABRIC, materialCategories, materialTypes, TRIM } from './classes'
import { fabricSeed, trimSeed } from './materialSeed'
import { materialSpecs, valuesOf } from './specs'

/**
 * SKUs live in a collection of their own and are joined in when a record is read, so the list is
 * left out here.
 */
export type StoredMaterial = Omit<MaterialRecord, 'materialSkuDTOList'> & { updateTime: number }

/**
 * Dropping a SKU instead of deleting it keeps its id valid for documents; current lists must
 * therefore filter on isDropped, as materialSkusOf does.
 */
export interface StoredMaterialSku extends MaterialSku {
  /** Among those of its material. */
  place: number
  /** Its material has lost the colour or value; old documents still name it. */
  isDropped: boolean
}

export const materials = new Collection<StoredMaterial>('物料')
export const materialSkus = new Collection<StoredMaterialSku>('物料单品')

export const materialSkusOf = (materialId: number) =>
  materialSkus.where({ materialId, isDropped: false }).toSorted((a, b) => a.place - b.place)

type Fields = Omit<
  StoredMaterial,
  | 'id'
  | 'sn'
  | 'state'
  | 'enableSkuPrice'
  | 'updateTime'
  | 'multiplyingPower'
  | 'materialImgDTOList'
  | 'materialRelationColorDTOList'
  | 'materialRelationPropertyDTOList'
>

/** Each colour in each value of the spec is a SKU. */
function enter(fields: Fields, colorIds: number[], values: MaterialSpecChoice[] = []) {
  // Counted before the insert, so the first material has place 0 and number M0001. Each later one
  // is dated a day further back, which makes a list sorted by latest change show the seeds in the
  // order they were entered.
  const place = materials.all().length
  const { id: materialId } = materials.insert({
    ...fields,
    sn: `M${String(place + 1).padStart(4, '0')}`,
    state: 1,
    enableSkuPrice: 0,
    multiplyingPower: 100,
    materialImgDTOList: fields.imgUrl ? [{ url: fields.imgUrl, showOrder: 0 }] : [],
    materialRelationColorDTOList: colorIds.map(colorId => ({ colorId })),
    materialRelationPropertyDTOList: values,
    updateTime: Date.now() - place * DAY,
  })
  // Without values there is one empty choice, not none; an empty list here would leave the
  // material without any SKU.
  const choices = values.length ? values.map(value => [value]) : [[]]
  const variants = colorIds.flatMap(colorId => choices.map(choice => ({ colorId, choice })))
  for (const [place, { colorId, choice }] of variants.entries()) {
    // Material 7 in two colours and two values gets SKUs 701 to 704, both values of the first
    // colour before those of the second. A hundred variants fit before the ids would run into
    // those of the next material. The ids are set by hand through put, so they do not depend on
    // what other materials have.
    const id = materialId * 100 + place + 1
    const barcode = ean13(10_000 + id)
    materialSkus.put({
      id,
      materialId,
      colorId,
      barcode,
      state: 1,
      place,
      isDropped: false,
      materialSkuRelationPropertyDTOList: choice,
    })
  }
}

/** Used by the metre, bought by the kilogram: ￥38 are ￥39.58 without tube and shortfall, for 3 metres. */
const KNIT = {
  fabricType: 1,
  gramWeight: 180,
  fabricWidth: 185,
  rollWeight: 25,
  paperBucket: 0.6,
  emptyGap: 0.4,
  netWeight: 24,
  meterOutput: 3,
  price: 13.19,
}
/**
 * A roll of 25 kg holds 24 kg of cloth once 0.6 for the tube and 0.4 for the shortfall are off: 38
 * × 25 / 24 = 39.5833. At 3 metres a kilogram that is 13.19 a metre, and 38 / 13.19 gives the rate
 * of 2.881.
 */
const BY_KILO = { purchaseUnitId: idOf(units, 'kg'), convertRate: 2.881, cleanClothPrice: 39.5833 }
const METRE = idOf(units, '米')
const WOVEN = { fabricType: 2, fabricWidth: 150, emptyGapRate: 100 }
const BY_METRE = { purchaseUnitId: METRE, convertRate: 1 }

for (const [name, category, defaultSupplierId, purchasePrice, palette, gramWeight] of fabricSeed) {
  // A number as palette is the id of a style, whose composition and distinct colours the cloth
  // takes over. Otherwise it is a text of colour names, and a standard composition is used.
  const [composition, colorIds] =
    typeof palette === 'number'
      ? [styles.get(palette).composition, uniqueArray(skusOf(palette).map(({ colorId }) => colorId))]
      : ['棉95% 氨纶5%', palette.split(' ').map(color => idOf(colors, color))]
  // A gramWeight in the seed marks woven cloth, bought and used by the metre at one price. Without
  // it the cloth is knit and takes all its figures from KNIT, with the seed's price as that of a
  // kilogram.
  enter(
    {
      name,
      materialTypeId: FABRIC,
      categoryId: idOf(materialCategories, category),
      defaultSupplierId,
      composition,
      imgUrl: pictureUrl('cloth', paintOf(colors.find(colorIds[0])?.name)),
      unitId: METRE,
      ...(gramWeight ? { ...WOVEN, gramWeight, price: purchasePrice } : KNIT),
      materialUnitConvertList: [{ ...(gramWeight ? BY_METRE : BY_KILO), purchasePrice }],
    },
    colorIds,
  )
}

/** The values in a text such as "长度 20cm 60cm". */
function valuesIn(text: string): MaterialSpecChoice[] {
  // The first word names the spec and the others are its values. A value the spec does not know is
  // skipped without a word, and the result follows the order of the spec, not of the text.
  const [specName = '', ...wanted] = text.split(' ')
  const propertyNameId = idOf(materialSpecs, specName)
  return valuesOf(propertyNameId)
    .filter(({ value }) => wanted.includes(value))
    .map(({ id: propertyValueId }) => ({ propertyNameId, propertyValueId }))
}

// Trims without a pack are bought in the unit they are used in, one at a time. With a pack holding
// 100 at 0.5 apiece, the purchase price is 50 and the convert rate 100.
for (const [name, category, defaultSupplierId, unit, price, spec, pack = { unit, holds: 1 }] of trimSeed) {
  const purchaseUnitId = idOf(units, pack.unit)
  const purchasePrice = accMul(price, pack.holds)
  enter(
    {
      name,
      materialTypeId: TRIM,
      categoryId: idOf(materialCategories, category),
      defaultSupplierId,
      imgUrl: category === '钮扣' ? pictureUrl('button', '#c9b79a') : undefined,
      unitId: idOf(units, unit),
      price,
      materialUnitConvertList: [{ purchaseUnitId, convertRate: pack.holds, purchasePrice }],
    },
    [idOf(colors, '均色')],
    spec ? valuesIn(spec) : [],
  )
}

const isHeldIn = (field: keyof StoredMaterial) => (record: { id: number }) =>
  materials.where({ [field]: record.id }).length > 0
units.usedBy('物料', isHeldIn('unitId'))
// Purchase units sit inside a list on each material, where a plain match on a field cannot reach
// them, so this needs a check of its own.
units.usedBy('物料', ({ id }) =>
  materials.all().some(material => material.materialUnitConvertList.some(unit => unit.purchaseUnitId === id)),
)
// Dropped SKUs count as well: old documents still show their colour.
colors.usedBy('物料', ({ id: colorId }) => materialSkus.where({ colorId }).length > 0)
materialTypes.usedBy('物料', isHeldIn('materialTypeId'))
materialCategories.usedBy('物料', isHeldIn('categoryId'))

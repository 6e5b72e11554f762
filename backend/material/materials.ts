import type { MaterialRecord, MaterialSku } from '@/areas/material/materials.api'
import { accMul } from '@/common/decimals'
import { Collection } from '../collection'
import { colors } from '../colorsAndSizes'
import { units } from '../dictionaries'
import { idOf } from '../dictionaries/Dictionary'
import { paintOf } from '../goods/styleSeed'
import { ean13, skusOf, styles } from '../goods/styles'
import { pictureUrl } from '../pictures'
import { FABRIC, materialCategories, materialSpecs, TRIM } from './classes'
import { fabricSeed, trimSeed } from './materialSeed'

/** As it is kept; names, colours and specs of its rows follow from other records. */
export type StoredMaterial = Omit<
  MaterialRecord,
  'materialRelationColorDTOList' | 'materialRelationPropertyDTOList' | 'materialSkuDTOList'
> & { updateTime: number }

export const materials = new Collection<StoredMaterial>('物料')
export const materialSkus = new Collection<MaterialSku>('物料单品')

export const materialSkusOf = (materialId: number) => materialSkus.where({ materialId })

const DAY = 24 * 60 * 60 * 1000

type Variant = Pick<MaterialSku, 'colorId' | 'materialSkuRelationPropertyDTOList'>

function enter(
  material: Omit<StoredMaterial, 'id' | 'sn' | 'state' | 'enableSkuPrice' | 'updateTime'>,
  variants: Variant[],
) {
  const place = materials.all().length
  const { id } = materials.insert({
    ...material,
    sn: `M${String(place + 1).padStart(4, '0')}`,
    state: 1,
    enableSkuPrice: 0,
    updateTime: Date.now() - place * DAY,
  })
  for (const [index, variant] of variants.entries()) {
    const skuId = id * 100 + index + 1
    materialSkus.put({ ...variant, id: skuId, materialId: id, barcode: ean13(10_000 + skuId), state: 1 })
  }
}

const inColors = (ids: number[]): Variant[] =>
  [...new Set(ids)].map(colorId => ({ colorId, materialSkuRelationPropertyDTOList: [] }))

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
const BY_KILO = { purchaseUnitId: idOf(units, 'kg'), convertRate: 2.881, cleanClothPrice: 39.5833 }
const WOVEN = { fabricType: 2, fabricWidth: 150, emptyGapRate: 100 }
const METRE = idOf(units, '米')

for (const [name, category, defaultSupplierId, purchasePrice, palette, gramWeight] of fabricSeed) {
  const [composition, colorIds] =
    typeof palette === 'number'
      ? [styles.get(palette).composition, skusOf(palette).map(({ colorId }) => colorId)]
      : ['棉95% 氨纶5%', palette.split(' ').map(color => idOf(colors, color))]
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
      materialUnitConvertList: [
        { ...(gramWeight ? { purchaseUnitId: METRE, convertRate: 1 } : BY_KILO), purchasePrice },
      ],
    },
    inColors(colorIds),
  )
}

const plain = idOf(colors, '均色')

/** One SKU for each value of a spec, such as "长度 20cm 60cm". */
function inSpec(text: string): Variant[] {
  const [specName = '', ...wanted] = text.split(' ')
  const { id: propertyNameId, propertyValueGroupDTOList } = materialSpecs.get(idOf(materialSpecs, specName))
  return propertyValueGroupDTOList
    .flatMap(group => group.propertyValueDTOList)
    .filter(({ value }) => wanted.includes(value))
    .map(({ id: propertyValueId }) => ({
      colorId: plain,
      materialSkuRelationPropertyDTOList: [{ propertyNameId, propertyValueId }],
    }))
}

for (const [name, category, defaultSupplierId, unit, price, spec, pack = { unit, holds: 1 }] of trimSeed) {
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
      materialUnitConvertList: [
        { purchaseUnitId: idOf(units, pack.unit), convertRate: pack.holds, purchasePrice },
      ],
    },
    spec ? inSpec(spec) : inColors([plain]),
  )
}

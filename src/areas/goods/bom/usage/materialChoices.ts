/*
 * Links a material to the rows in which its usage is entered. `materialChoices` derives the
 * colours, specs, prices and rate that a material offers, and `newRow` uses them to fill in a
 * further row as far as it can. On the way back `usageFault` names the first obstacle, and
 * `usageLines` turns the rows into lines per size. Ask `usageFault` first: `usageLines` does not
 * complain, but writes 0 for a missing SKU or garment colour.
 */
import type { MaterialInfo } from '@/areas/material'
import { fabricTypeName } from '@/common/fabric'
import { uniqueArray } from '@/common/lists'
import { accAdd, toNumberOrZero } from '@/common/decimals'
import type { KeyedValue } from '../../record/styleValues'
import { specOf, type BomLine } from '../bomLine'
import { purchaseFromPrice, sizeKeysOf, twinsOf, type UsageRow } from './usageRows'

/** What a row can choose of a material, and what the choice says of it. */
export function materialChoices(material: MaterialInfo) {
  // Adds the spec as one text, because rows hold the colour and spec as texts and a SKU is found
  // by comparing these.
  const skus = material.materialSkuDTOList.map(sku => ({
    ...sku,
    ...specOf(sku.materialSkuRelationPropertyDTOList),
  }))
  // Undefined when the material has no purchase unit; the rate then falls back to 1.
  const [purchase] = material.materialUnitConvertList

  const skuOf = ({ matColor, matSpec }: Pick<UsageRow, 'matColor' | 'matSpec'>) =>
    skus.find(sku => sku.colorName === matColor && sku.matSpec === matSpec)

  return {
    colors: uniqueArray(skus.map(({ colorName = '' }) => colorName)),
    specs: uniqueArray(skus.map(({ matSpec }) => matSpec)),
    /** All there is to choose is that there is no spec. */
    noSpec: skus.every(({ noSpec }) => noSpec),
    skuOf,
    pricesOf(
      row: Pick<UsageRow, 'matColor' | 'matSpec'>,
    ): Pick<UsageRow, 'price' | 'purchasePrice'> | undefined {
      // Undefined tells the caller that colour and spec do not yet name a SKU, which differs from
      // a SKU without a price.
      const sku = skuOf(row)
      if (!sku) return undefined
      // Both prices come from the same source, either the SKU or the material as a whole, and are
      // never mixed.
      return material.enableSkuPrice
        ? { price: sku.price, purchasePrice: sku.materialSkuUnitConvertList?.[0]?.purchasePrice }
        : { price: material.price, purchasePrice: purchase?.purchasePrice }
    },
    rate: toNumberOrZero(purchase?.convertRate) || 1,
  }
}

export type MaterialChoices = ReturnType<typeof materialChoices>

type Beginning = Pick<UsageRow, 'supplierId' | 'supplierName' | 'materialTypeId' | 'materialTypeName'>

/** A further row; with a colour of the garment it takes the colour of the material that is called like it. */
export function newRow(
  material: MaterialInfo,
  choices: MaterialChoices,
  rows: readonly UsageRow[],
  sizes: readonly KeyedValue[],
  beginning: Beginning,
  color?: KeyedValue,
): UsageRow {
  // With no second colour there is nothing to compare, so the only colour is taken whatever the
  // garment's is called.
  const [onlyColor, secondColor] = choices.colors
  // 深卡其 is also called like 卡其, but only where there is no 深卡其.
  const alike = ({ name }: KeyedValue) =>
    choices.colors.find(matColor => matColor === name) ??
    choices.colors.find(matColor => matColor.includes(name) || name.includes(matColor))
  // Each field starts from the best guess at hand: the rate of the first row, so that a material
  // keeps one rate, and part and post-process of the last row, which saves typing them again. What
  // cannot be told stays empty, such as the spec when there are several.
  const row: UsageRow = {
    colorKey: color?.id,
    proColor: color?.name ?? '',
    matColor: (secondColor === undefined ? onlyColor : color && alike(color)) ?? '',
    matSpec: (choices.specs.length === 1 && choices.specs[0]) || '',
    noSpec: choices.noSpec,
    avgNumber: '',
    ...beginning,
    price: material.price,
    conversionRate: rows[0]?.conversionRate ?? choices.rate,
    materialPart: rows.at(-1)?.materialPart || material.part || '',
    materialPostProcess: rows.at(-1)?.materialPostProcess || material.postProcess || '',
  }
  // Every size gets its key at once, even without an amount.
  for (const { id } of sizes) row[`${id}`] = ''
  // Can only be looked up now, as the twins are found by what the finished row holds.
  const [twin] = twinsOf(rows, row)
  const prices = choices.pricesOf(row)
  // A twin goes first, because its price may have been changed by hand: at 2.5 in the other rows,
  // the new row gets 2.5 and not the material's price. Its supplier also replaces the one from
  // `beginning`.
  if (twin) {
    const { supplierId, supplierName, price, purchasePrice } = twin
    Object.assign(row, { supplierId, supplierName, price, purchasePrice })
  } else if (prices) Object.assign(row, prices)
  else purchaseFromPrice(row)
  return row
}

/** Why the rows cannot be taken over. */
export function usageFault(material: MaterialInfo, { skuOf }: MaterialChoices, rows: readonly UsageRow[]) {
  // Stops at the first fault of the first faulty row. The SKU is checked last, since it can only
  // be found once colour and spec are both filled in.
  for (const row of rows) {
    if (row.colorKey === undefined) return '请选择成品颜色！'
    if (!row.matColor) return '请选择物料颜色！'
    if (!row.matSpec) return '请选择物料规格！'
    // Both are filled in, but the material has no SKU that pairs them.
    if (!skuOf(row)) return `物料“${material.name}”颜色或规格发生变化，请重新选择物料颜色或规格！`
  }
  return undefined
}

/**
 * The rows as lines, one for each size; rows that say the same twice become one. What is lost of a material does not
 * stand in the rows: it stays as it was.
 */
export function usageLines(
  material: MaterialInfo,
  { skuOf }: MaterialChoices,
  rows: readonly UsageRow[],
  sizes: readonly KeyedValue[],
  before: readonly BomLine[],
): BomLine[] {
  // Ids are numbers here while the size keys of a row are strings, hence the conversions below.
  const names = new Map(sizes.map(({ id, name }) => [id, name]))
  // A map keeps the order of insertion, so the lines follow the rows and, within a row, its sizes.
  const lines = new Map<string, BomLine>()

  for (const row of rows) {
    const materialSkuId = skuOf(row)?.id ?? 0
    // Rates come from an earlier line of the same SKU, else from the first earlier line, else they
    // stay undefined.
    const { materialLossRate, shrinkRate } =
      before.find(line => line.materialSkuId === materialSkuId) ?? before[0] ?? {}
    for (const size of sizeKeysOf(row)) {
      const number = row[size] ?? ''
      // As JSON the parts keep their borders, so a comma typed into a part cannot make two
      // different rows look alike. Price and supplier are left out: where rows merge, those of the
      // first row stand.
      const key = JSON.stringify([
        row.colorKey,
        size,
        materialSkuId,
        row.materialPart,
        row.materialPostProcess,
      ])
      const same = lines.get(key)
      if (same) {
        // Changes the line already in the map: 1 and 0.1 become 1.1. An empty amount adds 0, but a
        // line that is never merged keeps its empty text.
        same.number = accAdd(toNumberOrZero(same.number), toNumberOrZero(number))
        continue
      }
      const {
        supplierId,
        supplierName,
        materialTypeId,
        materialTypeName,
        materialPart,
        materialPostProcess,
      } = row
      // Emptied prices become 0 and a rate of 0 becomes 1. The size name falls back to the earlier
      // lines, for sizes that are not in the given list.
      lines.set(key, {
        materialId: material.id,
        materialSkuId,
        goodsColorId: row.colorKey ?? 0,
        goodsSizeId: Number(size),
        number,
        supplierId,
        supplierName,
        materialTypeId,
        materialTypeName,
        materialPart,
        materialPostProcess,
        price: row.price === '' ? 0 : row.price,
        purchasePrice: row.purchasePrice === '' ? 0 : row.purchasePrice,
        conversionRate: toNumberOrZero(row.conversionRate) || 1,
        proColor: row.proColor,
        proSize:
          names.get(Number(size)) ?? before.find(line => line.goodsSizeId === Number(size))?.proSize ?? '',
        matColor: row.matColor,
        matSpec: row.matSpec,
        noSpec: row.noSpec,
        name: material.name,
        materialSn: material.sn,
        unitName: material.unitName,
        purchaseUnitName: material.materialUnitConvertList[0]?.purchaseUnitName,
        fabricTypeName: fabricTypeName(material.fabricType),
        materialFabricWidth: material.fabricWidth,
        materialGramWeight: material.gramWeight,
        materialQunce: material.qunce,
        materialComposition: material.composition,
        materialLossRate,
        shrinkRate,
      })
    }
  }
  return [...lines.values()]
}

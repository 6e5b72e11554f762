import type { GoodsMaterialLink } from '@/areas/goods'
import { accDiv, accMul, cutDecimals, toNumberOrZero } from '@/common/decimals'
import { fabricTypeName, rateOf } from '@/common/fabric'
import type { Quantities } from '@/kit/table/skuQuantities'
import type { OrderMaterialLine } from '../../record/produceOrderSave'
import type { OrderBom } from './orderBom'

/** Usages are summed as whole numbers: an order has thousands, and decimals are slow. */
const UNITS = 1_000_000
const unitsOf = ({ number }: GoodsMaterialLink) => Math.round(toNumberOrZero(number) * UNITS)

const distinct = (texts: (string | undefined)[]) => [...new Set(texts.filter(Boolean))].join(',')

function textsOf(link: GoodsMaterialLink, used: readonly GoodsMaterialLink[]) {
  const specs = link.materialSkuPropertyList ?? []
  const units = used.reduce((sum, one) => sum + unitsOf(one), 0)
  // Several parts of one piece may be of the same material.
  const pieces = new Set(used.map(({ goodsSkuId }) => goodsSkuId)).size
  return {
    name: link.materialName ?? '',
    supplierName: link.supplierName,
    fabricTypeName: fabricTypeName(link.fabricType),
    matColor: link.materialColor,
    noSpec: specs.length === 0,
    matSpec: specs.map(({ propertyValue }) => propertyValue).join('/') || '默认',
    goodsColorNamesStr: distinct(used.map(({ goodsSkuDTO }) => goodsSkuDTO?.colorName)),
    goodsSizeNamesStr: distinct(used.map(({ goodsSkuDTO }) => goodsSkuDTO?.sizeName)),
    materialFabricWidth: link.materialFabricWidth,
    materialGramWeight: link.materialGramWeight,
    materialQunce: link.materialQunce,
    materialComposition: link.materialComposition,
    materialPart: distinct(used.map(({ materialPart }) => materialPart)),
    materialPostProcess: distinct(used.map(({ materialPostProcess }) => materialPostProcess)),
    materialUnit: link.materialUnit,
    materialPurchaseUnit: link.materialSkuUnitConvertList?.[0]?.purchaseUnitName,
    avgGoodsNumber: pieces ? accDiv(accDiv(units, UNITS), pieces, 4) : 0,
  }
}

/** One material SKU, with what the table tells of it. */
interface MaterialUsage {
  link: GoodsMaterialLink
  texts: ReturnType<typeof textsOf>
  /** The SKUs that take some, by their place in `skuIds`, and how much each takes. */
  places: Uint32Array
  units: Float64Array
}

export interface BomUsages {
  /** Of all SKUs that need material. */
  skuIds: number[]
  materials: MaterialUsage[]
}

/** All that does not depend on the quantities, so that these are quickly multiplied. */
export function materialUsages(links: readonly GoodsMaterialLink[]): BomUsages {
  const byMaterial = new Map<number, [GoodsMaterialLink, ...GoodsMaterialLink[]]>()
  const placeOf = new Map<number, number>()
  for (const link of links) {
    if (!placeOf.has(link.goodsSkuId)) placeOf.set(link.goodsSkuId, placeOf.size)
    const own = byMaterial.get(link.materialSkuId)
    if (own) own.push(link)
    else byMaterial.set(link.materialSkuId, [link])
  }
  const materials = Array.from(byMaterial.values(), own => {
    const used = own.filter(link => unitsOf(link) !== 0)
    return {
      link: own[0],
      texts: textsOf(own[0], used),
      places: Uint32Array.from(used, ({ goodsSkuId }) => placeOf.get(goodsSkuId) ?? 0),
      units: Float64Array.from(used, unitsOf),
    }
  })
  return { skuIds: [...placeOf.keys()], materials }
}

/** What the order needs of each material; money has that many decimals. */
export function materialNeeds(
  { skuIds, materials }: BomUsages,
  quantities: Quantities,
  values: OrderBom['values'],
  decimals: number,
): OrderMaterialLine[] {
  const pieces = Float64Array.from(skuIds, id => quantities.get(id) ?? 0)
  return materials.map(({ link, places, units }) => {
    const { materialId, materialSkuId, supplierId = 0 } = link
    const { price, purchasePrice, convertRate, remark } = { ...link, ...values.get(materialSkuId) }
    const sum = units.reduce((sum, unit, index) => sum + unit * Number(pieces[Number(places[index])]), 0)
    const number = accDiv(sum, UNITS)
    const cost = () => cutDecimals(accMul(number, cutDecimals(price, decimals)), decimals)
    const amount = price === undefined ? undefined : cost()
    return {
      supplierId,
      materialId,
      materialSkuId,
      number,
      price,
      purchasePrice,
      convertRate,
      amount,
      remark,
    }
  })
}

/** The rows of the table. */
export const needRows = (
  { materials }: BomUsages,
  needs: readonly OrderMaterialLine[],
  values: OrderBom['values'],
) =>
  needs.map((need, index) => {
    const { link, texts } = materials[index] as MaterialUsage
    const now = { ...link, ...values.get(need.materialSkuId) }
    const { materialTypeId, materialTypeName, materialAvailableNumber = 0 } = now
    const purchaseNumber = accDiv(need.number, rateOf(need.convertRate), 4)
    return { ...texts, ...need, materialTypeId, materialTypeName, materialAvailableNumber, purchaseNumber }
  })

export type NeedRow = ReturnType<typeof needRows>[number]

/** What each SKU takes, as the order keeps it: with what that costs for all its pieces. */
export function savedLinks({ links, values }: OrderBom, quantities: Quantities): GoodsMaterialLink[] {
  // Most SKUs take the same.
  const known = new Map<string, number>()
  function amountOf(pieces: number, usage: number, price: number) {
    const key = `${pieces}:${usage}:${price}`
    const amount = known.get(key) ?? accMul(accMul(pieces, usage), price)
    known.set(key, amount)
    return amount
  }
  return links.map(link => {
    const saved = { ...link, ...values.get(link.materialSkuId) }
    const pieces = quantities.get(link.goodsSkuId) ?? 0
    const { number, price } = saved
    return {
      ...saved,
      amount: price === undefined ? undefined : amountOf(pieces, toNumberOrZero(number), price),
    }
  })
}

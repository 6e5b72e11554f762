import type { GoodsMaterialLink } from '@/areas/goods'
import { accDiv, accMul, accSum, cutDecimals, toNumberOrZero } from '@/common/decimals'
import { fabricTypeName, rateOf } from '@/common/fabric'
import type { Quantities } from '@/kit/table/skuQuantities'
import type { OrderMaterialLine } from '../../record/produceOrderSave'
import type { MaterialValues, OrderBom } from './orderBom'

/** Usages are summed as whole numbers: an order has thousands, and decimals are slow. */
const UNITS = 1_000_000

/** One material SKU, and what each SKU of the style takes of it. */
export interface MaterialUsage {
  link: GoodsMaterialLink
  skuIds: number[]
  units: number[]
  /** What all SKUs have in common for the table. */
  texts: ReturnType<typeof textsOf>
}

const distinct = (texts: (string | undefined)[]) => [...new Set(texts.filter(Boolean))].join(',')

function textsOf(link: GoodsMaterialLink, used: readonly GoodsMaterialLink[]) {
  const specs = link.materialSkuPropertyList ?? []
  const usage = accSum(used.map(({ number }) => number))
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
    materialAvailableNumber: link.materialAvailableNumber ?? 0,
    avgGoodsNumber: used.length ? accDiv(usage, used.length, 4) : 0,
  }
}

/** All that does not depend on the quantities. */
export function materialUsages(links: readonly GoodsMaterialLink[]): MaterialUsage[] {
  const byMaterial = new Map<number, GoodsMaterialLink[]>()
  for (const link of links) {
    const own = byMaterial.get(link.materialSkuId)
    if (own) own.push(link)
    else byMaterial.set(link.materialSkuId, [link])
  }
  return Array.from(byMaterial.values(), own => {
    const used = own.filter(({ number }) => toNumberOrZero(number) !== 0)
    const link = own[0] as GoodsMaterialLink
    return {
      link,
      skuIds: used.map(({ goodsSkuId }) => goodsSkuId),
      units: used.map(({ number }) => Math.round(Number(number) * UNITS)),
      texts: textsOf(link, used),
    }
  })
}

/** One row of the table. */
export type MaterialNeed = ReturnType<typeof materialNeeds>[number]

/** What the order needs of each material; money has that many decimals. */
export function materialNeeds(
  usages: readonly MaterialUsage[],
  quantities: Quantities,
  values: OrderBom['values'],
  places: number,
) {
  return usages.map(({ link, skuIds, units, texts }) => {
    let sum = 0
    for (const [index, skuId] of skuIds.entries())
      sum += (quantities.get(skuId) ?? 0) * (units[index] as number)
    const { materialId, materialSkuId, supplierId = 0 } = link
    const { price, purchasePrice, convertRate, remark, materialTypeId, materialTypeName } = link
    const own: MaterialValues = {
      ...{ price, purchasePrice, convertRate, remark, materialTypeId, materialTypeName },
      ...values.get(materialSkuId),
    }
    const number = accDiv(sum, UNITS)
    return {
      ...texts,
      materialId,
      materialSkuId,
      supplierId,
      ...own,
      number,
      purchaseNumber: accDiv(number, rateOf(own.convertRate), 4),
      cost:
        own.price === undefined
          ? undefined
          : cutDecimals(accMul(number, cutDecimals(own.price, places)), places),
    }
  })
}

/** The bill of material as the order keeps it. */
export function savedMaterials({ links }: OrderBom, quantities: Quantities, needs: readonly MaterialNeed[]) {
  const bySku = new Map(needs.map(need => [need.materialSkuId, need]))
  return {
    materialList: needs.map(
      ({
        supplierId,
        materialId,
        materialSkuId,
        number,
        price,
        purchasePrice,
        convertRate,
        cost,
        remark,
      }) => ({
        supplierId,
        materialId,
        materialSkuId,
        number,
        price,
        purchasePrice,
        convertRate,
        amount: cost,
        remark,
      }),
    ) satisfies OrderMaterialLine[],
    produceOrderGoodsMaterialList: links.map(link => {
      const { price, purchasePrice, convertRate, remark, materialTypeId, materialTypeName } =
        bySku.get(link.materialSkuId) ?? link
      const pieces = quantities.get(link.goodsSkuId) ?? 0
      const amount =
        price === undefined ? undefined : accMul(accMul(pieces, toNumberOrZero(link.number)), price)
      return { ...link, price, purchasePrice, convertRate, remark, materialTypeId, materialTypeName, amount }
    }),
  }
}

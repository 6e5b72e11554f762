import { accDiv, accSum, cutDecimals, toNumberOrZero } from '@/common/decimals'
import { fabricTypeName } from '@/common/fabric'
import type { GoodsMaterial, GoodsMaterialBody } from './bom.api'

/** How much of one material SKU goes into one piece of one colour and size, with what the table tells of it. */
export interface BomLine extends Omit<GoodsMaterialBody, 'convertRate'> {
  /** Base units in one purchase unit. */
  conversionRate?: number
  supplierName?: string
  materialTypeName?: string
  name: string
  materialSn?: string
  /** Names of the colours of garment and material. */
  proColor: string
  proSize: string
  matColor?: string
  matSpec: string
  noSpec: boolean
  fabricTypeName?: string
  materialFabricWidth?: number
  materialGramWeight?: number
  materialQunce?: number
  materialComposition?: string
  unitName?: string
  purchaseUnitName?: string
  /** In percent. */
  materialLossRate?: number
  shrinkRate?: number
}

/** The spec of a material SKU in one text. */
export function specOf(choices: readonly { propertyValue?: string }[] = []) {
  const noSpec = choices.length === 0
  return { noSpec, matSpec: noSpec ? '默认' : choices.map(({ propertyValue }) => propertyValue).join('/') }
}

export function toBomLine(loaded: GoodsMaterial): BomLine {
  const { goodsSkuDTO, materialSkuDTO, convertRate } = loaded
  return {
    // A style has thousands of lines, and to leave fields out takes much longer than to copy all.
    ...loaded,
    conversionRate: convertRate,
    goodsColorId: goodsSkuDTO.colorId,
    goodsSizeId: goodsSkuDTO.sizeId,
    proColor: goodsSkuDTO.colorName,
    proSize: goodsSkuDTO.sizeName,
    name: materialSkuDTO.materialName,
    materialSn: materialSkuDTO.materialSn,
    matColor: materialSkuDTO.colorName,
    ...specOf(materialSkuDTO.materialSkuRelationPropertyDTOList),
    fabricTypeName: fabricTypeName(materialSkuDTO.fabricType),
    unitName: materialSkuDTO.unitName,
    purchaseUnitName: materialSkuDTO.materialSkuUnitConvertList?.[0]?.purchaseUnitName,
  }
}

export const fromBomLine = (line: BomLine): GoodsMaterialBody => ({
  supplierId: line.supplierId,
  materialId: line.materialId,
  materialSkuId: line.materialSkuId,
  number: line.number,
  purchasePrice: line.purchasePrice,
  price: line.price,
  convertRate: line.conversionRate,
  goodsSizeId: line.goodsSizeId,
  goodsColorId: line.goodsColorId,
  materialTypeId: line.materialTypeId,
  materialPostProcess: line.materialPostProcess,
  materialPart: line.materialPart,
})

/** The lines with those of one material replaced; the materials stand in the order in which they were entered. */
export const withMaterial = (lines: readonly BomLine[], materialId: number, own: readonly BomLine[]) =>
  [...lines.filter(line => line.materialId !== materialId), ...own].sort(
    (a, b) => a.materialId - b.materialId,
  )

/** What a piece takes of the material on average, among the colours and sizes that take some. */
export function averageOf(lines: readonly BomLine[], materialId: number) {
  const used = lines.filter(line => line.materialId === materialId && toNumberOrZero(line.number) !== 0)
  const pieces = new Set(used.map(({ goodsColorId, goodsSizeId }) => `${goodsColorId}:${goodsSizeId}`)).size
  return pieces ? cutDecimals(accDiv(accSum(used.map(({ number }) => number)), pieces), 4) : 0
}

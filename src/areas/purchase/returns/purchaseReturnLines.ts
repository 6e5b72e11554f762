import type { NewMaterialLine } from '@/areas/material'
import type { SpecValue } from '@/areas/warehouse-docs'
import { accDiv, accMul, accSum, toNumberOrZero } from '@/common/decimals'
import { fabricTypeName, isAtRate, rateOf, unitsAt } from '@/common/fabric'
import { roundDecimal } from '@/store/materialNumbers'
import { describedLine } from '../order/purchaseRow'
import type { PurchaseLine, PurchaseOrder } from '../purchases.api'
import type { PurchaseReturnLine, PurchaseReturnLineSave } from './purchaseReturns.api'

type Figure = number | ''

/** A SKU that goes back to its supplier; field names are those of the columns. */
export interface ReturnLine {
  materialId: number
  materialSkuId: number
  imgUrl?: string
  material: string
  materialSn?: string
  materialColor?: string
  materialSpec: string
  noSpec: boolean
  fabricTypeName: string
  supplierColor?: string
  materialComposition?: string
  /** In the unit of the supplier, at his price. */
  purchaseRefundNumber: Figure
  purchaseUnitId?: number
  purchaseUnit?: string
  price: Figure
  /** Base units in one of those; 0 counts as 1. */
  convertRate: Figure
  /** In base units. */
  quantity: Figure
  basePrice: Figure
  unitId?: number
  unit?: string
  /** Had come in with the purchase, in both units. */
  purchaseInstore?: number
  instore?: number
  /** Has left the warehouse, in both units. */
  purchaseOutStore?: number
  outstore?: number
}

/** At the price of the supplier. */
export const amountOf = ({ purchaseRefundNumber, price }: ReturnLine) =>
  roundDecimal(accMul(purchaseRefundNumber || 0, price || 0))

const specText = (specs: readonly SpecValue[] = []) => ({
  materialSpec: specs.map(({ propertyValue }) => propertyValue).join('-') || '默认',
  noSpec: !specs.length,
})

export const savedLine = (line: PurchaseReturnLine): ReturnLine => ({
  ...specText(line.propertyList),
  materialId: line.materialId,
  materialSkuId: line.materialSkuId,
  imgUrl: line.materialImgUrl,
  material: line.materialName,
  materialSn: line.materialSn,
  materialColor: line.colorName,
  fabricTypeName: fabricTypeName(line.fabricType),
  supplierColor: line.materialSkuSupplierColor,
  materialComposition: line.materialComposition,
  purchaseRefundNumber: line.purchaseRefundNumber,
  purchaseUnitId: line.purchaseRefundUnitId,
  purchaseUnit: line.purchaseRefundUnitName,
  price: line.purchaseRefundPrice,
  convertRate: line.convertRate,
  quantity: line.refundNumber,
  basePrice: line.currentPrice,
  unitId: line.baseUnitId,
  unit: line.baseUnitName,
  purchaseInstore: line.purchaseUnitStoreInNumber,
  instore: line.purchaseStoreInNumber ?? 0,
  purchaseOutStore: line.purchaseRefundStoreOutNumber,
  outstore: line.storeOutNumber ?? 0,
})

/** Prices, and base units in a purchase unit: as many as have come in it, where that was another number than ordered. */
function termsOf({ storeInNumber, purchaseStoreInNumber, convertRate, ...line }: PurchaseLine) {
  const price = line.purchaseRealPrice ?? line.purchasePrice
  const come = toNumberOrZero(purchaseStoreInNumber)
  if (!come || isAtRate(storeInNumber, come, convertRate))
    return { price, convertRate, basePrice: line.currentPrice ?? line.originalPrice ?? 0 }
  const rate = accDiv(storeInNumber, come, 4)
  return { price, convertRate: rate, basePrice: roundDecimal(accDiv(price || 0, rateOf(rate))) }
}

/** Of a purchase, all that has come in; what is still on its way cannot go back. */
export const boughtLines = ({ materialPurchaseDetailDTOList: lines }: PurchaseOrder): ReturnLine[] =>
  lines.map(describedLine).map(line => ({
    ...specText(line.materialSkuRelationPropertyDTOList),
    materialId: line.materialId,
    materialSkuId: line.materialSkuId,
    imgUrl: line.imgUrl,
    material: line.materialName,
    materialSn: line.materialSn,
    materialColor: line.colorName,
    fabricTypeName: line.fabricTypeName,
    supplierColor: line.supplierColor,
    materialComposition: line.materialComposition,
    purchaseRefundNumber: line.purchaseStoreInNumber,
    purchaseUnitId: line.purchaseUnitId,
    purchaseUnit: line.purchaseUnitName,
    ...termsOf(line),
    quantity: line.storeInNumber,
    unitId: line.baseUnitId,
    unit: line.baseUnitName,
    purchaseInstore: line.purchaseStoreInNumber,
    instore: line.storeInNumber,
  }))

/** As somebody has picked or scanned it, with the prices and units of its record. */
export function addedLine({ sku, materialSkuId, number, price = 0 }: NewMaterialLine): ReturnLine {
  const [convert] = sku.materialSkuUnitConvertList ?? []
  const convertRate = convert?.convertRate ?? 1
  return {
    ...specText(sku.materialSkuRelationPropertyDTOList),
    materialId: sku.materialId,
    materialSkuId,
    imgUrl: sku.imgUrl,
    material: sku.materialName,
    materialSn: sku.materialSn,
    materialColor: sku.colorName,
    fabricTypeName: fabricTypeName(sku.fabricType),
    supplierColor: sku.supplierColor,
    materialComposition: sku.composition,
    purchaseRefundNumber: accDiv(number, rateOf(convertRate), 4),
    purchaseUnitId: convert?.purchaseUnitId,
    purchaseUnit: convert?.purchaseUnitName,
    price: convert?.purchasePrice ?? '',
    convertRate,
    quantity: number,
    basePrice: price,
    unitId: sku.unitId,
    unit: sku.unitName,
  }
}

/** Makes the other figures of a line follow the one that was typed. */
export function follow(line: ReturnLine, edited: string) {
  const rate = rateOf(line.convertRate)
  const { toBase, toPurchase } = unitsAt(rate, line.instore, line.purchaseInstore)
  if (edited === 'price' || edited === 'convertRate')
    line.basePrice = roundDecimal(accDiv(line.price || 0, rate))
  if (edited === 'basePrice') line.price = roundDecimal(accMul(line.basePrice || 0, rate))
  if (edited === 'quantity') line.purchaseRefundNumber = toPurchase(line.quantity)
  if (edited === 'purchaseRefundNumber' || edited === 'convertRate')
    line.quantity = toBase(line.purchaseRefundNumber)
}

export const lineBody = (line: ReturnLine): PurchaseReturnLineSave => ({
  materialId: line.materialId,
  materialSkuId: line.materialSkuId,
  refundNumber: line.quantity || 0,
  currentPrice: line.basePrice || 0,
  purchaseRefundUnitId: line.purchaseUnitId,
  convertRate: line.convertRate || 0,
  baseUnitId: line.unitId,
  purchaseRefundPrice: line.price || 0,
  // The base price is rounded: of a button at half a cent it would be twice as much.
  purchaseRefundAmount: amountOf(line),
  purchaseRefundNumber: line.purchaseRefundNumber || 0,
})

export const totalsOf = (lines: readonly ReturnLine[]) => ({
  number: accSum(lines.map(line => line.purchaseRefundNumber)),
  amount: accSum(lines.map(amountOf)),
})

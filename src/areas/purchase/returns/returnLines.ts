import {
  enteredLines,
  type MaterialInfo,
  type MaterialLine,
  type NewMaterialLine,
  type PickedMaterialSku,
} from '@/areas/material'
import type { SpecValue } from '@/areas/warehouse-docs'
import { accAdd, accDiv, accMul, accSum } from '@/common/decimals'
import { fabricTypeName, rateOf } from '@/common/fabric'
import { roundDecimal } from '@/store/materialNumbers'
import type { PurchaseOrder } from '../purchases.api'
import type { PurchaseReturnLine, PurchaseReturnLineSave } from './returns.api'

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

/** Of a purchase, all that has come in; what is still on its way cannot go back. */
export const boughtLines = ({ materialPurchaseDetailDTOList: lines }: PurchaseOrder): ReturnLine[] =>
  lines.map(line => ({
    ...specText(line.materialSkuRelationPropertyDTOList),
    materialId: line.materialId,
    materialSkuId: line.materialSkuId,
    imgUrl: line.imgUrl,
    material: line.materialName,
    materialSn: line.materialSn,
    materialColor: line.colorName,
    fabricTypeName: fabricTypeName(line.fabricType),
    supplierColor: line.supplierColor,
    materialComposition: line.materialComposition,
    purchaseRefundNumber: line.purchaseStoreInNumber,
    purchaseUnitId: line.purchaseUnitId,
    purchaseUnit: line.purchaseUnitName,
    price: line.purchaseRealPrice ?? line.purchasePrice,
    convertRate: line.convertRate,
    quantity: line.storeInNumber,
    basePrice: line.currentPrice ?? line.originalPrice ?? 0,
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
  const inBaseUnits = () => accMul(line.purchaseRefundNumber || 0, rate, 4)
  if (edited === 'price' || edited === 'convertRate')
    line.basePrice = roundDecimal(accDiv(line.price || 0, rate))
  if (edited === 'basePrice') line.price = roundDecimal(accMul(line.basePrice || 0, rate))
  if (edited === 'quantity') line.purchaseRefundNumber = accDiv(line.quantity || 0, rate, 4)
  if (edited === 'purchaseRefundNumber' || edited === 'convertRate') line.quantity = inBaseUnits()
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
  purchaseRefundAmount: roundDecimal(accMul(line.basePrice || 0, line.quantity || 0)),
  purchaseRefundNumber: line.purchaseRefundNumber || 0,
})

/** Pickers know one quantity and one price of a line. */
export interface EntryLine extends MaterialLine {
  line: ReturnLine
}
export const entryLines = (lines: readonly ReturnLine[]): EntryLine[] =>
  lines.map(line => ({
    materialId: line.materialId,
    materialSkuId: line.materialSkuId,
    number: line.quantity || 0,
    price: line.basePrice || 0,
    line,
  }))

const sameAs = (lines: readonly ReturnLine[], { materialSkuId }: MaterialLine) =>
  lines.find(line => line.materialSkuId === materialSkuId)

export function withQuantity(line: ReturnLine, quantity: number) {
  const changed = { ...line, quantity }
  if (quantity !== line.quantity) follow(changed, 'quantity')
  return changed
}

/** From the list of materials. A SKU of the linked purchase goes back on the terms of that. */
export function pickedLine(entered: EntryLine | NewMaterialLine, bought: readonly ReturnLine[]) {
  if ('line' in entered) return withQuantity(entered.line, entered.number)
  const same = sameAs(bought, entered)
  return same ? withQuantity(same, entered.number) : addedLine(entered)
}

/** One material, whose record then sets the prices and units of all its lines. */
export function enteredMaterial(
  material: MaterialInfo,
  entered: readonly (EntryLine | NewMaterialLine)[],
  bought: readonly ReturnLine[],
): ReturnLine[] {
  const offered = enteredLines(material, entered)
  return entered
    .filter(({ number }) => number)
    .map(line => {
      const { price } = line
      const sku = offered.find(({ materialSkuId }) => materialSkuId === line.materialSkuId)
      if (!sku) return 'line' in line ? line.line : addedLine(line)
      return { ...sameAs(bought, line), ...addedLine({ ...sku, price }) }
    })
}

/** The lines with these of one material, in the place of what it had; a new material comes last. */
export function withMaterial(lines: readonly ReturnLine[], materialId: number, own: readonly ReturnLine[]) {
  const first = lines.find(line => line.materialId === materialId)
  if (!first) return [...lines, ...own]
  return lines.flatMap(line => (line === first ? own : line.materialId === materialId ? [] : line))
}

/** One more of a SKU that was scanned. */
export const withOneMore = (lines: readonly ReturnLine[], sku: PickedMaterialSku) =>
  lines.some(({ materialSkuId }) => materialSkuId === sku.id)
    ? lines.map(line =>
        line.materialSkuId === sku.id ? withQuantity(line, accAdd(line.quantity || 0, 1)) : line,
      )
    : [
        ...lines,
        addedLine({ materialId: sku.materialId, materialSkuId: sku.id, number: 1, price: sku.price, sku }),
      ]

export const totalsOf = (lines: readonly ReturnLine[]) => ({
  number: accSum(lines.map(line => line.purchaseRefundNumber)),
  amount: accSum(lines.map(amountOf)),
})

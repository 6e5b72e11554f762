import { accDiv, accMul, accSub } from '@/common/decimals'
import { isKnitByKilo, rateOf } from '@/common/fabric'
import type {
  ProduceShare,
  PurchasedMaterial,
  StoredInMaterial,
  StoreInDetail,
  StoreInMaterial,
  StoreWinDetail,
} from '../records/storeIn.api'
import { fabricOf, lineFacts, type LineFacts } from '../records/storedLine'
import type { ArrivedFabric } from '../records/storeRecord'
import { followBoth, type Quantity, type ReceiptFigures } from './lineEditing'

/** One SKU of a purchase that is stored in; field names are those of its columns. */
export interface ReceiptLine extends LineFacts, ReceiptFigures {
  supplierColor?: string
  materialComposition?: string
  purchaseNumber?: number
  /** Stored in before, and waiting, in purchase units. */
  hasInNumber: number
  winNumber: number
  /** Waiting, in base units. */
  baseWinNumber: number
}

/** What a production order gets of one SKU. */
export interface ReceiptShare extends Pick<
  ReceiptFigures,
  Quantity | 'fabricTypeName' | 'unitName' | 'purchaseUnitName'
> {
  order: ProduceShare
  produceOrdersSn: string
  materialId: number
  materialSkuId: number
  colorSpec: string
  purchaseNumber: number
  number: number
  winNumber: number
  baseWinNumber: number
}

/** A purchase as it is stored in, or was. */
export interface Receipt {
  lines: ReceiptLine[]
  shares: ReceiptShare[]
}

/** For `renewedLines`. */
export const RECEIVED = {
  moved: 'inNumber',
  waiting: 'baseWinNumber',
  figures: ['winNumber', 'hasInNumber'],
} as const

type Bought = Pick<PurchasedMaterial, 'purchaseUnitNumber' | 'purchaseUnitName' | 'convertRate'>
type Quantities = Pick<ReceiptLine, 'hasInNumber' | 'winNumber' | 'baseWinNumber' | Quantity>

const lineOf = (
  material: StoreInMaterial,
  bought: Bought & ArrivedFabric,
  quantities: Quantities,
): ReceiptLine => ({
  ...lineFacts(material, material.properties),
  ...fabricOf(bought),
  supplierColor: material.materialSkuSupplierColor,
  materialComposition: material.materialComposition,
  unitName: material.unitName,
  purchaseNumber: bought.purchaseUnitNumber,
  purchaseUnitName: bought.purchaseUnitName ?? '',
  conversionRate: bought.convertRate ?? 1,
  ...quantities,
})

const shareOf = (order: ProduceShare, line: ReceiptLine) => ({
  order,
  produceOrdersSn: order.produceOrdersSn,
  materialId: line.materialId,
  materialSkuId: line.materialSkuId,
  colorSpec: line.colorSpec,
  fabricTypeName: line.fabricTypeName,
  unitName: line.unitName,
  purchaseUnitName: line.purchaseUnitName,
  purchaseNumber: order.producePurchaseUnitNumber ?? 0,
  number: order.number ?? 0,
  winNumber: order.winPurchaseNumber ?? 0,
  baseWinNumber: order.winNumber ?? 0,
})

/** What still waits of a purchase; at first all of it is stored in. */
export function pendingReceipt({ orderMaterialList, purchaseMaterialList = [] }: StoreWinDetail): Receipt {
  const shares: ReceiptShare[] = []
  const lines = orderMaterialList.map(material => {
    const { materialSkuId, winNumber: baseWinNumber, purchaseUnitWinNumber: winNumber = 0 } = material
    const bought = purchaseMaterialList.find(purchased => purchased.materialSkuId === materialSkuId)
    const line = lineOf(material, bought ?? {}, {
      // Where several are asked for, only base units may come.
      hasInNumber:
        material.purchaseUnitInNumber ?? accDiv(material.inNumber ?? 0, rateOf(bought?.convertRate), 4),
      winNumber,
      baseWinNumber,
      purchaseInNumber: winNumber,
      inNumber: baseWinNumber,
    })
    // What was weighed, and its rolls, are the whole purchase, and part of that has come before.
    const { horsepowerNumber: rolls, purchaseNumber = 0 } = line
    if (rolls && winNumber < purchaseNumber)
      line.horsepowerNumber = Math.max(1, Math.round((rolls * winNumber) / purchaseNumber))
    if (isKnitByKilo(line) && winNumber !== purchaseNumber) followBoth(line)
    for (const order of material.produceMaterialStoreInDtList ?? []) {
      if (!baseWinNumber || !((order.winPurchaseNumber ?? 0) > 0)) continue
      const share = shareOf(order, line)
      shares.push({ ...share, purchaseInNumber: share.winNumber, inNumber: share.baseWinNumber })
    }
    return line
  })
  return { lines: lines.filter(({ winNumber }) => winNumber > 0), shares }
}

/** Old records know only the base quantity of each order: the purchase units follow it, the last takes the rest. */
function inPurchaseUnits(orders: ProduceShare[], { number, purchaseStoreInNumber = 0 }: StoredInMaterial) {
  const isKnown = orders.every(order => order.purchaseStoreInNumber !== undefined)
  if (isKnown) return orders.map(order => order.purchaseStoreInNumber ?? 0)
  let rest = purchaseStoreInNumber
  return orders.map(({ storeInNumber = 0 }, index) => {
    const share = accDiv(accMul(purchaseStoreInNumber, storeInNumber), number, 4)
    const taken = index === orders.length - 1 ? rest : share
    rest = accSub(rest, taken)
    return taken
  })
}

/** What was stored in of a purchase. */
export function postedReceipt({ orderMaterialList }: StoreInDetail): Receipt {
  const shares: ReceiptShare[] = []
  const lines = orderMaterialList
    .filter(({ number }) => number)
    .map(material => {
      const { number, purchaseStoreInNumber = 0 } = material
      const stored = accDiv(number, rateOf(material.convertRate), 4)
      const line = lineOf(material, material, {
        hasInNumber: stored,
        winNumber: stored,
        baseWinNumber: 0,
        purchaseInNumber: purchaseStoreInNumber,
        inNumber: number,
      })
      const orders = (material.produceMaterialStoreInDtList ?? []).filter(
        ({ storeInNumber }) => storeInNumber,
      )
      const numbers = inPurchaseUnits(orders, material)
      for (const [index, order] of orders.entries()) {
        const quantities = { purchaseInNumber: numbers[index] ?? 0, inNumber: order.storeInNumber ?? 0 }
        shares.push({ ...shareOf(order, line), ...quantities })
      }
      return line
    })
  return { lines, shares }
}

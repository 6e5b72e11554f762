import { accDiv, accMul, accSub, accSum } from '@/common/decimals'
import type { PurchasedMaterial, ProduceShare, StoreInDetail, StoreWinDetail } from '../records/storeIn.api'
import { lineFacts, type LineFacts } from '../records/storedLine'
import type { ArrivedFabric } from '../records/storeRecord'
import type { Quantity, ReceiptFigures } from './lineEditing'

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

const fabricOf = (from: ArrivedFabric = {}) => ({
  horsepowerNumber: from.cloth ?? '',
  paperBucket: from.paperBucket ?? '',
  emptyGap: from.emptyGap ?? '',
  weight: from.weight ?? '',
  fabricWidth: from.fabricWidth ?? '',
  gramWeight: from.gramWeight ?? '',
  qunce: from.qunce ?? '',
  meterOutput: from.meterOutput ?? '',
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
  const lines = orderMaterialList.map((material): ReceiptLine => {
    const facts = lineFacts(material, material.properties)
    const { materialSkuId, winNumber: baseWinNumber, purchaseUnitWinNumber: winNumber = 0 } = material
    const bought: Partial<PurchasedMaterial> =
      purchaseMaterialList.find(purchased => purchased.materialSkuId === materialSkuId) ?? {}
    const line = {
      ...facts,
      ...fabricOf(bought),
      supplierColor: material.materialSkuSupplierColor,
      materialComposition: material.materialComposition,
      unitName: material.unitName,
      purchaseNumber: bought.purchaseUnitNumber,
      purchaseUnitName: bought.purchaseUnitName ?? '',
      conversionRate: bought.convertRate ?? 1,
      hasInNumber: material.purchaseUnitInNumber ?? 0,
      winNumber,
      baseWinNumber,
      purchaseInNumber: winNumber,
      inNumber: baseWinNumber,
    }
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
function inPurchaseUnits(orders: ProduceShare[], { number, purchaseStoreInNumber = 0 }: Stored) {
  const known = orders.map(
    order =>
      order.purchaseStoreInNumber ??
      (number ? accDiv(accMul(purchaseStoreInNumber, order.storeInNumber ?? 0), number, 4) : 0),
  )
  const isComputed = orders.some(order => order.purchaseStoreInNumber === undefined)
  const rest = isComputed ? accSub(purchaseStoreInNumber, accSum(known)) : 0
  return known.map((share, index) => (index === known.length - 1 ? accSum([share, rest]) : share))
}
type Stored = StoreInDetail['orderMaterialList'][number]

/** What was stored in of a purchase. */
export function postedReceipt({ orderMaterialList }: StoreInDetail): Receipt {
  const shares: ReceiptShare[] = []
  const lines = orderMaterialList.map((material): ReceiptLine => {
    const facts = lineFacts(material, material.properties)
    const { number, convertRate = 1, purchaseStoreInNumber = 0 } = material
    const hasInNumber = accDiv(number, convertRate || 1, 4)
    const line = {
      ...facts,
      ...fabricOf(material),
      supplierColor: material.materialSkuSupplierColor,
      materialComposition: material.materialComposition,
      unitName: material.unitName,
      purchaseNumber: material.purchaseUnitNumber,
      purchaseUnitName: material.purchaseUnitName ?? '',
      conversionRate: convertRate,
      hasInNumber,
      winNumber: hasInNumber,
      baseWinNumber: 0,
      purchaseInNumber: purchaseStoreInNumber,
      inNumber: number,
    }
    const orders = (material.produceMaterialStoreInDtList ?? []).filter(
      ({ storeInNumber = 0 }) => storeInNumber > 0,
    )
    const inUnits = inPurchaseUnits(orders, material)
    for (const [index, order] of orders.entries()) {
      const purchaseInNumber = inUnits[index] ?? 0
      shares.push({ ...shareOf(order, line), purchaseInNumber, inNumber: order.storeInNumber ?? 0 })
    }
    return line
  })
  return { lines: lines.filter(({ inNumber }) => inNumber !== 0), shares }
}

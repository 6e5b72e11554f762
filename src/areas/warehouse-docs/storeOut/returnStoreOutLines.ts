/*
 * Turns a return to a supplier into editable lines and back into what is sent. A waiting return
 * starts with everything that waits filled in, `followReturn` keeps its two units in step while
 * someone types, and `returnBody` collects the lines that have a quantity. A posted return takes
 * the same line shape, with nothing waiting any more.
 */
import { rateOf, unitsAt } from '@/common/fabric'
import type { StoreOutDetail, StoreWoutDetail } from '../records/storeOut.api'
import { lineFacts, type LineFacts } from '../records/storedLine'

/** One SKU that goes back to its supplier; field names are those of its columns. */
export interface ReturnLine extends LineFacts {
  unitName?: string
  purchaseUnitName?: string
  purchaseRefundNumber?: number
  /** Stored out before, waiting and now, in units of the return. */
  hasOutNumber?: number
  woutNumber: number
  /**
   * May be `''` while the field is empty; `returnBody` sends 0 for that.
   */
  purchaseOutNumber: number | ''
  conversionRate: number | ''
  /** Waiting and now, in base units. */
  baseWoutNumber: number
  outNumber: number | ''
}

/**
 * Same shape as `RECEIVED` of a receipt: the quantity typed, the one it is held against, and the
 * figures to refresh, the first two in base units.
 */
export const RETURNED = {
  moved: 'outNumber',
  waiting: 'baseWoutNumber',
  figures: ['woutNumber', 'hasOutNumber'],
} as const

export const pendingReturn = ({ orderMaterialList, materialPurchaseRefundDtDTOList = [] }: StoreWoutDetail) =>
  orderMaterialList
    .map((material): ReturnLine => {
      // The names shift here: `woutNumber` of the record is in base units and becomes
      // `baseWoutNumber`, while `woutNumber` of the line is in units of the return.
      const { materialSkuId, woutNumber: outNumber, purchaseRefundStoreWoutNumber: woutNumber = 0 } = material
      // A SKU that the return does not list gets a rate of 1 and a returned quantity of 0.
      const returned = materialPurchaseRefundDtDTOList.find(line => line.materialSkuId === materialSkuId)
      return {
        ...lineFacts(material, material.propertyList),
        unitName: material.unitName,
        purchaseUnitName: returned?.purchaseRefundUnitName,
        purchaseRefundNumber: returned?.purchaseRefundNumber ?? 0,
        hasOutNumber: material.purchaseRefundStoreOutNumber ?? 0,
        woutNumber,
        purchaseOutNumber: woutNumber,
        conversionRate: returned?.convertRate ?? 1,
        baseWoutNumber: outNumber,
        outNumber,
      }
    })
    .filter(({ baseWoutNumber }) => baseWoutNumber)

/**
 * Lines of which nothing was stored out are dropped. `hasOutNumber` and `purchaseRefundNumber`
 * stay unset here.
 */
export const postedReturn = ({ orderMaterialList }: StoreOutDetail) =>
  orderMaterialList
    .filter(({ number }) => number)
    .map((material): ReturnLine => ({
      ...lineFacts(material, material.propertyList),
      unitName: material.baseUnitName,
      purchaseUnitName: material.purchaseRefundUnitName,
      woutNumber: material.number,
      purchaseOutNumber: material.purchaseStoreOutNumber ?? 0,
      conversionRate: material.convertRate ?? 1,
      baseWoutNumber: 0,
      outNumber: material.number,
    }))

/** Makes the other unit follow the figure that was typed. */
export function followReturn(line: ReturnLine, edited: string) {
  // The converters get both waiting quantities besides the rate, in the order base unit, then unit
  // of the return.
  const { toBase, toPurchase } = unitsAt(line.conversionRate, line.baseWoutNumber, line.woutNumber)
  // Any field but `outNumber` recomputes the base quantity, so after a change of the rate the
  // units of the return stay as typed.
  if (edited === 'outNumber') line.purchaseOutNumber = toPurchase(line.outNumber)
  else line.outNumber = toBase(line.purchaseOutNumber)
}

/**
 * The base quantity decides: a line where it is 0 or empty is not sent, whatever its other unit
 * says.
 */
export const returnBody = (lines: readonly ReturnLine[]) =>
  lines
    .filter(({ outNumber }) => outNumber)
    .map(({ materialId, materialSkuId, outNumber, purchaseOutNumber, conversionRate }) => ({
      materialId,
      materialSkuId,
      number: outNumber || 0,
      purchaseStoreOutNumber: purchaseOutNumber || 0,
      convertRate: rateOf(conversionRate),
    }))

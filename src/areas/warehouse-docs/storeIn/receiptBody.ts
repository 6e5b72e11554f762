/*
 * Turns an edited receipt into the lists that are sent when it is stored in, and finds the reason
 * why it may not be sent. Both read the same lines and shares, but `receiptBody` checks nothing
 * itself: it silently leaves out empty rows, so `receiptFault` has to be asked separately.
 */
import { FABRIC_TYPE, fabricTypeName, rateOf } from '@/common/fabric'
import type { ProduceShareSave, StoreInLineSave } from '../records/storeIn.api'
import { lacksOutput, lacksQuantity } from './lineEditing'
import type { Receipt, ReceiptLine } from './receipt'

/**
 * Lines carry the name of their fabric type and not its code, so the names are what is compared.
 */
const KNIT = fabricTypeName(FABRIC_TYPE.KNIT)
const WOVEN = fabricTypeName(FABRIC_TYPE.WOVEN)

/**
 * Measures go along only for the fabric they belong to: `gramWeight` for knit and woven, rolls and
 * weights for knit, `qunce` for woven. A cleared quantity is sent as 0.
 */
function lineBody(line: ReceiptLine): StoreInLineSave {
  const { fabricTypeName, paperBucket, emptyGap, weight, meterOutput, gramWeight, qunce } = line
  return {
    materialId: line.materialId,
    materialSkuId: line.materialSkuId,
    number: line.inNumber || 0,
    purchaseStoreInNumber: line.purchaseInNumber || 0,
    convertRate: rateOf(line.conversionRate),
    fabricWidth: line.fabricWidth,
    ...((fabricTypeName === KNIT || fabricTypeName === WOVEN) && { gramWeight }),
    ...(fabricTypeName === KNIT && {
      cloth: line.horsepowerNumber,
      paperBucket,
      emptyGap,
      weight,
      meterOutput,
    }),
    ...(fabricTypeName === WOVEN && { qunce }),
  }
}

/** What a purchase that is stored in sends of its lines. */
export function receiptBody({ lines, shares }: Receipt, firstSn: string) {
  // An order without purchase units is left out, even if it has base units.
  const orders = shares.flatMap((share): ProduceShareSave | [] => {
    const { materialId, materialSkuId, produceOrdersSn, purchaseInNumber, inNumber } = share
    if (!purchaseInNumber) return []
    return {
      isFirstStoreIn: produceOrdersSn === firstSn ? 1 : 0,
      materialId,
      produceOrdersSn,
      materialSkuId,
      storeInNumber: inNumber || 0,
      purchaseStoreInNumber: purchaseInNumber,
    }
  })
  // A receipt without shares omits the list of orders altogether; one whose shares are all 0 sends
  // it empty.
  return {
    orderMaterialList: lines.filter(({ inNumber }) => inNumber).map(lineBody),
    ...(shares.length && { produceMaterialStoreInDtList: orders }),
  }
}

export const NO_OUTPUT = '采购单位“kg”、基础单位“米”的针织面料出米数不能为空或0'
export const NO_QUANTITY =
  '①此次入库数/基础入库数为负数。解决方案：请删除其他生产单，对负数生产单进行单独入库操作。\n②此次入库数/基础入库数为0。解决方案：请手动删除对应生产单'

/** Why knit fabric that is bought by the kilogram cannot be stored in so. */
export function receiptFault({ lines, shares }: Receipt) {
  // Missing output comes first, so it is the message shown when both faults apply.
  if (lines.some(lacksOutput)) return NO_OUTPUT
  return [...lines, ...shares].some(lacksQuantity) ? NO_QUANTITY : undefined
}

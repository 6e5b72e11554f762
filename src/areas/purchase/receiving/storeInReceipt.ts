/*
 * Carries one purchase from its pending lines to the body that stores it in. A receipt opens with
 * all that waits, allocationQuestion asks how its lines are spread over production orders, and
 * storeInBody joins the answer to the lines. After a refusal, renewedReceipt merges fresh data
 * into what was typed.
 */
import { pendingReceipt, RECEIVED, receiptBody, renewedLines, type ReceiptLine } from '@/areas/warehouse-docs'
import type { MaterialAllocation, ProduceShare, StoreInSave, StoreWinDetail } from '@/areas/warehouse-docs'
import { toFileRecords, type UploadItem } from '@/common/attachments'

/** What waits of one purchase, as it is stored in. */
export interface StoreInReceipt {
  order: StoreWinDetail['order']
  lines: ReceiptLine[]
  remark: string
  files: UploadItem[]
}

/** All that waits, at first. */
export const openedReceipt = (detail: StoreWinDetail): StoreInReceipt => ({
  order: detail.order,
  lines: pendingReceipt(detail).lines,
  remark: '',
  files: [],
})

/** Once more after a refusal: what was typed stays, and what was crossed out stays away. */
export function renewedReceipt(now: StoreInReceipt, before: readonly StoreInReceipt[]): StoreInReceipt {
  const typed = before.find(({ order }) => order.ordersSn === now.order.ordersSn)
  // An empty list means that nothing was open before, so all lines stay. Otherwise a purchase that
  // is not among the earlier receipts was crossed out, and comes back without lines.
  if (!typed) return before.length ? { ...now, lines: [] } : now
  // Remark and files are those of the earlier receipt, but the order is the new one, because
  // storeInBody sends its updateTime.
  return { ...typed, order: now.order, lines: renewedLines(now.lines, typed.lines, RECEIVED) }
}

const BY_NEED = 1

/** Asks how each SKU is spread over the production orders. */
export const allocationQuestion = ({ order, lines }: StoreInReceipt) => ({
  ordersSn: order.ordersSn,
  materialList: lines.map(line => ({
    ...line,
    storeInNumber: line.inNumber || 0,
    purchaseInNumber: line.purchaseInNumber || 0,
  })),
  allocationRule: BY_NEED,
})

const shareBody = (share: ProduceShare) => ({
  materialId: share.materialId,
  materialSkuId: share.materialSkuId,
  produceOrdersSn: share.produceOrdersSn,
  storeInNumber: share.storeInNumber ?? 0,
  purchaseStoreInNumber: share.producePurchaseUnitNumber ?? 0,
  isFirstStoreIn: 0 as const,
})

export function storeInBody(
  { order, lines, remark, files }: StoreInReceipt,
  allocations: readonly MaterialAllocation[],
  steps: Pick<StoreInSave, 'isDirectPick' | 'isDirectPickStoreOut'>,
): StoreInSave {
  const { orderMaterialList } = receiptBody({ lines, shares: [] }, '')
  // allocationQuestion asks about every line, whereas here only shares of SKUs that receiptBody
  // has put into the list go along.
  const sent = new Set(orderMaterialList.map(({ materialSkuId }) => materialSkuId))
  return {
    ...steps,
    order: {
      winSn: order.ordersSn,
      storehouseId: order.storehouseId,
      supplierId: order.supplierId,
      remark,
      updateTime: order.updateTime,
    },
    orderMaterialList,
    orderAttachmentList: toFileRecords(files),
    produceMaterialStoreInDtList: allocations
      .flatMap(({ produceMaterialStoreInDtList: shares = [] }) => shares)
      .filter(({ materialSkuId }) => sent.has(materialSkuId))
      .map(shareBody),
  }
}

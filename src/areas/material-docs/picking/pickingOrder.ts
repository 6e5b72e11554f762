import type { Storehouse } from '@/api/defaults.api'
import { keepDateWithNowTime } from '@/common/dates'
import { toFileRecords, type UploadItem } from '@/common/attachments'
import type { PickingHead, PickingSave } from './picking.api'
import type { PickingEntryLine } from './pickingLines'

/** The production order that is picked for, or the picking that something is given back from. */
export interface LinkedDocument {
  ordersSn: string
  produceBatchSn?: string
  goodsSn?: string
}

/** What a copy begins with. */
export interface CopiedPicking {
  storehouse?: Storehouse
  link?: LinkedDocument
  businessTime: number | ''
  remark: string
  lines: PickingEntryLine[]
}

export interface PickingOrder extends Omit<CopiedPicking, 'lines'> {
  /** 0 as long as it has not been saved. */
  state: number
  ordersSn: string
  files: UploadItem[]
  /** As the server keeps it. */
  saved?: PickingHead
}

export const newOrder = (): PickingOrder => ({
  state: 0,
  ordersSn: '',
  businessTime: Date.now(),
  remark: '',
  files: [],
})

export const openedOrder = (head: PickingHead, files: UploadItem[] = []): PickingOrder => {
  const { state, ordersSn, businessSn, storehouseId, storehouseName, businessTime, remark = '' } = head
  const { produceBatchSn, goodsSn } = head
  return {
    state,
    ordersSn,
    businessTime,
    remark,
    files,
    saved: head,
    storehouse: { id: storehouseId, name: storehouseName },
    link: businessSn ? { ordersSn: businessSn, produceBatchSn, goodsSn } : undefined,
  }
}

export function pickingBody(
  { ordersSn, link, storehouse, businessTime, remark, files }: PickingOrder,
  orderType: number,
  lines: readonly PickingEntryLine[],
): Omit<PickingSave, 'isDirectOutOrIn'> {
  const own = ordersSn ? { ordersSn } : {}
  return {
    pickOrder: {
      ...own,
      ...(link && { businessSn: link.ordersSn }),
      storehouseId: storehouse?.id ?? 0,
      businessTime: keepDateWithNowTime(businessTime),
      remark,
      orderType,
    },
    pickOrderDtList: lines
      .filter(({ number }) => number)
      .map(({ materialId, materialSkuId, number, price }) => ({ materialId, materialSkuId, number, price })),
    attachmentList: toFileRecords(files, own),
  }
}

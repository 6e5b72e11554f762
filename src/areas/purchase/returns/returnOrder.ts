import type { Storehouse } from '@/api/defaults.api'
import type { ChosenSupplier } from '@/areas/partner'
import { toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { named } from '@/common/lists'
import { lineBody, type ReturnLine } from './purchaseReturnLines'
import type { PurchaseReturn, PurchaseReturnDetail, PurchaseReturnSave } from './purchaseReturns.api'

interface Named {
  id: number
  name: string
}

/** A return as it is entered. */
export interface ReturnForm {
  /** 0 as long as it has not been saved. */
  state: number
  ordersSn: string
  /** The purchase that it belongs to. */
  purchaseSn: string
  supplier?: ChosenSupplier
  storehouse?: Storehouse
  account?: Named
  /** What the supplier has paid back. */
  refund: number | ''
  remark: string
  businessTime: number | ''
  files: UploadItem[]
  /** As the server keeps it. */
  saved?: PurchaseReturn
}

/** What a copy begins with. */
export interface CopiedReturn extends Pick<
  ReturnForm,
  'purchaseSn' | 'supplier' | 'storehouse' | 'account' | 'refund' | 'remark' | 'businessTime'
> {
  lines: ReturnLine[]
}

export const newReturn = (): ReturnForm => ({
  state: 0,
  ordersSn: '',
  purchaseSn: '',
  refund: '',
  remark: '',
  businessTime: Date.now(),
  files: [],
})

/** Sent in place of no remark: whoever types one later does not go on behind it. */
const NO_REMARK = '无'

export const openedReturn = ({ order, orderAttachmentVOList = [] }: PurchaseReturnDetail): ReturnForm => ({
  state: order.state,
  ordersSn: order.ordersSn,
  purchaseSn: order.purchaseOrdersSn ?? '',
  supplier: named(order.supplierId, order.supplierName),
  storehouse: named(order.storehouseId, order.storehouseName),
  account: named(order.accountId, order.accountName),
  refund: order.refundPrice,
  remark: order.remark === NO_REMARK ? '' : order.remark,
  businessTime: order.businessTime,
  files: orderAttachmentVOList,
  saved: order,
})

export function returnBody(form: ReturnForm, lines: readonly ReturnLine[]): PurchaseReturnSave {
  const { ordersSn, purchaseSn, supplier, storehouse, account, refund, remark, businessTime, files } = form
  return {
    order: {
      ...(ordersSn && { ordersSn }),
      // One that was saved without a purchase stays without.
      ...((purchaseSn || !ordersSn) && { purchaseOrdersSn: purchaseSn }),
      supplierId: supplier?.id ?? 0,
      storehouseId: storehouse?.id ?? 0,
      accountId: account?.id ?? 0,
      refundPrice: refund,
      remark: remark || NO_REMARK,
      businessTime: keepDateWithNowTime(businessTime || Date.now()),
    },
    orderMaterialList: lines.map(lineBody),
    attachmentMaterialList: toFileRecords(files),
  }
}

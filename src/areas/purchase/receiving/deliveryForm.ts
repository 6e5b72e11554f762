import { PICKED_UP, savedMethod, type OrderDeliveryInfo } from '@/areas/delivery'
import { toFileRecords, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import { sentLines, unsentLines, type ShownLine } from './deliveryLines'
import { renewedLines } from '@/areas/warehouse-docs'
import { ATTACHED, type DeliveryDetail, type DeliverySave } from './deliveries.api'

/** A delivery as it is entered. */
export interface DeliveryForm {
  /** Of one that was sent already, and is changed. */
  ordersSn?: string
  wdeliverySn: string
  /** The purchase. */
  businessSn: string
  supplierId: number
  supplierName?: string
  lines: ShownLine[]
  delivery: OrderDeliveryInfo
  fetchCode: string
  remark: string
  businessTime: number | ''
  files: UploadItem[]
}

const headOf = ({ order }: DeliveryDetail) => ({
  businessSn: order.businessSn,
  supplierId: order.supplierId,
  supplierName: order.supplierName,
  businessTime: order.businessTime ?? Date.now(),
})

/** Of what is still to be sent. */
export const newDelivery = (detail: DeliveryDetail): DeliveryForm => ({
  ...headOf(detail),
  wdeliverySn: detail.order.ordersSn,
  lines: unsentLines(detail.orderMaterialList),
  delivery: PICKED_UP,
  fetchCode: '',
  remark: '',
  files: [],
})

export const sentDelivery = (detail: DeliveryDetail): DeliveryForm => ({
  ...headOf(detail),
  ordersSn: detail.order.ordersSn,
  wdeliverySn: detail.order.wdeliverySn ?? '',
  lines: sentLines(detail.orderMaterialList),
  delivery: savedMethod(detail.orderDeliveryInfo),
  fetchCode: detail.order.fetchCode ?? '',
  remark: detail.order.sendRemark ?? '',
  files: filesOf(detail, ATTACHED.SENT),
})

/** What was attached when it was sent, or when it was received. */
export const filesOf = ({ attachmentList = [] }: DeliveryDetail, type: number): UploadItem[] =>
  attachmentList.filter(({ deliveryAttachmentType }) => deliveryAttachmentType === type)

export const deliveryBody = (form: DeliveryForm): DeliverySave => ({
  order: {
    ...(form.ordersSn && { ordersSn: form.ordersSn }),
    supplierId: form.supplierId,
    wdeliverySn: form.wdeliverySn,
    sendRemark: form.remark,
    fetchCode: form.fetchCode,
    businessTime: keepDateWithNowTime(form.businessTime || Date.now()),
  },
  orderMaterialList: form.lines
    .filter(({ nowDeliveryNumber }) => nowDeliveryNumber)
    .map(({ materialId, materialSkuId, nowDeliveryNumber, sendRemark = '' }) => ({
      materialId,
      materialSkuId,
      sendNumber: Number(nowDeliveryNumber),
      sendRemark,
    })),
  orderDeliveryInfo: form.delivery,
  attachmentList: toFileRecords(form.files),
})

const SENT = {
  moved: 'nowDeliveryNumber',
  waiting: 'noDeliveryNumber',
  figures: ['deliveryNumber'],
  note: 'sendRemark',
} as const

/** Tells the form what is left to be sent now; whether somebody else has sent part of it since it was opened. */
export function renewUnsent(form: DeliveryForm, { lines }: DeliveryForm) {
  const left = (all: readonly ShownLine[]) =>
    all.map(({ materialSkuId, noDeliveryNumber }) => `${materialSkuId} ${noDeliveryNumber}`).join()
  // What is to be sent again, since its delivery was deleted, waits for another one.
  const renewed = renewedLines(lines, form.lines, SENT)
  if (left(form.lines) === left(renewed)) return false
  form.lines = renewed
  return true
}

export const SENT_MEANWHILE = '未发数量已改变，请核对后再发货'

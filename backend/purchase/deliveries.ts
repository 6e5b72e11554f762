import type { PurchaseLineSave } from '@/areas/purchase/purchases.api'
import { ATTACHED, type DeliverySave, type DeliveryTake } from '@/areas/purchase/receiving/deliveries.api'
import { SENT, TAKEN } from '@/areas/purchase/receiving/deliveryStates'
import type { AttachmentRecord } from '@/common/attachments'
import { accDiv, accMul, accSub } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { Documents, REVOKED, type Document } from '../books/Documents'
import { numbersOf, Tally } from '../books/lines'
import { refuse } from '../serve'

/** What a supplier has still to send, under a number of its own. */
interface PendingDelivery extends Document {
  businessSn: string
}
export const pendingDeliveries = new Documents<PendingDelivery>('待发货单')

type SentLine = DeliverySave['orderMaterialList'][number] & Partial<DeliveryTake['orderMaterialList'][number]>

export interface Delivery extends Document, Omit<DeliverySave['order'], 'ordersSn' | 'businessTime'> {
  /** The purchase. */
  businessSn: string
  businessTime: number
  lines: SentLine[]
  orderDeliveryInfo: DeliverySave['orderDeliveryInfo']
  attachmentList: (AttachmentRecord & { deliveryAttachmentType: number })[]
  takeRemark?: string
  /** The store record with which it was received last. */
  inSn?: string
}
export const deliveries = new Documents<Delivery>('发货单')

/** The purchase takes effect: the supplier has to send it. */
export function awaitDelivery(businessSn: string) {
  pendingDeliveries.create('DFH', SENT, { businessSn })
}

export const pendingDeliverySn = (businessSn: string) => pendingDeliveries.where({ businessSn })[0]?.ordersSn

/** The purchase behind what is still to be sent. */
export const purchaseSnOf = (wdeliverySn: string) => pendingDeliveries.bySn(wdeliverySn).businessSn

/** What he has sent, by SKU, in base units. */
export function sentOf(businessSn: string) {
  const sent = new Tally<number>()
  for (const { lines } of deliveries.where({ businessSn }))
    for (const { materialSkuId, sendNumber } of lines) sent.add(materialSkuId, sendNumber)
  return sent
}

/** What he has still to send. Of what came without a delivery of his, nothing is. */
export function toSendOf(businessSn: string) {
  const sent = sentOf(businessSn)
  const toCome = numbersOf(materialRecords.progress(businessSn).waitIn)
  for (const delivery of deliveries.where({ businessSn }))
    if (!isTaken(delivery))
      for (const { materialSkuId, sendNumber } of delivery.lines) toCome.add(materialSkuId, -sendNumber)
  const toSend = new Tally<number>()
  for (const [skuId, asked] of numbersOf(materialRecords.pending('in', businessSn).asked))
    toSend.add(skuId, Math.max(0, Math.min(accSub(asked, sent.of(skuId)), toCome.of(skuId))))
  return toSend
}

type Quantities = Pick<PurchaseLineSave, 'purchaseNumber' | 'purchaseUnitNumber'>

/** As the supplier counts it. The rate of a line is rounded, its two quantities are not. */
export const inHisUnits = (number: number, { purchaseNumber, purchaseUnitNumber }: Quantities) =>
  purchaseNumber ? accDiv(accMul(number, purchaseUnitNumber), purchaseNumber, 4) : 0

/** Whoever revokes the store record takes the receipt back with it. */
export const isTaken = ({ inSn }: Pick<Delivery, 'inSn'>) =>
  inSn !== undefined && materialRecords.posted(inSn).state !== REVOKED

export const deliveryState = (delivery: Pick<Delivery, 'inSn'>) => (isTaken(delivery) ? TAKEN : SENT)

const mustBeOpen = (sn: string) => {
  const delivery = deliveries.bySn(sn)
  return isTaken(delivery) ? refuse('该发货单已收货') : delivery
}

const attached = (files: readonly AttachmentRecord[], deliveryAttachmentType: number) =>
  files.map(file => ({ ...file, deliveryAttachmentType }))

export function send({ order, orderMaterialList, orderDeliveryInfo, attachmentList }: DeliverySave) {
  const lines = orderMaterialList.filter(({ sendNumber }) => sendNumber)
  if (!lines.length) refuse('发货数不能全为空或0')
  if (lines.some(({ sendNumber }) => sendNumber < 0)) refuse('发货数不能为负数')
  const businessSn = purchaseSnOf(order.wdeliverySn)
  const { state, supplierId } = materialRecords.pending('in', businessSn)
  if (state === REVOKED) refuse('采购单已撤销，不能发货')
  const { ordersSn, ...header } = order
  const fields = {
    ...header,
    businessSn,
    supplierId,
    businessTime: Number(new Date(order.businessTime)),
    lines,
    orderDeliveryInfo,
    attachmentList: attached(attachmentList, ATTACHED.SENT),
  }
  if (!ordersSn) return deliveries.create('FH', SENT, fields).ordersSn
  return deliveries.change(mustBeOpen(ordersSn).ordersSn, fields).ordersSn
}

/** What has come of a delivery goes into the warehouse of its purchase. */
export function take({ order, orderMaterialList, attachmentList }: DeliveryTake) {
  const { ordersSn, businessSn, lines, attachmentList: files } = mustBeOpen(order.ordersSn)
  const taken = new Map(orderMaterialList.map(line => [line.materialSkuId, line]))
  const { ordersSn: inSn } = materialRecords.post(
    'in',
    businessSn,
    { remark: order.takeRemark, attachmentList },
    orderMaterialList.map(({ materialSkuId: skuId, takeNumber: number }) => ({ skuId, number })),
  )
  deliveries.change(ordersSn, {
    inSn,
    takeRemark: order.takeRemark,
    lines: lines.map(line => ({ ...line, takeNumber: 0, ...taken.get(line.materialSkuId) })),
    attachmentList: [
      ...files.filter(file => file.deliveryAttachmentType === ATTACHED.SENT),
      ...attached(attachmentList, ATTACHED.TAKEN),
    ],
  })
}

export const unsend = (sn: string) => void deliveries.delete(mustBeOpen(sn).id)

/*
 * Sends processes of a production order out to a supplier and undoes it again, for a whole outward
 * order or for one process of it. The order is stored with its processes, prices, pieces and
 * materials, and a picking takes the materials. Recoveries refer to it by its ordersSn, so
 * revoking undoes them before it gives the picking back. Fees are worked out from the stored
 * processes, so a change of these means billing the passed recoveries anew.
 */
import { OUTWARD_REVOKED, OUTWARD_TYPE, RECOVER_STATE, type OutwardSave } from '@/areas/outsource/outward'
import { revokeOutward, submitOutward } from '@/areas/outsource/outward.api'
import { toFileRecords, type AttachmentRecord } from '@/common/attachments'
import { accMul, accSum } from '@/common/decimals'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { Documents, SUBMITTED, type Document } from '../books/Documents'
import { sumOf } from '../books/lines'
import { orderNodes, orders } from '../production/orders'
import type { Pieces } from '../production/reports'
import { suppliers } from '../partner/suppliers'
import { refuse, serve } from '../serve'
import { bill, unbill } from './bills'
import { giveBack, take } from './materials'
import { passedOf } from './nodeFigures'
import { takeBack } from './recoveries'
import { recoveriesOf } from './recovered'

/**
 * The price of each process is stored here, so a later change of the node's price does not reach
 * an order that was already sent.
 */
export interface StoredOutward extends Document, Omit<OutwardSave['order'], 'businessTime' | 'remark'> {
  businessTime: number
  remark: string
  recoverState: number
  processes: { workProcessId: number; price: number }[]
  lines: Pieces[]
  materials: NonNullable<OutwardSave['materials']>
  /** The picking that took them from the warehouse. */
  pickSn?: string
  delivery: OutwardSave['orderDelivery']
  attachmentList: AttachmentRecord[]
}

export const outwards = new Documents<StoredOutward>('外发单')

// Revoked orders count too, since the state is not asked for.
suppliers.usedBy('外发单', ({ id: supplierId }) => outwards.where({ supplierId }).length > 0)

/** Of a production order, without those that were revoked. */
export const outwardsOf = (produceOrdersSn: string) => outwards.where({ produceOrdersSn, state: SUBMITTED })

/**
 * A WHOLE order carries its own number, 0 if missing; otherwise the lines are added, so 30 and 20
 * give 50.
 */
export const sentNumber = ({ outwardType, outwardNumber = 0, lines }: StoredOutward) =>
  outwardType === OUTWARD_TYPE.WHOLE ? outwardNumber : sumOf(lines)

/** What the factory gets for so many pieces; some processes are paid by the material. */
export const feeOf = ({ processes }: StoredOutward, pieces: number, material: number) =>
  accSum(
    processes.map(({ workProcessId, price }) =>
      accMul(price, orderNodes.find(workProcessId)?.pricePattern === 2 ? material : pieces),
    ),
  )

export function send(body: OutwardSave) {
  const { order, workProcessList, orderGoodsList = [], materials = [], orderDelivery } = body
  const { PROCESSING, WAITPROCESS } = ORDER_STATUS
  const { ordersSn: produceOrdersSn } = orders.mustBe(order.produceOrdersSn, PROCESSING, WAITPROCESS)
  if (!workProcessList.length) refuse('请选择外发工序')
  // One process of another production order, or one not marked for outward work, refuses the whole
  // sending before anything is stored.
  for (const { workProcessId } of workProcessList) {
    const { ordersSn, isOutward, workProcessName } = orderNodes.get(workProcessId)
    if (ordersSn !== produceOrdersSn || !isOutward) refuse(`工序「${workProcessName}」不能外发`)
  }
  suppliers.get(order.supplierId)
  const numbers = [...orderGoodsList, ...materials].map(({ number }) => number)
  if (numbers.some(number => number < 0)) refuse('数量不能为负数')
  const { ordersSn } = outwards.create('WF', SUBMITTED, {
    ...order,
    businessTime: new Date(order.businessTime).getTime(),
    recoverState: RECOVER_STATE.OPEN,
    processes: workProcessList.map(({ workProcessId, price }) => ({
      workProcessId,
      price: Number(price ?? orderNodes.get(workProcessId).price ?? 0),
    })),
    lines: orderGoodsList.map(({ skuId, number }) => ({ skuId, number })),
    materials,
    delivery: orderDelivery,
    attachmentList: toFileRecords(body.attachmentList),
  })
  // The number of the picking is kept on the order because revokeSending needs it to give the
  // materials back.
  const pickSn = take(produceOrdersSn, Number(order.materialOutStorehouseId), materials)
  outwards.change(ordersSn, { pickSn })
  return ordersSn
}

export function revokeSending(sn: string) {
  const { pickSn } = outwards.mustBe(sn, SUBMITTED)
  for (const recovery of recoveriesOf(sn)) takeBack(recovery)
  giveBack(pickSn)
  outwards.change(sn, { state: OUTWARD_REVOKED })
}

/** A process leaves its order with all that was sent out of it; others that went with it stay with the factory. */
export function recall(id: number) {
  for (const { ordersSn, processes } of outwards.where({ state: SUBMITTED })) {
    const others = processes.filter(({ workProcessId }) => workProcessId !== id)
    // Equal lengths mean that the process was not on this order.
    if (others.length === processes.length) continue
    if (!others.length) {
      revokeSending(ordersSn)
      continue
    }
    // The same recoveries are unbilled under the old processes and billed under the remaining
    // ones, so the change has to stand between the two. For ten pieces at prices 2 and 3 by the
    // piece, dropping the second process lowers the fee from 50 to 20.
    const passed = passedOf(ordersSn)
    passed.forEach(unbill)
    outwards.change(ordersSn, { processes: others })
    passed.forEach(bill)
  }
}

serve(submitOutward, ({ body }) => ({ order: { ordersSn: send(body) } }), { right: 'outwardOrderSubmit' })
serve(revokeOutward, ({ query }) => revokeSending(query.ordersSn), { right: 'outwardOrderDestroy' })

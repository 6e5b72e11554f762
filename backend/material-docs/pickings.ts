import type { PickingLineSave, PickingSave } from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import type { AttachmentRecord } from '@/common/attachments'
import { PICK_ORDER_TYPE } from '@/common/states/documentStates'
import { materialRecords } from '../books/books'
import type { Line } from '../books/lines'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { switches } from '../companyConfig'
import { now } from '../company'
import { materialSkus } from '../material/materials'
import { orders } from '../production/orders'
import { refuse } from '../serve'
import { countForOrders } from './orderFigures'
import { limitToStock, mustBeAvailable } from './stockLimits'

const { PICK, RETURN } = PICK_ORDER_TYPE

export interface Picking extends Document {
  orderType: number
  /** The production order; of a return, the picking. */
  businessSn?: string
  storehouseId: number
  /** The store-in whose material was taken as soon as it had come. */
  storeInSn?: string
  businessTime: number
  remark: string
  lines: PickingLineSave[]
  attachmentList: AttachmentRecord[]
}

/** Material taken for production, and what of it was given back. */
export const pickings = new Documents<Picking>('领退料单')

export const pickingSide = ({ orderType }: Pick<Picking, 'orderType'>) => (orderType === PICK ? 'out' : 'in')

/** The number of the production order that it belongs to. */
export function produceSnOf({ orderType, businessSn }: Picking): string | undefined {
  if (orderType === PICK || !businessSn) return businessSn
  return pickings.bySn(businessSn).businessSn
}

const linesOf = (lines: PickingLineSave[]): Line[] =>
  lines.map(({ materialSkuId: skuId, number }) => ({ skuId, number }))

function save(state: number, { pickOrder, pickOrderDtList: lines, attachmentList }: PickingSave) {
  if (lines.some(({ number }) => number < 0)) refuse('数量不能为负数')
  const businessTime = Number(new Date(pickOrder.businessTime))
  const prefix = pickOrder.orderType === PICK ? 'LL' : 'TL'
  // A draft can have lost what it belonged to.
  const { businessSn } = pickOrder
  return pickings.save(prefix, state, { ...pickOrder, businessSn, businessTime, lines, attachmentList })
}

export const saveDraft = (body: PickingSave) => save(DRAFT, body).ordersSn

function enter(body: PickingSave) {
  const picking = save(SUBMITTED, body)
  const { ordersSn: businessSn, storehouseId, businessTime, remark, attachmentList } = picking
  const side = pickingSide(picking)
  materialRecords.submit({
    businessSn,
    businessItem: side === 'out' ? SOURCE.PICKING : SOURCE.PICKING_RETURN,
    [side === 'out' ? 'from' : 'into']: storehouseId,
    lines: linesOf(picking.lines),
    businessTime,
    remark,
    attachmentList,
  })
  if (body.isDirectOutOrIn) materialRecords.post(side, businessSn)
  return businessSn
}

export function submit(body: PickingSave) {
  const { pickOrder, pickOrderDtList } = body
  // A draft may be older than the end of its order.
  if (pickOrder.orderType === PICK && pickOrder.businessSn) orders.bySn(pickOrder.businessSn)
  if (pickOrder.orderType === PICK && !switches().isAllowedNegativePick)
    mustBeAvailable(pickOrder.storehouseId, linesOf(pickOrderDtList), '部分物料库存不足无法领料')
  return enter(body)
}

export function revoke(sn: string) {
  pickings.mustBe(sn, SUBMITTED)
  const returns = pickings.where({ businessSn: sn, orderType: RETURN, state: SUBMITTED })
  if (returns.length) refuse(`已有退料单${returns[0]?.ordersSn}，请先撤销退料单`)
  materialRecords.revokeSource(sn)
  pickings.change(sn, { state: REVOKED })
}

/** Takes back what came along with another document, unless somebody has done so already. */
export function revokeBrought(sn: string) {
  if (pickings.bySn(sn).state === SUBMITTED) revoke(sn)
}

interface NewPicking extends Pick<Picking, 'storeInSn'> {
  /** Takes material for a production order, or gives back what a picking took. */
  type: 'LL' | 'TL'
  businessSn: string
  storehouseId: number
  lines: readonly Line[]
  /** Out of the warehouse, or into it, at once. */
  post?: boolean
}

/** For documents that bring a picking with them; gives its number. */
export function makePicking({ type, businessSn, storehouseId, lines, post, storeInSn }: NewPicking) {
  const sn = enter({
    pickOrder: {
      businessSn,
      storehouseId,
      businessTime: new Date(now()),
      remark: '',
      orderType: type === 'LL' ? PICK : RETURN,
    },
    pickOrderDtList: lines.map(({ skuId: materialSkuId, number }) => {
      const { materialId } = materialSkus.get(materialSkuId)
      return { materialId, materialSkuId, number }
    }),
    attachmentList: [],
    isDirectOutOrIn: post ? 1 : 0,
  })
  if (storeInSn) pickings.change(sn, { storeInSn })
  return sn
}
materialRecords.onRevoke(storeInSn => {
  for (const { ordersSn } of pickings.where({ storeInSn })) revokeBrought(ordersSn)
})

const orderOf = (orderType: number) => (sn: string) => {
  const [picking] = pickings.where({ ordersSn: sn, orderType })
  return picking && produceSnOf(picking)
}
countForOrders(orderOf(PICK), ({ out, waitOut }) => ({
  pickNumber: [...out, ...waitOut],
  pickOutNumber: out,
  pickWoutNumber: waitOut,
}))
countForOrders(orderOf(RETURN), progress => ({
  pickRefundNumber: [...progress.in, ...progress.waitIn],
  pickRefundInNumber: progress.in,
  pickRefundWinNumber: progress.waitIn,
}))

limitToStock(SOURCE.PICKING, () => switches().isAllowedNegativePick)

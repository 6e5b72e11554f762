import type { BundleTicket } from '@/areas/ticket'
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { accSum } from '@/common/decimals'
import { wages } from '../books/books'
import { Collection } from '../collection'
import { skus, styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { named } from '../production/excess'
import { orders, sumNumber } from '../production/orders'
import { isReported, reports } from '../production/reports'
import { refuse } from '../serve'

export interface StoredCut {
  id: number
  bedNumber: string
  produceOrdersSn: string
  businessTime: number
  handlerId: number
  cutBedUserIds: number[]
}

export interface StoredTicket {
  id: number
  cutId: number
  ticketSn: string
  bundleSn: number
  skuId: number
  number: number
  /** As adjusted. */
  afterNumber?: number
  lendPackageUserId?: number
}

export const cuts = new Collection<StoredCut>('编菲')
export const tickets = new Collection<StoredTicket>('菲票')

/** Those of deleted cuts: inspections and repairs of their pieces can still be looked at and revoked. */
export const goneTickets = new Collection<Omit<StoredTicket, 'cutId'> & { produceOrdersSn: string }>('菲票')

export const ticketsOf = (cutId: number) => tickets.where({ cutId })
export const ticketsOfOrder = (produceOrdersSn: string) =>
  cuts.where({ produceOrdersSn }).flatMap(({ id }) => ticketsOf(id))
export const hasBundle = (produceOrdersSn: string, bundle: string) =>
  ticketsOfOrder(produceOrdersSn).some(({ bundleSn }) => String(bundleSn) === bundle)
/** By what is scanned, which may come as a number. */
export const findTicket = (ticketSn?: string) =>
  ticketSn ? tickets.where({ ticketSn: String(ticketSn) })[0] : undefined
export const ticketBy = (ticketSn: string) => findTicket(ticketSn) ?? refuse('查询不到该菲票')
export const cutPieces = (cutId: number) => accSum(ticketsOf(cutId).map(({ number }) => number))
/** What there is to report on it. */
export const piecesOf = ({ number, afterNumber }: Pick<StoredTicket, 'number' | 'afterNumber'>) =>
  afterNumber ?? number

export function cutRow(cut: StoredCut) {
  const { produceBatchSn, state, goodsId } = orders.bySn(cut.produceOrdersSn)
  return {
    ...cut,
    produceBatchSn,
    orderState: state,
    goodsSn: styles.get(goodsId).goodsSn,
    handler: staffName(cut.handlerId),
    cutBedUserList: cut.cutBedUserIds.map(staffName),
    sumCutBedNumber: cutPieces(cut.id),
  }
}

export function ticketRow(ticket: StoredTicket): BundleTicket {
  const { produceOrdersSn } = cuts.get(ticket.cutId)
  const { goodsId, skuBarCode, sizeId } = skus.get(ticket.skuId)
  const { name: goodsName, goodsSn, goodsImgUrl } = styles.get(goodsId)
  return {
    ...named(ticket),
    afterNumber: ticket.afterNumber ?? 0,
    produceOrdersSn,
    skuBarCode,
    sizeShowOrder: sizeId,
    goodsName,
    goodsSn,
    goodsImgUrl,
    lendPackageState: ticket.lendPackageUserId !== undefined,
    lendPackageUserName: staffName(ticket.lendPackageUserId),
    hasWorkProcessReportPermission: false,
  }
}

export const cutWithOrder = (cut: StoredCut) => {
  const order = orders.bySn(cut.produceOrdersSn)
  return { ...cutRow(cut), sumProduceNumber: sumNumber(order), produceOrderDeliveryTime: order.deliveryTime }
}

/** What was registered on a ticket, on one process or on all; who pays for defects has still done the pieces. */
export const registrations = (ticketSn: string, workProcessId?: number) =>
  wages.rows(workProcessId ? { ticketSn, workProcessId } : { ticketSn }).filter(isReported)

/** What was reported of the cut as a whole, when its tickets were made, holds for each of them. */
export const cutReport = ({ cutId }: StoredTicket, workProcessId: number) =>
  reports.where({ workProcessId, type: REPORT_WAY.WITH_TICKETS }).find(({ ticketId }) => ticketId === cutId)

export const registered = (ticket: StoredTicket, workProcessId: number) =>
  cutReport(ticket, workProcessId)
    ? piecesOf(ticket)
    : accSum(registrations(ticket.ticketSn, workProcessId).map(({ number }) => number))

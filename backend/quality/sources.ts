import { INSPECTED, type GoodsHead, type SourceSku } from '@/areas/quality/inspections/inspection'
import type { WorkedProcess } from '@/areas/quality/results/qualityLine'
import { PRODUCE_TYPE } from '@/areas/production/record/produceOrder'
import { wages } from '../books/books'
import { styleNodes } from '../goods/nodes'
import { skus, skusOf, styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { cutNumbers, named } from '../production/excess'
import { nodesOf, orderNodes, orders } from '../production/orders'
import { refuse } from '../serve'
import { cuts, findTicket, goneTickets, piecesOf, ticketBy, ticketsOfOrder } from '../ticket/tickets'

/** A document whose pieces somebody looks at. */
export interface Inspectable {
  goodsId: number
  /** The production order that made them. */
  ordersSn?: string
  lines: { skuId: number; number?: number; ticketSn?: string }[]
  supplierId?: number
  storehouseId?: number
  /** What an inspection does to the document, once it is made or revoked. */
  judged?: (inspectionSn: string) => void
}

const finders = new Map<number, (sn: string, id: number) => Inspectable>()

/** Other areas say what their documents hold: `describeInspected(INSPECTED.STORE_IN, sn => …)`. */
export const describeInspected = (item: number, find: (sn: string, id: number) => Inspectable) =>
  finders.set(item, find)

export const findInspected = (item: number, sn: string, id: number) =>
  finders.get(item)?.(sn, id) ?? refuse('关联单据不存在或已删除')

/** That of a document that stands: its bundle may be gone. */
export function knownInspected(item: number, sn: string, id: number): Inspectable {
  const [gone] = item === INSPECTED.TICKET ? goneTickets.where({ ticketSn: sn }) : []
  if (!gone) return findInspected(item, sn, id)
  const { skuId, ticketSn, produceOrdersSn: ordersSn } = gone
  const lines = [{ skuId, ticketSn, number: piecesOf(gone) }]
  return { goodsId: orders.bySn(ordersSn).goodsId, ordersSn, lines }
}

export const orderOfTicket = (sn: string) => orders.bySn(cuts.get(ticketBy(sn).cutId).produceOrdersSn)

describeInspected(INSPECTED.GOODS, (sn, id) => {
  const goodsId = id || styles.where({ goodsSn: sn })[0]?.id || 0
  return { goodsId, lines: skusOf(goodsId).map(({ id: skuId }) => ({ skuId })) }
})
describeInspected(INSPECTED.PRODUCE_ORDER, sn => {
  const { goodsId, supplierId, storehouseId, content, type } = orders.bySn(sn)
  const cut = cutNumbers(sn)
  // What is bought is never cut.
  const isCut = type !== PRODUCE_TYPE.BOUGHT
  return {
    goodsId,
    ordersSn: sn,
    supplierId,
    storehouseId,
    lines: content.orderGoodsList.map(({ skuId }) => ({ skuId, number: isCut ? cut.of(skuId) : undefined })),
  }
})
describeInspected(INSPECTED.TICKET, sn => {
  const ticket = ticketBy(sn)
  const { goodsId, ordersSn } = orderOfTicket(sn)
  const { skuId, ticketSn } = ticket
  return { goodsId, ordersSn, lines: [{ skuId, ticketSn, number: piecesOf(ticket) }] }
})

export function goodsHead(goodsId: number): GoodsHead {
  const { name: goodsName, goodsSn, goodsImgUrl } = styles.get(goodsId)
  return { goodsId, goodsName, goodsSn, goodsImgUrl }
}

export const sourceSku = ({ skuId, number, ticketSn }: Inspectable['lines'][number]): SourceSku => {
  const { goodsId, colorId, colorName, sizeId, sizeName } = named({ skuId, number: number ?? 0 })
  return { goodsId, skuId, colorId, colorName, sizeId, sizeName, skuNumber: number, ticketSn }
}

/** One line for each bundle of the order, or for the one that is inspected. */
export const ticketLines = ({ ordersSn, lines }: Inspectable) =>
  (ordersSn ? ticketsOfOrder(ordersSn) : [])
    .filter(({ ticketSn }) => lines.every(line => !line.ticketSn || line.ticketSn === ticketSn))
    .map(ticket => ({
      ...sourceSku(ticket),
      ticketSn: ticket.ticketSn,
      ticketBusinessSnNumber: piecesOf(ticket),
    }))

/** Of a wage: for a piece that was mended, not made. */
export const MENDED = 9

/** The processes of the pieces, with whoever registered them. */
export function workedProcesses({ ordersSn, goodsId }: Inspectable): WorkedProcess[] {
  const nodes = ordersSn ? nodesOf(ordersSn) : styleNodes.where({ goodsId })
  const registered = (ordersSn ? wages.rows({ produceOrdersSn: ordersSn }) : []).filter(
    ({ number, reportType }) => number > 0 && reportType !== MENDED,
  )
  return nodes.map(({ id: workProcessId, workProcessName }) => ({
    workProcessId,
    workProcessName,
    workProcessItem: ordersSn ? 2 : 1,
    workProcessBusinessUserList: registered
      .filter(wage => wage.workProcessId === workProcessId)
      .map(({ businessUid, ticketSn }) => ({
        businessUid,
        businessUName: staffName(businessUid),
        ticketSn,
        skuId: findTicket(ticketSn)?.skuId,
      })),
  }))
}

/** Whose wage counts: a process of the order, or of the style where no order stands behind the pieces. */
export const processBy = (id: number, ordersSn?: string) =>
  ordersSn ? orderNodes.find(id) : styleNodes.find(id)

export const isSku = (id: unknown) => Boolean(id && skus.find(Number(id)))

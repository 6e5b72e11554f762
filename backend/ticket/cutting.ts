/*
 * Stores a cut with its tickets, answers questions about both, and takes them away again. `save`
 * writes the cut first, since its tickets carry its id, then begins the order and, where the
 * company's switches ask for it, reports the cut as progress through `reportCut`. Deleting goes
 * the other way: reports, then tickets, then the cut. The cut totals of an order are summed from
 * its tickets at each request.
 */
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import type { CutSave, NewTicket } from '@/areas/ticket'
import {
  bedNumberIsDuplicate,
  checkTicketDelete,
  deleteCut,
  getCut,
  getGoodsSkuInfo,
  getLastTicketInfo,
  getOrderCuts,
  saveCut,
} from '@/areas/ticket'
import { accSum } from '@/common/decimals'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import { numbersOf, sumOf } from '../books/lines'
import { writeLog } from '../books/log'
import { wages } from '../books/books'
import { switches } from '../companyConfig'
import { skus, skusOf } from '../goods/styles'
import { named } from '../production/excess'
import { isCutting, NODE_FINISHED, nodesOf, orders } from '../production/orders'
import { orderRecord } from '../production/record'
import { deleteReport, forgetFaults, reportProgress, reports, setNodeState } from '../production/reports'
import { begin } from '../production/saving'
import { refuse, serve } from '../serve'
import {
  cutRow,
  cuts,
  goneTickets,
  ticketRow,
  tickets,
  ticketsOf,
  ticketsOfOrder,
  type StoredTicket,
} from './tickets'

/** Whole pieces for each, what is left over for the first. */
function shared(total: number, people: readonly number[]) {
  // 100 pieces among three people: 33 each, and 100 - 2 * 33 = 34 for the first, so the shares add
  // up to the total.
  const share = Math.floor(total / people.length)
  return people.map((businessUid, index) => ({
    businessUid,
    number: index ? share : total - share * (people.length - 1),
  }))
}

const piecesOf = (made: readonly NewTicket[]) =>
  made.map(({ skuId, number }) => ({ skuId, number: Number(number) }))

/** The cut is progress of its node too, reported as a whole or bundle by bundle. */
function reportCut(cutId: number, { workTicket, workTicketGoodsList, ...body }: CutSave) {
  const { produceOrdersSn: ordersSn, bedNumber, businessTime } = workTicket
  const node = nodesOf(ordersSn).find(isCutting)
  // An order without a cutting node keeps its cut, but nothing is reported.
  if (!node) return
  // Decides how many reports there are: three tickets give three reports of one line each, or one
  // report of three lines. Shares are rounded per report, so two tickets of 5 between two people
  // make 6 and 4 when reported one by one, but 5 and 5 together.
  const parts = switches().saveWorkTicketAutoReportType
    ? workTicketGoodsList.map(one => [one])
    : [workTicketGoodsList]
  for (const part of parts) {
    const lines = piecesOf(part)
    reportProgress({
      ordersSn,
      workProcessId: node.id,
      type: REPORT_WAY.WITH_TICKETS,
      lines,
      workers: shared(sumOf(lines), body.cutBedUserIds),
      ticketId: cutId,
      bedNumber: String(bedNumber),
      businessTime,
      continueReport: body.continueReport,
    })
  }
  // Comes after the loop, so that the node is finished only once all parts are reported.
  if (body.isWorkProcessFinish) setNodeState(node.id, NODE_FINISHED)
}

export function save(body: CutSave) {
  const { workTicket, workTicketGoodsList: made, cutBedUserIds } = body
  if (!made.length) refuse('请先新增编菲')
  // Checked before the insert below, so a repeated save leaves no second cut behind.
  if (made.some(({ ticketSn }) => tickets.where({ ticketSn }).length)) refuse('菲票已生成，请勿重复提交')
  // The bed number is stored as text, because `bedNumberIsDuplicate` looks it up as text.
  const { id } = cuts.insert({
    ...workTicket,
    bedNumber: String(workTicket.bedNumber),
    handlerId: Number(workTicket.handlerId),
    cutBedUserIds,
  })
  for (const { ticketSn, bundleSn, skuId, number } of made)
    tickets.insert({ cutId: id, ticketSn, bundleSn, skuId, number: Number(number) })
  begin(workTicket.produceOrdersSn)
  // `shared` needs somebody to share with, so a cut without cutters is not reported.
  if (switches().saveWorkTicketAutoReport && cutBedUserIds.length) reportCut(id, body)
  return id
}

serve(saveCut, ({ body }) => save(body), { right: 'cutBedTicketEdit' })
serve(getLastTicketInfo, () => {
  const [cut, ticket] = [cuts.all().at(-1), tickets.all().at(-1)]
  // Undefined before the first cut; bundle 0 while there are no tickets.
  return cut && { bedNumber: cut.bedNumber, bundleSn: ticket?.bundleSn ?? 0 }
})
serve(bedNumberIsDuplicate, ({ query }) => ({
  duplicate: cuts.where({ bedNumber: String(query.bedNumber) }).length > 0,
}))
serve(getGoodsSkuInfo, ({ query }) =>
  skusOf(Number(query.goodsId)).map(({ id: skuId }) => {
    // `named` is given a line with a number; 0 will do, since only ids and names are read from the
    // result.
    const { colorId, colorName = '', sizeId, sizeName = '' } = named({ skuId, number: 0 })
    return { colorId, colorName, sizeId, sizeName }
  }),
)

const byBundle = (all: readonly StoredTicket[]) => all.toSorted((a, b) => a.bundleSn - b.bundleSn)

serve(getCut, ({ query }) => {
  const cut = cuts.get(query.id)
  return { ...cutRow(cut), workTicketGoodsList: byBundle(ticketsOf(cut.id)).map(ticketRow) }
})

serve(getOrderCuts, ({ query: { ordersSn }, session }) => {
  const { order, orderGoodsList } = orderRecord(orders.bySn(ordersSn), session)
  const own = cuts.where({ produceOrdersSn: ordersSn })
  const cut = numbersOf(ticketsOfOrder(ordersSn))
  return {
    order: { ...order, sumCutBedNumber: accSum(cut.values()) },
    orderGoodsList: orderGoodsList.map(line => ({ ...line, cutBedNumber: cut.of(line.skuId) })),
    workTicketList: own.map(one => ({
      ...cutRow(one),
      workTicketGoodsList: Array.from(numbersOf(ticketsOf(one.id)), ([skuId, totalNumber]) => {
        const { colorName = '', sizeName = '', ...ids } = named({ skuId, number: 0 })
        return { ...ids, colorName, sizeName, sizeShowOrder: skus.get(skuId).sizeId, totalNumber }
      }),
    })),
  }
})

const scannedOn = (cutId: number) =>
  ticketsOf(cutId).flatMap(({ ticketSn }) => wages.rows({ ticketSn })).length > 0

// 1 if any ticket of the cut has a wage row, otherwise 0.
serve(checkTicketDelete, ({ query }) => Number(scannedOn(Number(query.ticketId))))
serve(
  deleteCut,
  ({ query }) => {
    const cut = cuts.get(query.id)
    for (const { id, ticketId } of reports.where({ ordersSn: cut.produceOrdersSn }))
      if (ticketId === cut.id) deleteReport(id)
    // The copy drops id and cutId and takes the order's number instead, since the cut that leads
    // to the order is about to go.
    for (const { id, cutId: _, ...ticket } of ticketsOf(cut.id)) {
      forgetFaults({ ticketSn: ticket.ticketSn })
      goneTickets.insert({ ...ticket, produceOrdersSn: cut.produceOrdersSn })
      tickets.delete(id)
    }
    cuts.delete(cut.id)
    writeLog(OPERATE_TYPE.delTicketReport, `删除生产单${cut.produceOrdersSn}床次${cut.bedNumber}的编菲记录`)
  },
  { right: 'cutBedTicketEdit' },
)

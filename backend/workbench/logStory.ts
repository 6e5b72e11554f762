/*
 * Adds two mishaps to the story, each step registered through scene with a day and a login name.
 * In one a ticket's number is changed and later put right; in the other a progress report is made
 * and at once removed.
 */
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { removeReports } from '../nodes/reports'
import { nodesOf, orders } from '../production/orders'
import { reportProgress, reports } from '../production/reports'
import { scene } from '../story'
import { adjust } from '../ticket/adjusting'
import { ticketsOfOrder } from '../ticket/tickets'

const FINISHED = 1

/** A bundle lacks a piece, which turns up two days later. */
for (const [day, number, remark] of [
  [-6, 19, '少一件'],
  [-4, 20, '已找到'],
] as const) {
  // Both scenes look the ticket up anew, so the second puts right the first one's 19 only while
  // the same ticket is the order's last.
  scene(day, 'zhaoguodong', () => {
    const ticket = ticketsOfOrder('SC260310').at(-1)
    if (ticket) adjust(ticket.ticketSn, FINISHED, number, remark)
  })
}

/** Somebody has reported on the wrong order. */
scene(-3, 'zhoumin', () => {
  const ordersSn = 'SC260322'
  const [node] = nodesOf(ordersSn).filter(({ workProcessName }) => workProcessName === '车缝')
  const [line] = orders.bySn(ordersSn).content.orderGoodsList
  if (!node || !line) return
  const id = reportProgress({
    ordersSn,
    workProcessId: node.id,
    type: REPORT_WAY.BY_HAND,
    lines: [{ skuId: line.skuId, number: 20 }],
    workers: [{ businessUid: 17, number: 20 }],
    continueReport: true,
  })
  removeReports([reports.get(id)])
})

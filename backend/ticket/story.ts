/*
 * Fills the collections with example cuts, scans and progress reports as soon as it is imported.
 * Each helper runs inside a scene with a day and a login, and goes through save, register or
 * reportProgress, so the rules of those functions apply to this data too. The calls at the bottom
 * depend on their order: tickets have to be cut before scanned can find them.
 */
import { NODE_CORE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { now, userId } from '../company'
import { isCutting, nodesOf, orderNodes, orders, type OrderNode } from '../production/orders'
import { reportProgress } from '../production/reports'
import { scene } from '../story'
import { save } from './cutting'
import { register } from './scanning'
import { cuts, ticketsOfOrder } from './tickets'

const CUTTER = 'zhaoguodong'
const [WANG, ZHANG, LIN, YANG, QIN, LIANG] = [3, 14, 15, 16, 22, 23] as const

const linesOf = (ordersSn: string) => orders.bySn(ordersSn).content.orderGoodsList

/** So many bundles of each SKU. */
function cut(day: number, ordersSn: string, [bundles, pieces]: [number, number], cutBedUserIds = [10]) {
  scene(day, CUTTER, () => {
    const made = linesOf(ordersSn).flatMap(({ skuId, goodsId }) =>
      Array.from({ length: bundles }, () => ({ skuId, goodsId })),
    )
    // Bundle numbers run on across the SKUs: with two SKUs and [3, 20], 1 to 3 belong to the first
    // and 4 to 6 to the second. The index also keeps ticket numbers apart within a cut, which
    // findTicket needs, as it takes the first match.
    save({
      workTicket: {
        bedNumber: cuts.all().length + 1,
        produceOrdersSn: ordersSn,
        businessTime: now(),
        handlerId: userId(),
      },
      workTicketGoodsList: made.map((line, index) => ({
        ...line,
        produceOrdersSn: ordersSn,
        number: pieces,
        bundleNumber: 1,
        bundleSn: index + 1,
        ticketSn: `${userId()}${now() + index + 1}`,
      })),
      cutBedUserIds,
      isWorkProcessFinish: 1,
      continueReport: true,
    })
  })
}

/** So many pieces of each SKU are through these nodes; what one person did is shared by the others in turn. */
function done(
  day: number,
  ordersSn: string,
  wanted: (node: OrderNode) => boolean,
  pieces: number,
  workers: number[],
) {
  scene(day, CUTTER, () => {
    const lines = linesOf(ordersSn).map(({ skuId }) => ({ skuId, number: pieces }))
    for (const [index, { id }] of nodesOf(ordersSn).filter(wanted).entries()) {
      // With four workers the fifth process is the first one's again. An empty list gives
      // undefined here, and the report then names no worker.
      const businessUid = workers[index % workers.length]
      reportProgress({
        ordersSn,
        workProcessId: id,
        type: REPORT_WAY.BY_HAND,
        lines,
        workers: businessUid ? [{ businessUid, number: pieces * lines.length }] : [],
        continueReport: true,
      })
    }
  })
}

/**
 * May use isFinishing ahead of its declaration, as it is called only after both exist.
 */
const isSewing = (node: OrderNode) => !isCutting(node) && !isFinishing(node)
const isFinishing = ({ workProcessName, core }: OrderNode) =>
  workProcessName === '整烫' || core === NODE_CORE.TAIL

/** Bundles of 20 are scanned, up to so many pieces of each SKU. */
function scanned(day: number, ordersSn: string, name: string, pieces: number, workers: number[]) {
  scene(day, 'worker', () => {
    // If the order has no process of this name, nothing is registered and no error is raised.
    const node = nodesOf(ordersSn).find(({ workProcessName }) => workProcessName === name)
    const all = ticketsOfOrder(ordersSn)
    let turn = 0
    for (const { skuId } of linesOf(ordersSn)) {
      let left = pieces
      for (const ticket of all.filter(one => one.skuId === skuId)) {
        // For 59 pieces the bundles of a SKU get 20, 20 and 19. The turn passes on with each
        // registration and runs across SKUs; a 0 for the worker makes register take the one logged
        // in.
        const number = Math.min(left, ticket.number)
        if (number && node) register(ticket.ticketSn, node.id, number, workers[turn++ % workers.length] ?? 0)
        left -= number
      }
    }
  })
}

cut(-71, 'SC260303', [3, 20], [11, 12])
scanned(-66, 'SC260303', '锁边', 60, [WANG])
scanned(-60, 'SC260303', '车缝', 60, [ZHANG, LIN, YANG])
// One piece of each SKU stays open here, so its third bundle is incomplete.
scanned(-54, 'SC260303', '整烫', 59, [QIN])
scanned(-53, 'SC260303', '包装', 59, [LIANG])

cut(-20, 'SC260310', [5, 20], [11, 12])
scanned(-14, 'SC260310', '上领', 40, [WANG])
scanned(-9, 'SC260310', '埋夹', 40, [ZHANG, LIN])
// A bundle and a half of each SKU: 20 and 10.
scanned(-5, 'SC260310', '整烫', 30, [QIN])
scanned(-4, 'SC260310', '包装', 30, [LIANG])

/** What was cut elsewhere, and how far it has been sewn and packed: pieces of each SKU. */
const others: [sn: string, cut: number, bundles: [number, number], sewn?: number, packed?: number][] = [
  ['SC260304', -70, [1, 50], 50, 50],
  ['SC260306', -40, [1, 50], 40, 30],
  ['SC260308', -30, [2, 50], 50],
  ['SC260311', -25, [4, 40], 120, 80],
  ['SC260313', -10, [1, 40]],
  ['SC260322', -9, [2, 40], 40],
]
// Sewing follows six days after the cut and packing nine: a cut on -70 is sewn on -64 and packed
// on -61. Where a number is left out, that step is skipped.
for (const [sn, day, bundles, sewn, packed] of others) {
  cut(day, sn, bundles)
  if (sewn) done(day + 6, sn, isSewing, sewn, [17, 18, 19, 20])
  if (packed) done(day + 9, sn, isFinishing, packed, [21])
}

// Factories tell what they have cut; nobody here earns on it.
done(-22, 'SC260305', isCutting, 40, [])
done(-30, 'SC260315', isCutting, 100, [])

// Who is responsible for a process registers its bundles as fast as he scans them.
scene(-10, CUTTER, () => {
  // The first process is passed over. The automatic check-in looks for these leaders, and the
  // order was cut above without anything sewn, so its bundles are open to it.
  const [, first, second] = nodesOf('SC260313')
  if (first) orderNodes.update(first.id, { leaders: [{ leaderId: WANG }] })
  if (second) orderNodes.update(second.id, { leaders: [{ leaderId: 13 }] })
})

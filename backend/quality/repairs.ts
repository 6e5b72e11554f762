/*
 * Stores repair orders, their tickets and the processes of each ticket, and moves them from state
 * to state. Saving an order writes all three levels and charges those at fault. When the last
 * process of a ticket is done, setProcess sends it to recheck, where judge finishes it, scraps it
 * or sends it back. Finishing pays the workers, and the order is finished when none of its tickets
 * is open.
 */
import {
  ORDER_TYPE,
  PROCESS_DONE,
  REPAIR_ORDER_STATUS,
  REPAIR_PROCESS_STATUS,
  type RepairHead,
  type RepairProcess,
  type RepairSave,
  type RepairTicket,
} from '@/areas/quality/repairs/repair'
import { RESULT } from '@/areas/quality/results/counts'
import type { AttachmentRecord } from '@/common/attachments'
import { revoke } from '../books/Book'
import { isFinal, wages } from '../books/books'
import { Documents, type Document } from '../books/Documents'
import { sumOf } from '../books/lines'
import { Collection } from '../collection'
import { skusUsedBy } from '../goods/stock'
import { refuse } from '../serve'
import { charge, inspectionLines, linesOf, sourceOf } from './inspections'
import { knownInspected, MENDED, processBy } from './sources'

type Times = 'deliveryTime' | 'businessTime'
/**
 * Both times are stored as milliseconds, whatever form the request had, so that they can be
 * compared with a range.
 */
export interface StoredRepair extends Document, Omit<RepairHead, 'ordersSn' | Times>, Record<Times, number> {
  attachmentList: AttachmentRecord[]
}
/**
 * The processes are left out because they live in a collection of their own, tied to the ticket by
 * ticketId.
 */
export type StoredTicket = Omit<RepairTicket, 'workProcessRepairList'> & { ordersSn: string }
type StoredProcess = RepairProcess & { ticketId: number }

const { DRAFT, REPAIRING, FINISH, REVOKE } = REPAIR_ORDER_STATUS
const { WAITFINISH, WAITRECHECK } = REPAIR_PROCESS_STATUS
export const repairs = new Documents<StoredRepair>('次品返修单')
export const repairTickets = new Collection<StoredTicket>('返修菲票')
export const processes = new Collection<StoredProcess>('返修工序')

skusUsedBy(skuId => repairTickets.where({ skuId }).length > 0)
export const ticketsOf = (ordersSn: string) => repairTickets.where({ ordersSn })
export const processesOf = (ticketId: number) => processes.where({ ticketId })

/** Neither a draft nor revoked. */
export const isRunning = ({ ordersSn }: StoredTicket) => {
  const { state } = repairs.bySn(ordersSn)
  return state === REPAIRING || state === FINISH
}
/**
 * Finished and scrapped tickets are both settled, so neither keeps an order open.
 */
const isOpen = ({ state }: StoredTicket) => state === WAITFINISH || state === WAITRECHECK

/** What of an inspection was given to workers, and what they still have. */
export function repairedOf(inspectionSn: string) {
  // Tickets are reached through the ids of the inspection lines. With 4 pieces finished and 3
  // waiting, 7 were given out and 3 are unfinished.
  const found = linesOf(inspectionSn)
    .flatMap(({ id }) => repairTickets.where({ inspectionDtId: id }))
    .filter(isRunning)
  return { repairNumber: sumOf(found), repairNoFinishNumber: sumOf(found.filter(isOpen)) }
}

/** Pieces of a bundle that wait for repair at a process. */
export const waitingAt = (ticketSn: string, workProcessId: number) =>
  sumOf(
    repairTickets
      .where({ ticketSn })
      .filter(
        ticket =>
          isRunning(ticket) &&
          processesOf(ticket.id).some(
            one => one.workProcessId === workProcessId && one.state !== PROCESS_DONE,
          ),
      ),
  )

/** The document that its pieces come from. */
export const inspectable = ({ businessItem, businessSn, businessId }: RepairHead) =>
  businessItem === ORDER_TYPE.GOODS_INSPECT
    ? sourceOf(businessSn)
    : knownInspected(businessItem, businessSn, Number(businessId))

function clear(ordersSn: string) {
  for (const { id } of ticketsOf(ordersSn)) {
    // Processes are found only by way of their ticket; left behind, they would belong to nothing.
    for (const process of processesOf(id)) processes.delete(process.id)
    repairTickets.delete(id)
  }
}

/** Pieces that workers shall mend. */
export function keepRepair({ order, orderGoodsList, attachmentList }: RepairSave, state: number = REPAIRING) {
  const time = (value: number | Date) => new Date(value).getTime()
  const { deliveryTime, businessTime } = order
  const { ordersSn } = repairs.save('FX', state, {
    ...order,
    deliveryTime: time(deliveryTime),
    businessTime: time(businessTime),
    attachmentList,
  })
  // Saving a draft again inserts new tickets, so those of the earlier save must go first.
  clear(ordersSn)
  const { ordersSn: source } = inspectable(order)
  for (const { workProcessRepairList, ...line } of orderGoodsList) {
    if (!line.skuId) refuse('返修明细中有不属于该商品的颜色尺码')
    // A ticket number missing in the request is taken from the inspection line, if that has one.
    // Without it waitingAt could not find the pieces by their bundle.
    const found = inspectionLines.find(line.inspectionDtId)
    const { id: ticketId } = repairTickets.insert({
      ...line,
      ticketSn: line.ticketSn || found?.ticketSn || undefined,
      ordersSn,
      // Nothing to do leaves the pieces to be looked at again.
      state: workProcessRepairList.length ? WAITFINISH : WAITRECHECK,
    })
    // Work starts at state 1 whatever the request says. A worker id of 0 stands for nobody yet,
    // and pay passes over it.
    for (const process of workProcessRepairList)
      processes.insert({ ...process, repairUserId: process.repairUserId ?? 0, ticketId, state: 1 })
    // A draft has no effect on wages, and a submitted line only if a deduction was asked for.
    if (state === DRAFT || !line.isDeduction) continue
    const charged = { ...line, type: RESULT.DEFECT, workProcessList: line.workProcessList ?? [] }
    // The businessItem 7 and the ticket id replace the default place, so these deductions are told
    // apart from those of an inspection and can be counted for each ticket.
    charge(ordersSn, charged, source, { businessItem: 7, businessDtId: ticketId })
  }
  return { order: { ordersSn, state } }
}

export function deleteDraft(ordersSn: string) {
  // Goes first: should it refuse, the tickets and processes are still untouched.
  repairs.deleteDraft(ordersSn)
  clear(ordersSn)
}

/** Takes back what it has brought about, unless somebody was paid by it. */
export function revokeRunning(ordersSn: string) {
  repairs.mustBe(ordersSn, REPAIRING, FINISH)
  const hasSalaryReport = wages.rows({ businessKey: ordersSn }).some(isFinal)
  if (!hasSalaryReport) {
    // Undoes the bookings, deductions and pay alike. The tickets keep their states; isRunning
    // leaves them out by the state of the order.
    revoke(ordersSn)
    repairs.change(ordersSn, { state: REVOKE })
  }
  return { hasSalaryReport }
}

export function setProcess(id: number, state: number) {
  const { ticketId } = processes.get(id)
  // What was looked at again has been paid.
  if (repairTickets.get(ticketId).state !== WAITFINISH) refuse('该返修件不是待完成状态，请刷新后再试')
  processes.update(id, { state })
  // Read after the update, so the process just changed is counted. With two of three done the
  // ticket goes on waiting.
  const isDone = processesOf(ticketId).every(process => process.state === PROCESS_DONE)
  repairTickets.update(ticketId, { state: isDone ? WAITRECHECK : WAITFINISH })
}

/** Whoever mended a piece earns the wage of the process. */
function pay(ticket: StoredTicket) {
  const { ordersSn: produceOrdersSn = '' } = inspectable(repairs.bySn(ticket.ordersSn))
  // Each process with a worker earns the full number of the ticket: 4 pieces mended at two
  // processes give two credits of 4.
  for (const { workProcessId, workProcessName, repairUserId } of processesOf(ticket.id)) {
    const { price = 0, isHidePrice = 0 } = processBy(workProcessId, produceOrdersSn) ?? {}
    if (!repairUserId) continue
    wages.credit({
      sn: ticket.ordersSn,
      produceOrdersSn,
      workProcessId,
      workProcessName,
      businessUid: repairUserId,
      businessType: 1,
      reportType: MENDED,
      businessItem: 7,
      businessKey: ticket.ordersSn,
      businessDtId: ticket.id,
      ticketSn: ticket.ticketSn,
      number: ticket.number,
      price,
      isHidePrice,
    })
  }
}

/** Somebody has looked at mended pieces again. */
export function judge({ ordersSn, id }: { ordersSn: string; id: number }, state: number) {
  repairs.mustBe(ordersSn, REPAIRING)
  const ticket = repairTickets.get(id)
  // A settled ticket stops here, so passing it a second time cannot pay its workers twice.
  if (ticket.state !== WAITRECHECK) refuse('该返修件不是待复检状态，请刷新后再试')
  if (state === REPAIR_PROCESS_STATUS.FINISH) pay(ticket)
  // Sent back for repair, a ticket starts all its processes over; for other verdicts the list is
  // empty and they stay as they are.
  const again = state === WAITFINISH ? processesOf(id) : []
  for (const process of again) processes.update(process.id, { state: 1 })
  // Nothing to do leaves the pieces to be looked at again.
  repairTickets.update(id, { state: state === WAITFINISH && !again.length ? WAITRECHECK : state })
  // Must follow the update, because it reads the stored tickets. An order whose last open ticket
  // was scrapped is finished too.
  if (!ticketsOf(ordersSn).some(isOpen)) repairs.change(ordersSn, { state: FINISH })
}

import {
  finishTicketRepair,
  getOrderDefaultTabCount,
  getWorkProcessWaitRepairCount,
} from '@/areas/quality/repairCounts.api'
import {
  ORDER_TYPE,
  PROCESS_DONE,
  REPAIR_ORDER_STATUS,
  REPAIR_PROCESS_STATUS,
  type RepairHead,
  type RepairOrder,
  type RepairProcess,
  type RepairSave,
  type RepairTicket,
} from '@/areas/quality/repairs/repair'
import {
  deleteRepairDraft,
  editRepairWorker,
  finishRepairProcess,
  getRepair,
  getRepairSource,
  getRepairTicket,
  passRetest,
  queryRepairList,
  queryRepairProcesses,
  reopenRepairProcess,
  repairAgain,
  revokeRepair,
  saveRepairDraft,
  scrapRepair,
  submitRepair,
  type RepairFilter,
} from '@/areas/quality/repairs/repairs.api'
import { RESULT } from '@/areas/quality/results/counts'
import type { AttachmentRecord } from '@/common/attachments'
import { accMul } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { revoke } from '../books/Book'
import { isFinal, wages } from '../books/books'
import { Documents, type Document } from '../books/Documents'
import { sumOf } from '../books/lines'
import { between, Collection, fits, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { named } from '../production/excess'
import { orderNodes, orders } from '../production/orders'
import { refuse, serve } from '../serve'
import { cuts, findTicket } from '../ticket/tickets'
import { charge, inspectionLines, linesOf, shownLine, sourceOf } from './inspections'
import { problems } from './problems'
import { canRework } from './rework'
import { findInspected, goodsHead, sourceSku, workedProcesses } from './sources'

type Times = 'deliveryTime' | 'businessTime'
interface StoredRepair extends Document, Omit<RepairHead, 'ordersSn' | Times>, Record<Times, number> {
  attachmentList: AttachmentRecord[]
}
type StoredTicket = Omit<RepairTicket, 'workProcessRepairList'> & { ordersSn: string }
type StoredProcess = RepairProcess & { ticketId: number }

const { DRAFT, REPAIRING, FINISH, REVOKE } = REPAIR_ORDER_STATUS
const { WAITFINISH, WAITRECHECK, SCRAP } = REPAIR_PROCESS_STATUS
const repairs = new Documents<StoredRepair>('次品返修单')
const repairTickets = new Collection<StoredTicket>('返修菲票')
const processes = new Collection<StoredProcess>('返修工序')

const ticketsOf = (ordersSn: string) => repairTickets.where({ ordersSn })
const processesOf = (ticketId: number) => processes.where({ ticketId })
const isRunning = ({ ordersSn }: StoredTicket) => {
  const { state } = repairs.bySn(ordersSn)
  return state === REPAIRING || state === FINISH
}
const isOpen = ({ state }: StoredTicket) => state === WAITFINISH || state === WAITRECHECK

/** What of an inspection was given to workers, and what they still have. */
export function repairedOf(inspectionSn: string) {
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

function headRow(repair: StoredRepair): RepairOrder {
  const order = repair.businessItem === ORDER_TYPE.PRODUCE_ORDER ? orders.bySn(repair.businessSn) : undefined
  return {
    ...repair,
    ...goodsHead(repair.goodsId),
    produceBatchSn: order?.produceBatchSn,
    handlerName: staffName(repair.handlerId),
    lastHandlerName: staffName(repair.lastHandlerId),
    sumNumber: sumOf(ticketsOf(repair.ordersSn)),
  }
}

const inspectable = ({ businessItem, businessSn, businessId }: RepairHead) =>
  businessItem === ORDER_TYPE.GOODS_INSPECT
    ? sourceOf(businessSn)
    : findInspected(businessItem, businessSn, Number(businessId))

function ticketRow(ticket: StoredTicket): RepairTicket {
  const repair = repairs.bySn(ticket.ordersSn)
  const worked = workedProcesses(inspectable(repair))
  const { colorId, colorName, sizeId, sizeName, goodsId } = named({ ...ticket, skuId: Number(ticket.skuId) })
  return {
    ...ticket,
    goodsId,
    colorId,
    colorName,
    sizeId,
    sizeName,
    state: repair.state === REVOKE ? REPAIR_PROCESS_STATUS.REVOKE : ticket.state,
    problemName: problems.find(Number(ticket.problemId))?.name ?? '',
    workProcessList: ticket.workProcessList?.map(process => ({
      ...process,
      deductionUserName: staffName(process.deductionUserId),
    })),
    workProcessRepairList: processesOf(ticket.id).map(process => ({
      ...process,
      repairUserName: staffName(process.repairUserId),
      workProcessBusinessUserList: worked
        .find(({ workProcessId }) => workProcessId === process.workProcessId)
        ?.workProcessBusinessUserList?.filter(({ skuId }) => !skuId || skuId === ticket.skuId),
    })),
    salaryReportCount: wages.rows({ businessKey: ticket.ordersSn, businessDtId: ticket.id }).length,
  }
}

function clear(ordersSn: string) {
  for (const { id } of ticketsOf(ordersSn)) {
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
  clear(ordersSn)
  const { ordersSn: source } = inspectable(order)
  for (const { workProcessRepairList, ...line } of orderGoodsList) {
    if (!line.skuId) refuse('返修明细中有不属于该商品的颜色尺码')
    const found = inspectionLines.find(line.inspectionDtId)
    const { id: ticketId } = repairTickets.insert({
      ...line,
      ticketSn: line.ticketSn || found?.ticketSn || undefined,
      ordersSn,
      // Nothing to do leaves the pieces to be looked at again.
      state: workProcessRepairList.length ? WAITFINISH : WAITRECHECK,
    })
    for (const process of workProcessRepairList)
      processes.insert({ ...process, repairUserId: process.repairUserId ?? 0, ticketId, state: 1 })
    if (state === DRAFT || !line.isDeduction) continue
    const charged = { ...line, type: RESULT.DEFECT, workProcessList: line.workProcessList ?? [] }
    charge(ordersSn, charged, source, { businessItem: 7, businessDtId: ticketId })
  }
  return { order: { ordersSn, state } }
}
serve(saveRepairDraft, ({ body }) => keepRepair(body, DRAFT), { right: 'repairDraft' })
serve(submitRepair, ({ body }) => keepRepair(body), { right: 'repairAdd' })
serve(
  deleteRepairDraft,
  ({ query: { ordersSn } }) => {
    const { id } = repairs.mustBe(ordersSn, DRAFT)
    clear(ordersSn)
    repairs.delete(id)
  },
  { right: 'repairDelete' },
)

const isWanted = (repair: StoredRepair, filter: RepairFilter) =>
  between(repair.businessTime, filter.businessTimeBegin, filter.businessTimeEnd) &&
  between(repair.deliveryTime, filter.deliveryTimeBegin, filter.deliveryTimeEnd) &&
  fits(repair, filter, 'businessItem', 'handlerId')

const SEARCHED = ['goodsName', 'goodsSn', 'businessSn', 'produceBatchSn', 'remark'] as const
serve(queryRepairList, ({ body, query }) => {
  const found = repairs.all().filter(repair => isWanted(repair, body))
  const rows = found.filter(({ state }) => !body.states || body.states.includes(state)).map(headRow)
  const matching = search(rows, body.searchKey, ...SEARCHED, 'ordersSn')
  const waitCompleted = found.filter(({ state }) => state === REPAIRING).length
  return page(matching.toReversed(), query, { waitCompleted })
})
serve(queryRepairProcesses, ({ body, query }) => {
  const rows = repairs
    .all()
    .filter(repair => repair.state !== DRAFT && isWanted(repair, body))
    .flatMap(repair => {
      const order = headRow(repair)
      return ticketsOf(repair.ordersSn).flatMap(ticket => {
        const shown = ticketRow(ticket)
        const bundle = findTicket(ticket.ticketSn)
        return shown.workProcessRepairList.map(process => ({
          ...shown,
          ...order,
          ...process,
          goodsId: repair.goodsId,
          dtId: ticket.id,
          sumNumber: ticket.number,
          remark: ticket.remark,
          attachmentList: ticket.attachmentList,
          workProcessTabState: shown.state,
          bedNumber: bundle && cuts.get(bundle.cutId).bedNumber,
        }))
      })
    })
  const count = (state: number) => rows.filter(row => row.workProcessTabState === state).length
  const inTab = rows.filter(row => row.workProcessTabState === body.workProcessTabState)
  const found = search(inTab, body.searchKey, ...SEARCHED, 'repairUserName')
  const counts = { waitCompleted: count(WAITFINISH), waitRepair: count(WAITRECHECK) }
  return page(found.toReversed(), query, counts)
})

serve(getRepair, ({ query: { ordersSn } }) => {
  const repair = repairs.bySn(ordersSn)
  const found = ticketsOf(ordersSn).map(ticketRow)
  const numberIn = (group: readonly RepairTicket[], state: number) =>
    sumOf(group.filter(ticket => ticket.state === state))
  return {
    order: headRow(repair),
    orderGoodsList: found,
    attachmentList: repair.attachmentList,
    orderGoodsSumList: [...groupBy(found, ({ skuId }) => skuId).values()].map(group => ({
      ...group[0],
      repairNumber: sumOf(group),
      waitRepairNumber: numberIn(group, WAITFINISH),
      waitRetestNumber: numberIn(group, WAITRECHECK),
      completedNumber: numberIn(group, REPAIR_PROCESS_STATUS.FINISH),
      scrappedNumber: numberIn(group, SCRAP),
    })),
    workProcessList: workedProcesses(inspectable(repair)),
  }
})
serve(getRepairTicket, ({ query: { dtId, repairTicketSn } }) => {
  const ticket =
    (dtId ? repairTickets.find(Number(dtId)) : repairTickets.where({ repairTicketSn })[0]) ??
    refuse('查询不到该返修菲票')
  return { order: headRow(repairs.bySn(ticket.ordersSn)), orderGoodsList: [ticketRow(ticket)] }
})
serve(
  revokeRepair,
  ({ query: { ordersSn } }) => {
    repairs.mustBe(ordersSn, REPAIRING, FINISH)
    const hasSalaryReport = wages.rows({ businessKey: ordersSn }).some(isFinal)
    if (!hasSalaryReport) {
      revoke(ordersSn)
      repairs.change(ordersSn, { state: REVOKE })
    }
    return { hasSalaryReport }
  },
  { right: 'repairDestroy' },
)

serve(editRepairWorker, ({ body: { id, repairUserId } }) => void processes.update(id, { repairUserId }))

function setProcess(id: number, state: number) {
  const { ticketId } = processes.get(id)
  // What was looked at again has been paid.
  if (repairTickets.get(ticketId).state !== WAITFINISH) refuse('该返修件不是待完成状态，请刷新后再试')
  processes.update(id, { state })
  const isDone = processesOf(ticketId).every(process => process.state === PROCESS_DONE)
  repairTickets.update(ticketId, { state: isDone ? WAITRECHECK : WAITFINISH })
}
serve(
  finishRepairProcess,
  ({ body }) => {
    repairs.mustBe(body.ordersSn, REPAIRING)
    setProcess(body.id, PROCESS_DONE)
  },
  { right: 'repairFinishRepair' },
)
serve(
  reopenRepairProcess,
  ({ body }) => {
    repairs.mustBe(body.ordersSn, REPAIRING)
    setProcess(body.id, 1)
  },
  { right: 'repairCanalFinish' },
)

/** Whoever mended a piece earns the wage of the process. */
function pay(ticket: StoredTicket) {
  const { ordersSn: produceOrdersSn = '' } = inspectable(repairs.bySn(ticket.ordersSn))
  for (const { workProcessId, workProcessName, repairUserId } of processesOf(ticket.id)) {
    const { price = 0, isHidePrice = 0 } = orderNodes.find(workProcessId) ?? {}
    if (!repairUserId) continue
    wages.add({
      sn: ticket.ordersSn,
      produceOrdersSn,
      workProcessId,
      workProcessName,
      businessUid: repairUserId,
      businessType: 1,
      reportType: 9,
      businessItem: 7,
      businessKey: ticket.ordersSn,
      businessDtId: ticket.id,
      ticketSn: ticket.ticketSn,
      beforeNumber: ticket.number,
      number: ticket.number,
      price,
      isHidePrice,
      amount: accMul(ticket.number, price),
      settleState: 0,
      payState: 0,
    })
  }
}
function judge({ ordersSn, id }: { ordersSn: string; id: number }, state: number) {
  repairs.mustBe(ordersSn, REPAIRING)
  const ticket = repairTickets.get(id)
  if (ticket.state !== WAITRECHECK) refuse('该返修件不是待复检状态，请刷新后再试')
  if (state === REPAIR_PROCESS_STATUS.FINISH) pay(ticket)
  const again = state === WAITFINISH ? processesOf(id) : []
  for (const process of again) processes.update(process.id, { state: 1 })
  // Nothing to do leaves the pieces to be looked at again.
  repairTickets.update(id, { state: state === WAITFINISH && !again.length ? WAITRECHECK : state })
  if (!ticketsOf(ordersSn).some(isOpen)) repairs.change(ordersSn, { state: FINISH })
}
const right = { right: 'repairRetest' } as const
serve(passRetest, ({ body }) => judge(body, REPAIR_PROCESS_STATUS.FINISH), right)
serve(scrapRepair, ({ body }) => judge(body, SCRAP), right)
serve(repairAgain, ({ body }) => judge(body, WAITFINISH), right)

const waiting = () =>
  repairs
    .where({ state: REPAIRING })
    .flatMap(({ ordersSn }) => ticketsOf(ordersSn))
    .flatMap(({ id }) => processesOf(id))
    .filter(({ state }) => state !== PROCESS_DONE)
serve(getWorkProcessWaitRepairCount, () => ({ repairWorkProcessWaitRepairNumber: waiting().length }))
serve(getOrderDefaultTabCount, () => ({ sumRepairOrder: repairs.where({ state: REPAIRING }).length }))
serve(finishTicketRepair, ({ query: { ticketSn, workProcessId } }) => {
  const open = repairTickets
    .where({ ticketSn: String(ticketSn) })
    .filter(isRunning)
    .flatMap(({ id }) => processesOf(id))
    .filter(one => one.workProcessId === Number(workProcessId) && one.state !== PROCESS_DONE)
  if (!open.length) refuse('该工序没有待修复的次品')
  for (const { id } of open) setProcess(id, PROCESS_DONE)
})

serve(getRepairSource, ({ body }) => {
  const { businessItem, businessSn } = body
  const isInspection = businessItem === ORDER_TYPE.GOODS_INSPECT
  const found = inspectable({ ...body, goodsId: 0, deliveryTime: 0, businessTime: 0, remark: '' })
  const workProcessList = workedProcesses(found)
  const defects = isInspection ? linesOf(businessSn).filter(({ type }) => type === RESULT.DEFECT) : []
  const givenTo = (id: number) => sumOf(repairTickets.where({ inspectionDtId: id }).filter(isRunning))
  return {
    order: { ...goodsHead(found.goodsId), ...found },
    orderGoodsList: found.lines.map(line => {
      const ofSku = defects.filter(({ skuId }) => skuId === line.skuId)
      return {
        ...sourceSku(line),
        skuNumber: 0,
        ...(isInspection && { defectiveNumber: sumOf(ofSku) }),
        canReworkNumber: canRework(found, line.skuId, isInspection ? businessSn : undefined, sumOf(ofSku)),
        workProcessList: workProcessList.map(process => ({
          ...process,
          workProcessBusinessUserList: process.workProcessBusinessUserList?.filter(
            ({ skuId, ticketSn }) =>
              (!skuId || skuId === line.skuId) && (!line.ticketSn || ticketSn === line.ticketSn),
          ),
        })),
      }
    }),
    inspectionOrderDtDTOList: defects.map(line => ({
      ...shownLine(line),
      id: line.id,
      defectiveNumber: line.number,
      repairNoFinishNumber: Math.max(0, line.number - givenTo(line.id)),
    })),
    workProcessList,
  }
})

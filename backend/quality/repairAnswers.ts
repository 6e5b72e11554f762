/*
 * Answers the requests about repair orders: lists, details, counts, and each step from draft to
 * retest. It keeps no records of its own, but joins orders, tickets and processes from the repairs
 * module with names, wages and the workers of the source. The steps that move a ticket are handed
 * to keepRepair, setProcess, judge and revokeRunning, which hold the rules about states. Lists are
 * searched before a tab is picked, so the counts of the tabs do not depend on the open one.
 */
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
  type RepairOrder,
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
import { groupBy } from '@/common/lists'
import { goodsStock, wages } from '../books/books'
import { sumOf } from '../books/lines'
import { between, fits, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { named } from '../production/excess'
import { orders } from '../production/orders'
import { refuse, serve } from '../serve'
import { cuts, findTicket } from '../ticket/tickets'
import { storehouses } from '../warehouses/storehouses'
import { defectsOf, shownLine } from './inspections'
import { problems } from './problems'
import {
  deleteDraft,
  inspectable,
  isRunning,
  judge,
  keepRepair,
  processes,
  processesOf,
  repairs,
  repairTickets,
  revokeRunning,
  setProcess,
  ticketsOf,
  type StoredRepair,
  type StoredTicket,
} from './repairs'
import { sentBack } from './rework'
import { goodsHead, sourceSku, workedProcesses } from './sources'

const { DRAFT, REPAIRING, REVOKE } = REPAIR_ORDER_STATUS
const { WAITFINISH, WAITRECHECK, SCRAP } = REPAIR_PROCESS_STATUS

function headRow(repair: StoredRepair): RepairOrder {
  // A batch belongs to production orders alone; a repair from another source shows none.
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

function ticketRow(ticket: StoredTicket): RepairTicket {
  // The head is needed for its state: revoking marks only the order, and the tickets keep theirs.
  // A ticket stored as waiting must therefore be shown as revoked when its order is.
  const repair = repairs.bySn(ticket.ordersSn)
  // Tells who worked at each process. Below, entries without a skuId fit every ticket, the others
  // only a ticket of the same SKU.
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

const isWanted = (repair: StoredRepair, filter: RepairFilter) =>
  between(repair.businessTime, filter.businessTimeBegin, filter.businessTimeEnd) &&
  between(repair.deliveryTime, filter.deliveryTimeBegin, filter.deliveryTimeEnd) &&
  fits(repair, filter, 'businessItem', 'handlerId')

const SEARCHED = ['goodsName', 'goodsSn', 'businessSn', 'produceBatchSn', 'remark'] as const
serve(queryRepairList, ({ body, query }) => {
  const rows = repairs
    .all()
    .filter(repair => isWanted(repair, body))
    .map(headRow)
  const found = search(rows, body.searchKey, ...SEARCHED, 'ordersSn')
  // Without states in the request, rows of every state are listed.
  const inTab = found.filter(({ state }) => !body.states || body.states.includes(state))
  // Counted over all hits, not over the open tab: if 3 of 5 hits are under repair, the tab of
  // finished ones lists 2 at most, and this still says 3.
  const waitCompleted = found.filter(({ state }) => state === REPAIRING).length
  return page(inTab.toReversed(), query, { waitCompleted })
})
serve(queryRepairProcesses, ({ body, query }) => {
  // The work of a draft has not been given out yet, so it does not appear among the processes.
  const rows = repairs
    .all()
    .filter(repair => repair.state !== DRAFT && isWanted(repair, body))
    .flatMap(repair => {
      // Worked out once for each order and shared by all rows of its tickets.
      const order = headRow(repair)
      return ticketsOf(repair.ordersSn).flatMap(ticket => {
        const shown = ticketRow(ticket)
        const bundle = findTicket(ticket.ticketSn)
        // Of a ticket that is not done, what is left to do.
        const isLeft = ({ state }: { state: number }) => shown.state !== WAITFINISH || state !== PROCESS_DONE
        // Later spreads win, so id and state of a row are those of the process, and the order
        // replaces fields of the ticket. What must stay the ticket's is set again afterwards: its
        // id as dtId, its state as workProcessTabState, its number as sumNumber, its remark and
        // attachments. A waiting ticket with one of two processes done gives one row; when it
        // waits for recheck, it gives both.
        return (shown.workProcessRepairList ?? []).filter(isLeft).map(process => ({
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
  const found = search(rows, body.searchKey, ...SEARCHED, 'repairUserName')
  const inTab = (state?: number) => found.filter(row => row.workProcessTabState === state)
  // These are rows of processes, not tickets: a ticket with two processes that waits for recheck
  // adds 2.
  const counts = { waitCompleted: inTab(WAITFINISH).length, waitRepair: inTab(WAITRECHECK).length }
  return page(inTab(body.workProcessTabState).toReversed(), query, counts)
})

serve(getRepair, ({ query: { ordersSn } }) => {
  const repair = repairs.bySn(ordersSn)
  const found = ticketsOf(ordersSn).map(ticketRow)
  // Used for the sums by SKU below. Two tickets of one SKU, 3 pieces waiting and 2 finished, give
  // 5 to repair, 3 waiting and 2 completed. In a revoked order all tickets show as revoked, so
  // only the first of these sums is left.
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
  // An id goes before the ticket number; without an id the first ticket with that number is taken.
  const ticket =
    (dtId ? repairTickets.find(Number(dtId)) : repairTickets.where({ repairTicketSn })[0]) ??
    refuse('查询不到该返修菲票')
  return { order: headRow(repairs.bySn(ticket.ordersSn)), orderGoodsList: [ticketRow(ticket)] }
})

// With DRAFT the tickets are stored but nobody is charged. Submitting leaves the state out and so
// starts the repair.
serve(saveRepairDraft, ({ body }) => keepRepair(body, DRAFT), { right: 'repairDraft' })
serve(submitRepair, ({ body }) => keepRepair(body), { right: 'repairAdd' })
serve(deleteRepairDraft, ({ query }) => deleteDraft(query.ordersSn), { right: 'repairDelete' })
serve(revokeRepair, ({ query }) => revokeRunning(query.ordersSn), { right: 'repairDestroy' })
// The worker set here is the one whom pay credits when the ticket passes its retest. The updated
// record is dropped, so nothing is sent back.
serve(editRepairWorker, ({ body: { id, repairUserId } }) => void processes.update(id, { repairUserId }))

serve(
  finishRepairProcess,
  ({ body }) => {
    repairs.mustBe(body.ordersSn, REPAIRING)
    // When this was the last open process, setProcess also passes the ticket on to recheck.
    setProcess(body.id, PROCESS_DONE)
  },
  { right: 'repairFinishRepair' },
)
serve(
  reopenRepairProcess,
  ({ body }) => {
    repairs.mustBe(body.ordersSn, REPAIRING)
    // 1 is the state in which processes are created. Reopening works only while another process of
    // the ticket is open: after the last one the ticket waits for recheck, and setProcess refuses.
    setProcess(body.id, 1)
  },
  { right: 'repairCanalFinish' },
)

const right = { right: 'repairRetest' } as const
// The three verdicts share one function and differ in the state they ask for: FINISH pays the
// workers, SCRAP pays nobody, and WAITFINISH starts the processes over.
serve(passRetest, ({ body }) => judge(body, REPAIR_PROCESS_STATUS.FINISH), right)
serve(scrapRepair, ({ body }) => judge(body, SCRAP), right)
serve(repairAgain, ({ body }) => judge(body, WAITFINISH), right)

/**
 * Counts processes, not pieces: a ticket of 10 pieces with two open processes adds 2.
 */
const waiting = () =>
  repairs
    .where({ state: REPAIRING })
    .flatMap(({ ordersSn }) => ticketsOf(ordersSn))
    .flatMap(({ id }) => processesOf(id))
    .filter(({ state }) => state !== PROCESS_DONE)
serve(getWorkProcessWaitRepairCount, () => ({ repairWorkProcessWaitRepairNumber: waiting().length }))
serve(getOrderDefaultTabCount, () => ({ sumRepairOrder: repairs.where({ state: REPAIRING }).length }))
serve(finishTicketRepair, ({ query: { ticketSn, workProcessId } }) => {
  // One bundle can have several repair tickets, perhaps in several orders, and all of them are
  // finished at this process together. Drafts and revoked orders are left out by isRunning. A
  // ticket with an undone process still waits for completion, which setProcess insists on.
  const open = repairTickets
    .where({ ticketSn: String(ticketSn) })
    .filter(isRunning)
    .flatMap(({ id }) => processesOf(id))
    .filter(one => one.workProcessId === Number(workProcessId) && one.state !== PROCESS_DONE)
  // Without this, a request that matches nothing would look like a success.
  if (!open.length) refuse('该工序没有待修复的次品')
  for (const { id } of open) setProcess(id, PROCESS_DONE)
})

serve(getRepairSource, ({ body }) => {
  const { businessItem, businessSn } = body
  const isInspection = businessItem === ORDER_TYPE.GOODS_INSPECT
  // The zeros and the empty remark only complete the type; inspectable reads nothing but
  // businessItem, businessSn and businessId.
  const found = inspectable({ ...body, goodsId: 0, deliveryTime: 0, businessTime: 0, remark: '' })
  const workProcessList = workedProcesses(found)
  // Only an inspection has lines with defects. For other sources the list stays empty, and the
  // stock decides below.
  const defects = isInspection ? defectsOf(businessSn) : []
  const gone = sentBack(businessSn)
  const inStock = (skuId: number) => goodsStock.sum('number', { skuId, storehouseId: found.storehouseId })
  // Pieces of one inspection line that running repairs have taken, finished ones included. Of 5
  // defects with 3 given out, 2 are left to repair; the result is kept from falling below 0.
  const givenTo = (id: number) => sumOf(repairTickets.where({ inspectionDtId: id }).filter(isRunning))
  return {
    order: {
      ...goodsHead(found.goodsId),
      ...found,
      storehouseName: storehouses.find(found.storehouseId)?.name,
      supplierName: suppliers.find(found.supplierId)?.supplierName,
    },
    orderGoodsList: found.lines.map(line => {
      // One SKU can have several defect lines. With 4 and 2 defects and 1 piece sent back already,
      // 5 can still go to rework. Other sources offer what their storehouse holds of the SKU.
      const ofSku = defects.filter(({ skuId }) => skuId === line.skuId)
      return {
        ...sourceSku(line),
        skuNumber: 0,
        ...(isInspection && { defectiveNumber: sumOf(ofSku) }),
        canReworkNumber: isInspection ? sumOf(ofSku) - gone.of(line.skuId) : inStock(line.skuId),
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

/*
 * Answers the requests about outward orders and what was recovered from them. Stored records are
 * turned into rows before they are searched, since the rows bring in names from other collections,
 * and lists are reversed so that the last record comes first. Saving, auditing and deleting a
 * recovery are left to the functions of the recoveries module, each behind a right of its own. A
 * batch is booked one receipt at a time and reports the refusals at the end.
 */
import { RECOVER_STATE, type OutwardFilter, type OutwardOrder } from '@/areas/outsource/outward'
import { getOutward, queryOutwardList } from '@/areas/outsource/outward.api'
import type { BatchRecoverError, OutwardRecover } from '@/areas/outsource/recovery'
import {
  auditRecovery,
  deleteRecovery,
  getLastRecoverAudit,
  getOutwardOrders,
  getRecovery,
  queryOrderRecoveries,
  queryRecoveryList,
  saveRecoveries,
  saveRecovery,
} from '@/areas/outsource/recovery.api'
import { OUTWARD_REPAIR_STATE } from '@/areas/outsource/repair/outwardRepair'
import { accSum } from '@/common/decimals'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { writeLog } from '../books/log'
import { between, page, search } from '../collection'
import { allOrNothing } from '../company'
import { staffName } from '../organisation/staff'
import { linesOf, resultsOf } from '../quality/inspections'
import { refuse, Refusal, serve } from '../serve'
import { outwards } from './outwards'
import {
  goodLines,
  goodNumber,
  inspectionsOf,
  recoveries,
  recoveriesOf,
  type StoredRecovery,
} from './recovered'
import { audit, deleteRecovered, receive } from './recoveries'
import { outwardRepairs, repairNumber } from './repairs'
import { materialNames, origin, outwardDetail, outwardRow, skuLine } from './rows'

/** As the filter names them: 1 nothing is back, 2 ended, 3 a part is. */
function recoverStateOf({ recoverState, sumRecoverNumber, sumRecoverWaitAuditNumber }: OutwardOrder) {
  // Ended goes first, so a closed order is 2 even if nothing came back. Pieces waiting for audit
  // already count as back: 50 sent with 10 waiting and none passed gives 3, not 1.
  if (recoverState === RECOVER_STATE.ENDED) return 2
  return sumRecoverNumber || sumRecoverWaitAuditNumber ? 3 : 1
}

function matches(order: OutwardOrder, filter: OutwardFilter) {
  const { state, isWaitRecover, hasWaitAuditRecover, hasConsentRecover, recoverStateFilter, remark } = filter
  // A field that the filter leaves out, or gives as 0 or empty, is not compared; the others must
  // be strictly equal.
  const same = (['recoverState', 'goodsId', 'supplierId', 'handlerId'] as const).every(
    field => !filter[field] || (order as unknown as Record<string, unknown>)[field] === filter[field],
  )
  // Two of the filters below want an open order. hasWaitAuditRecover asks for state 2 alone, so it
  // also finds an ended order that has pieces waiting for audit.
  const isOpen = order.state === 2 && order.recoverState === RECOVER_STATE.OPEN
  return (
    same &&
    (!state || order.state === state) &&
    (!isWaitRecover || (isOpen && recoverStateOf(order) === 1)) &&
    (!hasWaitAuditRecover || (order.state === 2 && Boolean(order.sumRecoverWaitAuditNumber))) &&
    (!hasConsentRecover || (isOpen && Boolean(order.sumRecoverNumber))) &&
    (!recoverStateFilter || recoverStateOf(order) === recoverStateFilter) &&
    (!remark || Boolean(order.remark?.includes(remark))) &&
    between(Number(order.deliveryTime), filter.deliveryTimeBegin, filter.deliveryTimeEnd) &&
    between(order.businessTime, filter.businessTimeBegin, filter.businessTimeEnd)
  )
}

serve(queryOutwardList, ({ body, query }) => {
  const found = outwards
    .all()
    .map(outwardRow)
    .filter(order => matches(order, body))
  const searched = search(found, body.searchKey, 'goodsName', 'goodsSn', 'ordersSn', 'produceOrdersSn')
  return page(searched.toReversed(), query)
})
serve(getOutward, ({ query }) => outwardDetail(query.ordersSn))
serve(getOutwardOrders, ({ body }) =>
  body.ordersSnList.map(ordersSn => ({ ordersSn, outWardOrder: outwardDetail(ordersSn) })),
)

/**
 * Spreads the stored recovery first and lays the computed values over it, so the order of the
 * properties matters. defectiveNumber must come after results, or a recovery without inspections
 * would show a number where it has to be undefined.
 */
function recoveryRow(recovery: StoredRecovery): OutwardRecover {
  const { produceOrdersSn } = outwards.bySn(recovery.ordersSn)
  const made = inspectionsOf(recovery)
  const results = resultsOf(made.flatMap(({ ordersSn }) => linesOf(ordersSn)))
  // Revoked repairs are left out of the count, the sum and the state alike. The sum takes only
  // repairs whose businessKey is an inspection of this recovery: when 1 of 3 mended pieces fails
  // again, its second repair has another key and the number stays 3. The state shown is the first
  // after sorting as text, or undefined without repairs.
  const repairs = outwardRepairs
    .where({ recoverId: recovery.id })
    .filter(({ state }) => state !== OUTWARD_REPAIR_STATE.REVOKED)
  return {
    ...recovery,
    ...origin(produceOrdersSn),
    recoverNumber: goodNumber(recovery),
    recoverGoodsList: goodLines(recovery).map(skuLine),
    materials: recovery.materials.map(({ materialSkuId, number }) => ({
      ...materialNames(materialSkuId),
      number,
    })),
    inspectionOrderCount: made.length,
    inspectionOrdersSnsStr: made.map(({ ordersSn }) => ordersSn).join(','),
    ...results,
    defectiveNumber: made.length ? results.defectiveNumber : undefined,
    recoverRepairOrderCount: repairs.length,
    // Pieces that are mended once more are the same ones.
    recoverRepairNumber: accSum(
      repairs
        .filter(({ businessKey }) => made.some(({ ordersSn }) => ordersSn === businessKey))
        .map(repairNumber),
    ),
    recoverRepairState: repairs.map(({ state }) => state).toSorted()[0],
    handler: staffName(recovery.handlerId),
    lastHandlerName: staffName(recovery.lastHandlerId),
  }
}

serve(queryOrderRecoveries, ({ query }) => recoveriesOf(query.ordersSn).map(recoveryRow).toReversed())
serve(getRecovery, ({ query }) => recoveryRow(recoveries.get(query.id)))
serve(queryRecoveryList, ({ body, query }) => {
  const { id, auditState, handlerId, searchKey, businessTimeBegin, businessTimeEnd } = body
  const inTime = recoveries
    .all()
    .filter(
      one =>
        (!id || one.id === id) &&
        (!handlerId || one.handlerId === handlerId) &&
        between(one.businessTime, businessTimeBegin, businessTimeEnd),
    )
  // These are looked up in the finished rows, because the goods names come from origin and not
  // from the recovery.
  const fields = ['goodsName', 'goodsSn', 'ordersSn', 'produceOrdersSn', 'remark'] as const
  const found = search(inTime.map(recoveryRow), searchKey, ...fields)
  // No state, or 0, lets all through. The waiting count is taken from what the search found,
  // before auditState narrows the page: with 10 found and 4 waiting it is 4, whichever state is
  // shown.
  const ofState = (state?: number) => found.filter(one => !state || one.auditState === state)
  const extra = { waitAuditCount: ofState(RECOVER_AUDIT_STATE.WAIT_AUDIT).length }
  return page(ofState(auditState).toReversed(), query, extra)
})

// void drops what receive gives back, so the answer carries no data.
serve(saveRecovery, ({ body }) => void receive(body), { right: 'outwardOrderRecoverSave' })
serve(auditRecovery, ({ body }) => audit(body), { right: 'outwardOrderRecoverAudit' })
serve(
  deleteRecovery,
  ({ query }) => {
    // Read before the deletion, since the log entry needs the order number when the recovery is
    // gone.
    const { ordersSn } = recoveries.get(query.recoverId)
    deleteRecovered(Number(query.recoverId))
    writeLog(OPERATE_TYPE.DEL_OUTWARD_RECOVER, `删除外发单${ordersSn}的回收记录`)
  },
  { right: 'outwardOrderRecoverDelete' },
)
serve(getLastRecoverAudit, ({ query }) => {
  // The default is evaluated only if audit is undefined, so refuse is called for just those
  // recoveries that have no audit yet.
  const { audit: last = refuse('该记录尚未审核') } = recoveries.get(query.recoverId)
  return { ...last, approverName: staffName(last.approverId) }
})

/** Each order is booked on its own: one that is refused leaves the others alone. */
serve(
  saveRecoveries,
  async ({ body }) => {
    // Gathers the refusals in the order of the request; an empty list means that all were booked.
    const errorInfoList: BatchRecoverError[] = []
    for (const save of body.outWardOrderRecoverSaveDTOList) {
      try {
        // Encloses a single receipt and not the loop. The await keeps a rejection inside the try
        // and lets each receipt finish before the next one starts.
        await allOrNothing(() => receive(save))
      } catch (error) {
        // Only a refusal is an answer for the user. Another error ends the loop, and the receipts
        // after it are not tried.
        if (!(error instanceof Refusal)) throw error
        const { ordersSn: outWardOrdersSn, produceOrdersSn } = outwards.bySn(save.recover.ordersSn)
        const { produceBatchSn } = origin(produceOrdersSn)
        // Names the order and its batch beside the message, so the user can tell which receipt was
        // refused. The data of the refusal goes along if it has some, and null becomes undefined.
        errorInfoList.push({
          outWardOrdersSn,
          produceOrdersSn,
          produceBatchSn,
          message: error.message,
          checkExcessWorkProcessReportDTO:
            (error.data as BatchRecoverError['checkExcessWorkProcessReportDTO']) ?? undefined,
        })
      }
    }
    return { errorCount: errorInfoList.length, errorInfoList }
  },
  { right: 'outwardOrderRecoverSave' },
)

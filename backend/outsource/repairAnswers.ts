/*
 * Answers the requests about outward repairs: the list, the count of waiting ones, the detail, the
 * revocation and the result. A stored repair holds little more than references, so a row is put
 * together at each reading from the outward order, its production order, the supplier and the
 * inspections. The two changing requests are handed on to the functions for repair results and
 * need their own rights.
 */
import { OUTWARD_REPAIR_STATE, type OutwardRepairOrder } from '@/areas/outsource/repair/outwardRepair'
import {
  countOutwardRepairs,
  getOutwardRepair,
  queryOutwardRepairs,
  reportRepairResult,
  revokeOutwardRepair,
} from '@/areas/outsource/repair/outwardRepairs.api'
import { groupBy } from '@/common/lists'
import { sumOf } from '../books/lines'
import { between, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { defectsOf, linesOf, resultsOf, shownLine } from '../quality/inspections'
import { serve } from '../serve'
import { outwards } from './outwards'
import { goodNumber, recoveries } from './recovered'
import { reportResult, revokeRepair } from './repairResults'
import { outwardRepairs, repairNumber, type StoredOutwardRepair } from './repairs'
import { origin, outwardDetail } from './rows'

const { WAITING, REVOKED } = OUTWARD_REPAIR_STATE

/** What the factory has made of it, once somebody has said so. */
function resultOf({ resultSn, resultRecoverId }: StoredOutwardRepair) {
  // Without a result inspection there is nothing to show. The recovery is optional even with one:
  // none is made if no piece was mended, and it may have been deleted since.
  if (!resultSn) return {}
  const recovery = recoveries.find(resultRecoverId)
  return {
    repairInspectionResult: { ordersSn: resultSn, ...resultsOf(linesOf(resultSn)) },
    ...(recovery && {
      repairRecoverResult: { recoverId: recovery.id, recoverNumber: goodNumber(recovery) },
    }),
  }
}

/**
 * The last handler and the last update are shown as the revocation only when the state is REVOKED;
 * in other states they come from some other change.
 */
function row(repair: StoredOutwardRepair): OutwardRepairOrder {
  const { produceOrdersSn, supplierId } = outwards.bySn(repair.outwardOrdersSn)
  return {
    ...repair,
    ...origin(produceOrdersSn),
    factoryName: suppliers.find(supplierId)?.supplierName,
    repairNumber: repairNumber(repair),
    handlerName: staffName(repair.handlerId),
    ...(repair.state === REVOKED && {
      destroyerName: staffName(repair.lastHandlerId),
      destroyTime: repair.updateTime,
    }),
    recoverIsExists: Boolean(recoveries.find(repair.recoverId)),
    ...resultOf(repair),
  }
}

serve(queryOutwardRepairs, ({ body, query }) => {
  // A filter that is missing or empty lets all repairs through; those given must all match.
  const { recoverId, factoryId, tab, businessTimeBegin, businessTimeEnd } = body
  const rows = outwardRepairs
    .all()
    .filter(
      one =>
        (!recoverId || one.recoverId === recoverId) &&
        (!tab || one.state === tab) &&
        (!factoryId || outwards.bySn(one.outwardOrdersSn).supplierId === factoryId) &&
        between(one.businessTime, businessTimeBegin, businessTimeEnd),
    )
    .map(row)
  // The search comes after the rows are built, because the goods' name and number are not on the
  // stored repair. The order of the collection is then turned round before a page is cut.
  return page(
    search(rows, body.searchKey, 'goodsName', 'goodsSn', 'ordersSn', 'businessKey').toReversed(),
    query,
  )
})
serve(countOutwardRepairs, ({ body: { recoverId } }) => ({
  waitOrderCount: outwardRepairs.where({ state: WAITING, ...(recoverId && { recoverId }) }).length,
}))
serve(getOutwardRepair, ({ query: { ordersSn } }) => {
  const repair = outwardRepairs.bySn(ordersSn)
  // The SKU id is made a number so that lines group reliably: two defects of 2 and 3 pieces on one
  // SKU give one summary row of 5, while both stay in the list of lines.
  const lines = defectsOf(repair.businessKey).map(line => ({ ...shownLine(line), skuId: Number(line.skuId) }))
  return {
    ...row(repair),
    inspectionOrderDtRepairSkus: [...groupBy(lines, ({ skuId }) => skuId).values()].map(group => ({
      colorName: group[0]?.colorName,
      sizeName: group[0]?.sizeName,
      repairNumber: sumOf(group),
    })),
    inspectionOrderDtRepairs: lines,
    workProcessList: outwardDetail(repair.outwardOrdersSn).workProcessList,
  }
})
serve(revokeOutwardRepair, ({ query }) => revokeRepair(query.ordersSn), { right: 'outwardRepairDestroy' })
serve(reportRepairResult, ({ body }) => reportResult(body), { right: 'outwardRepairFinish' })

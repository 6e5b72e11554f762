/*
 * Takes outward work back, audits it and undoes it. A recovery is stored as waiting by receive,
 * which brings its materials in and may add an inspection; audit then either rejects it and gives
 * the materials back, or bills it and reports progress on the nodes that were sent out. The
 * recovery keeps the numbers of its return and its reports, and takeBack uses them to reverse
 * everything. Steps follow a fixed order, because good pieces are worked out from inspections and
 * progress from the recoveries that have passed.
 */
import { OUTWARD_TYPE, RECOVER_STATE } from '@/areas/outsource/outward'
import type { RecoverAudit, RecoverInspection, RecoverSave } from '@/areas/outsource/recovery'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { CHECK_IN, INSPECTED } from '@/areas/quality/inspections/inspection'
import { isBad } from '@/areas/quality/results/qualityLine'
import { toFileRecords, type UploadItem } from '@/common/attachments'
import { accDiv, accSum } from '@/common/decimals'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { SUBMITTED } from '../books/Documents'
import { Tally } from '../books/lines'
import { now, userId } from '../company'
import { switches } from '../companyConfig'
import { checkExcess } from '../production/excess'
import { orderNodes, orders } from '../production/orders'
import { deleteReport, keepReport, reports, type Progress } from '../production/reports'
import { makeInspection } from '../quality/inspections'
import { refuse } from '../serve'
import { bill, unbill } from './bills'
import { bringBack, giveBack } from './materials'
import { outwards, sentNumber, type StoredOutward } from './outwards'
import { goodLines, goodNumber, recoveries, recoveriesOf, type StoredRecovery } from './recovered'

const { WAIT_AUDIT, PASS } = RECOVER_AUDIT_STATE

/** What a recovery says of each node that was sent out. */
function progressOf(outward: StoredOutward, recovery: StoredRecovery): Progress[] {
  const number = goodNumber(recovery)
  // After an audit this includes the recovery itself, since audit stores the new state before it
  // reports; while it still waits, it is not in the share.
  const passed = recoveriesOf(outward.ordersSn).filter(({ auditState }) => auditState === PASS)
  // With 30 and 20 good pieces passed out of 200 sent, the share is 25. The 1 avoids a division by
  // zero when no number was sent.
  const share = accDiv(accSum(passed.map(goodNumber)) * 100, sentNumber(outward) || 1, 0)
  return outward.processes.map(({ workProcessId }) => ({
    ordersSn: outward.produceOrdersSn,
    workProcessId,
    type: REPORT_WAY.RECOVERED,
    lines: goodLines(recovery).filter(line => line.number > 0),
    totalReportNumber: number,
    totalReportProgress:
      orderNodes.get(workProcessId).reportType === REPORT_TYPE.PERCENT ? Math.min(100, share) : undefined,
    workers: [],
    outwardOrdersSn: outward.ordersSn,
    businessTime: recovery.businessTime,
  }))
}

/**
 * A report may already be gone, so it is looked up before it is deleted. The ids are emptied
 * afterwards, which makes a second call harmless.
 */
function unreport({ id, reportIds }: StoredRecovery, isReplaced = false) {
  for (const reportId of reportIds) if (reports.find(reportId)) deleteReport(reportId, isReplaced)
  recoveries.update(id, { reportIds: [] })
}

/** The nodes are as far as the work that is back; called again after it was inspected. */
export function report(recovery: StoredRecovery, isWarned: boolean) {
  // Old reports go first, so that a repeated call replaces them instead of adding to them. This
  // also happens when the switch is off or no good piece is left.
  unreport(recovery, true)
  if (!switches().outWardRecoverAutoReport || !goodNumber(recovery)) return
  const progress = progressOf(outwards.bySn(recovery.ordersSn), recovery)
  // All nodes are checked before the first new report is kept, so a refusal for one node does not
  // leave reports on others.
  for (const one of progress) checkExcess(one.workProcessId, [one], isWarned)
  recoveries.update(recovery.id, { reportIds: progress.map(one => keepReport(one)) })
}

function inspect(recovery: StoredRecovery, found: RecoverInspection) {
  if (!found.isCreateInspectionOrder || !found.inspectionOrderDts?.length) return
  const { produceOrdersSn } = outwards.bySn(recovery.ordersSn)
  makeInspection({
    order: {
      businessItem: INSPECTED.RECOVERY,
      businessSn: recovery.ordersSn,
      businessId: recovery.id,
      type: 7,
      rounds: 1,
      reportType: CHECK_IN.BY_HAND,
      goodsId: orders.bySn(produceOrdersSn).goodsId,
      businessTime: recovery.businessTime,
      remark: '',
    },
    orderGoodsList: found.inspectionOrderDts,
    attachmentList: [],
  })
}

/** Work comes back and waits for its audit; gives the id of the record. */
export function receive(body: RecoverSave) {
  const { recover, recoverState, recoverGoodsList = [], materials = [], continueReport } = body
  const outward = outwards.mustBe(recover.ordersSn, SUBMITTED)
  const pieces = new Tally<number>()
  // Only bad lines are taken from the inspection, as the good pieces are already in
  // recoverGoodsList. Eight good and two faulty of one SKU become a single line of ten, from which
  // goodLines later takes the two off.
  const faulty = body.isCreateInspectionOrder ? (body.inspectionOrderDts ?? []).filter(isBad) : []
  for (const { skuId, number } of [...recoverGoodsList, ...faulty]) {
    if (number < 0) refuse('数量不能为负数')
    pieces.add(Number(skuId), number)
  }
  const wholeNumber = Number(recover.recoverNumber ?? 0)
  const isEmpty =
    !wholeNumber && ![...pieces.values(), ...materials.map(({ number }) => number)].some(Boolean)
  // An empty recovery is allowed if it ends the order: nothing more is expected, though nothing
  // came.
  if (isEmpty && recoverState !== RECOVER_STATE.ENDED) refuse('请填写回收数量')
  if (materials.some(({ number }) => number < 0)) refuse('数量不能为负数')

  const recovery = recoveries.insert({
    ordersSn: outward.ordersSn,
    auditState: WAIT_AUDIT,
    recoverState,
    lines: Array.from(pieces, ([skuId, number]) => ({ skuId, number })),
    wholeNumber: outward.outwardType === OUTWARD_TYPE.WHOLE ? wholeNumber : 0,
    materials,
    returnSn: bringBack(outward.pickSn, Number(recover.materialInStorehouseId), materials),
    reportIds: [],
    handlerId: userId(),
    lastHandlerId: userId(),
    businessTime: new Date(recover.businessTime).getTime(),
    createTime: now(),
    updateTime: now(),
    remark: recover.remark,
    attachmentList: toFileRecords(body.attachmentList as UploadItem[]),
  })
  // The recovery has to be stored first, because the inspection refers to its id.
  inspect(recovery, body)
  // This is only a check, so that an excess shows up on receipt; reports are kept when the
  // recovery passes.
  if (switches().outWardRecoverAutoReport)
    for (const one of progressOf(outward, recovery)) checkExcess(one.workProcessId, [one], continueReport)
  return recovery.id
}

export function audit({ recoverId, auditResult, recoverState, continueReport, ...body }: RecoverAudit) {
  const recovery = recoveries.get(recoverId)
  // A second audit would bill and report the same pieces again.
  if (recovery.auditState !== WAIT_AUDIT) refuse('该回收记录已审核，请刷新后再试')
  outwards.mustBe(recovery.ordersSn, SUBMITTED)
  const { remark, attachments } = body
  // The inspection is made before billing and reporting, so that the faults it finds are already
  // taken off the good pieces.
  if (auditResult === PASS) inspect(recovery, body)
  const audited = recoveries.update(recoverId, {
    auditState: auditResult,
    recoverState,
    lastHandlerId: userId(),
    updateTime: now(),
    audit: { auditResult, remark, attachments, approverId: userId(), approvalTime: now() },
  })
  // A waiting recovery has no bill or report from its audit yet, so only its materials need
  // undoing. The outward order keeps its recoverState.
  if (auditResult !== PASS) return giveBack(recovery.returnSn)
  outwards.change(recovery.ordersSn, { recoverState })
  bill(audited)
  report(audited, continueReport)
}

/** Whatever it has done to the books is undone. */
export function takeBack(recovery: StoredRecovery) {
  unbill(recovery)
  unreport(recovery)
  // The return of a rejected recovery was already given back by audit.
  if (recovery.auditState !== RECOVER_AUDIT_STATE.REJECT) giveBack(recovery.returnSn)
}

export function deleteRecovered(id: number) {
  const recovery = recoveries.get(id)
  const { state, recoverState } = outwards.bySn(recovery.ordersSn)
  // Revoking the order has already taken its recoveries back; a second time would reverse their
  // materials twice.
  if (state === SUBMITTED) takeBack(recovery)
  recoveries.delete(id)
  // Asked after the deletion, so the deleted recovery cannot count. The order stays ended as long
  // as another passed recovery has ended it, and is opened again otherwise.
  const hasEnded = recoveriesOf(recovery.ordersSn).some(
    one => one.auditState === PASS && one.recoverState === RECOVER_STATE.ENDED,
  )
  if (recoverState === RECOVER_STATE.ENDED && !hasEnded)
    outwards.change(recovery.ordersSn, { recoverState: RECOVER_STATE.OPEN })
}

/** Whoever deletes what a recovery has reported deletes the recovery; false if the report is of none. */
export function deleteReported(reportId: number) {
  // False tells the caller that the report belongs to no recovery and that nothing was deleted.
  const recovery = recoveries.all().find(({ reportIds }) => reportIds.includes(reportId))
  if (recovery) deleteRecovered(recovery.id)
  return Boolean(recovery)
}

/*
 * Lists, counts and decides the audits of nodes. The list and the counts share one filter that
 * leaves the state out, and each adds the state itself. A decision moves the audit first and, if
 * it is a consent, then writes the nodes into the order or the style; prices of wages follow on
 * request. The log is read from the steps that noteStep has stored.
 */
import {
  countNodeAudits,
  judgeNodes,
  listNodeAuditSteps,
  queryNodeAudits,
  type NodeAuditQuery,
  type NodeAuditRow,
} from '@/areas/nodes/priceAudit/nodeAudits.api'
import { accSum } from '@/common/decimals'
import { ORDERSTATE, processAuditLogState } from '@/common/states/documentStates'
import { between, page, search } from '../collection'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { orders } from '../production/orders'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { auditInfo, nodeAudits, nodeAuditSteps, noteStep, ownerOf, type StoredAudit } from './editAudit'
import { shownNodes } from './lists'
import { replaceOrderNodes, repriceQuality, repriceReports } from './orderNodes'
import { replaceStyleNodes } from './styleNodes'

const { PREPARE, WAITAUDIT, CONSENT, REJECT } = ORDERSTATE

const orderOf = ({ ordersSn }: StoredAudit) => (ordersSn ? orders.bySn(ordersSn) : undefined)
/**
 * An audit of an order shows the style of that order; its own goodsId serves when there is none.
 */
const styleOf = (audit: StoredAudit) => styles.get(orderOf(audit)?.goodsId ?? audit.goodsId)

/**
 * Gives undefined while audits are switched off, because auditInfo then finds none; the list drops
 * such rows.
 */
function row(audit: StoredAudit, session: Session): NodeAuditRow | undefined {
  const info = auditInfo(ownerOf(audit), session)
  const { id: goodsId, name: goodsName, goodsSn, goodsImgUrl: goodsImg } = styleOf(audit)
  return (
    info && {
      ...info,
      applicantName: staffName(audit.applicantId),
      applyTime: audit.applyTime,
      contentObj: {
        ...info.contentObj,
        goodsId,
        goodsName,
        goodsSn,
        goodsImg,
        produceOrdersSn: audit.ordersSn,
        produceOrdersBatchSn: orderOf(audit)?.produceBatchSn,
        price: accSum(audit.nodes.map(({ price }) => price)),
      },
    }
  )
}

/** What the filter and the search leave, in any state. */
function found({ id, customQuery = {}, ...query }: NodeAuditQuery) {
  const { businessSource, searchKey, produceOrGoodsCreateTimeBegin, produceOrGoodsCreateTimeEnd } =
    customQuery
  // An id narrows the choice to one audit, but the other filters still apply to it.
  const offered = id === undefined ? nodeAudits.all() : nodeAudits.where({ id })
  // Filters that are not set let everything pass. The source is 2 for an order and 1 for a style,
  // as in auditInfo. An audit that was never submitted is compared with apply time 0, and the
  // creation time is that of the order if there is one, else of the style.
  const matching = offered.filter(
    audit =>
      (!businessSource || businessSource === (audit.ordersSn ? 2 : 1)) &&
      (!query.applicantId || query.applicantId === audit.applicantId) &&
      between(audit.applyTime ?? 0, query.applyTimeBegin, query.applyTimeEnd) &&
      between(
        (orderOf(audit) ?? styleOf(audit)).createTime ?? 0,
        produceOrGoodsCreateTimeBegin,
        produceOrGoodsCreateTimeEnd,
      ),
  )
  // The search looks at fields of one flat record, so the names from the style are put beside the
  // audit's own texts, and the audit is taken out again afterwards.
  const texts = matching.map(audit => {
    const { name, goodsSn } = styleOf(audit)
    return { audit, name, goodsSn, ordersSn: audit.ordersSn, remark: audit.remark }
  })
  return search(texts, searchKey, 'name', 'goodsSn', 'ordersSn', 'remark').map(({ audit }) => audit)
}

serve(queryNodeAudits, ({ body, query, session }) => {
  const offered = found(body).filter(({ state }) => body.state === undefined || state === body.state)
  // Reversed before the page is cut, so the audits stored last come first.
  return page(
    offered.toReversed().flatMap(audit => row(audit, session) ?? []),
    query,
  )
})
serve(countNodeAudits, ({ body }) => {
  // The state in the request is not looked at, so all three numbers stay the same whichever state
  // the user has selected.
  const count = (wanted: number) => found(body).filter(({ state }) => state === wanted).length
  return { waitSubmitCount: count(PREPARE), waitAuditCount: count(WAITAUDIT), rejectCount: count(REJECT) }
})

serve(
  judgeNodes,
  ({ body: { processId, operateType, remark, attachments, ...follows } }) => {
    const audit = nodeAudits.get(processId)
    if (audit.state !== WAITAUDIT) refuse('审核状态已改变，请刷新后再试')
    // The decision serves twice, as the new state and as the code of the logged step.
    noteStep(nodeAudits.update(processId, { state: operateType, remark }), operateType, attachments)
    if (operateType !== CONSENT) return
    // Read from the audit as it was fetched; the update above changes no more than state and
    // remark, so nodes and files are those that were submitted.
    const { ordersSn, goodsId = 0, nodes, files } = audit
    if (ordersSn) {
      // Comes before the repricing, which reads the prices from the order's list of nodes.
      replaceOrderNodes(ordersSn, nodes)
      orders.change(ordersSn, { nodeFiles: files })
      if (follows.isSyncReportPrice) repriceReports(ordersSn)
    } else replaceStyleNodes(goodsId, nodes)
    // Independent of the flag above: this one is for wages that do not come from reports, and it
    // applies to styles as well.
    if (follows.isSynSalaryReport) repriceQuality(audit)
  },
  { right: 'workProcessAuditAudit' },
)

serve(listNodeAuditSteps, ({ query, session }) => {
  // Last step first. Each step brings its own nodes, so older entries show what was proposed then,
  // with wages hidden according to whoever is looking.
  const steps = nodeAuditSteps.where({ processId: Number(query.processId) }).toReversed()
  return page(
    steps.map(({ operateType, handlerId, time: approvalTime, nodes, ...step }) => ({
      ...step,
      operateType,
      operateTypeStr: processAuditLogState.find(({ val }) => val === operateType)?.text ?? '',
      approverName: staffName(handlerId),
      approvalTime,
      contentObj: { workProcesses: shownNodes(nodes, session) },
    })),
    query,
  )
})

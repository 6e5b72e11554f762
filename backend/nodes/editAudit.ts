/*
 * Keeps changed nodes of a style or an order apart from the list in force until somebody consents.
 * An audit begins in PREPARE, waits in WAITAUDIT once it is submitted, and returns to PREPARE when
 * it is cancelled or its consent is revoked; the decision itself is made by judgeNodes. Every
 * change of state passes through noteStep, which closes the open tasks and logs the nodes as they
 * stand at that step. Starting an audit is not logged.
 */
import {
  cancelNodeAudit,
  revokeNodeAudit,
  startOrderNodeAudit,
  startStyleNodeAudit,
  submitNodeAudit,
} from '@/areas/nodes/editAudit/editAudit.api'
import type { NodeAudit, WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import type { AttachmentRecord } from '@/common/attachments'
import { ORDERSTATE, processAuditState } from '@/common/states/documentStates'
import { lapseTasks, raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { Collection } from '../collection'
import { now, userId } from '../company'
import { switches } from '../companyConfig'
import { styleBlocks } from '../goods/blocks'
import { styleNodes } from '../goods/nodes'
import { styles } from '../goods/styles'
import { staffWith } from '../organisation/staff'
import { nodesOf, orders } from '../production/orders'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { inOrder, shownNodes } from './lists'

const { PREPARE, WAITAUDIT, CONSENT, REJECT } = ORDERSTATE

/** Whose nodes they are. */
export type NodeOwner = { goodsId: number } | { ordersSn: string }

/**
 * It belongs to an order if ordersSn is set, and otherwise to the style in goodsId; ownerOf
 * decides in that order.
 */
export interface StoredAudit {
  id: number
  goodsId?: number
  ordersSn?: string
  state: number
  /** Of whoever decided. */
  remark?: string
  /** What takes effect with the consent. */
  nodes: WorkProcessNode[]
  files: AttachmentRecord[]
  applicantId?: number
  applyTime?: number
}

export const nodeAudits = new Collection<StoredAudit>('工序审核')

export const ownerOf = ({ goodsId = 0, ordersSn }: StoredAudit): NodeOwner =>
  ordersSn ? { ordersSn } : { goodsId }

/** Each step in the life of an audit, by the codes of `processAuditLogState`. */
export const nodeAuditSteps = new Collection<{
  id: number
  processId: number
  operateType: number
  handlerId: number
  time: number
  remark?: string
  attachments?: AttachmentRecord[]
  nodes: WorkProcessNode[]
}>('工序审核日志')

/**
 * A decision has no entry here: judgeNodes logs the state that it sets as the code of the step.
 */
const STEP = { SUBMIT: 1, REVOKE: 2, CANCEL: 3, EDIT: 10 }

/** As a to-do task calls an audit. */
const BUSINESS_TYPE = 1052

/** Whatever happens to an audit, nobody has to see to its last state any more. */
export function noteStep(
  { id: processId, nodes, remark }: StoredAudit,
  operateType: number,
  attachments?: AttachmentRecord[],
) {
  // A cancelled request lapses, since nobody has dealt with it; after any other step the task
  // counts as settled.
  const end = operateType === STEP.CANCEL ? lapseTasks : settleTasks
  end(BUSINESS_TYPE, processId)
  nodeAuditSteps.insert({
    processId,
    operateType,
    handlerId: userId(),
    time: now(),
    remark,
    attachments,
    nodes,
  })
}

/** None counts while the company works without audits. */
export const auditOf = (owner: NodeOwner) =>
  switches().isOpenWorkProcessEditAudit ? nodeAudits.where(owner)[0] : undefined

/** As styles and orders carry it. */
export function auditInfo(owner: NodeOwner, session: Session): NodeAudit | undefined {
  // Undefined both for an owner without an audit and while audits are switched off.
  const audit = auditOf(owner)
  return (
    audit && {
      id: audit.id,
      state: audit.state,
      stateStr: processAuditState.find(({ val }) => val === audit.state)?.text,
      remark: audit.remark,
      businessSource: audit.goodsId ? 1 : 2,
      contentObj: {
        workProcesses: shownNodes(audit.nodes, session),
        workProcessAttachmentList: audit.files,
      },
    }
  )
}

/** With audits on, changed nodes wait here and not in their list. */
export function awaitsAudit(owner: NodeOwner, nodes: WorkProcessNode[], files: AttachmentRecord[]) {
  // False tells the caller to store the nodes itself; after true it has to leave the real list
  // alone.
  if (!switches().isOpenWorkProcessEditAudit) return false
  const old = auditOf(owner)
  // Any other state may be edited, even CONSENT: the audit falls back to PREPARE, while the nodes
  // that were agreed to stay in force until the next consent.
  if (old?.state === WAITAUDIT) refuse('工序正在审核中，不能修改')
  const fields = { ...owner, nodes, files, state: PREPARE, remark: undefined }
  noteStep(old ? nodeAudits.update(old.id, fields) : nodeAudits.insert(fields), STEP.EDIT)
  return true
}

/** Their editor sends them all the same. */
export function areStyleNodesLocked(goodsId: number) {
  // A style that has no audit yet counts as agreed to, so with audits on it is locked until one is
  // started.
  const { state = CONSENT } = auditOf({ goodsId }) ?? {}
  return switches().isOpenWorkProcessEditAudit && (state === WAITAUDIT || state === CONSENT)
}

/** What holds now. Each node bears its id: a new one in its place would begin without the reports. */
const standing = (owner: NodeOwner) =>
  'goodsId' in owner
    ? {
        nodes: inOrder(styleNodes.where(owner)),
        files: styleBlocks.find(owner.goodsId)?.goodsWorkProcessAttachmentList ?? [],
      }
    : { nodes: nodesOf(owner.ordersSn), files: orders.bySn(owner.ordersSn).nodeFiles ?? [] }

function start(owner: NodeOwner) {
  // Starting twice does no harm: an audit that exists keeps its state and its nodes.
  if (!auditOf(owner)) nodeAudits.insert({ ...owner, ...standing(owner), state: PREPARE })
}
serve(startStyleNodeAudit, ({ query }) => start({ goodsId: Number(query.goodsId) }), {
  right: 'goodsDataWorkProcessEdit',
})
serve(startOrderNodeAudit, ({ query }) => start({ ordersSn: query.produceOrdersSn }), {
  right: 'produceOrderSubmit',
})

/**
 * The one gate for submitting, cancelling and revoking. The state is checked when the request
 * arrives, so a page that is out of date cannot, say, cancel what was already decided. The step is
 * logged from the updated audit and thus shows the new nodes.
 */
function move(id: number, from: readonly number[], fields: Partial<StoredAudit>, step: number) {
  if (!from.includes(nodeAudits.get(id).state)) refuse('审核状态已改变，请刷新后再试')
  noteStep(nodeAudits.update(id, fields), step)
}
serve(submitNodeAudit, ({ query: { processId } }) => {
  // An audit that was rejected can be submitted again as it is, without an edit in between.
  move(
    processId,
    [PREPARE, REJECT],
    { state: WAITAUDIT, remark: undefined, applicantId: userId(), applyTime: now() },
    STEP.SUBMIT,
  )
  // Must follow the move: noteStep settles all tasks of this audit and would close the new one at
  // once.
  raiseTask({
    taskItem: TASK_ITEM.工价审核,
    executorIds: staffWith('workProcessAuditAudit'),
    source: { item: BUSINESS_TYPE, key: processId },
    title: nodeAudits.get(processId).ordersSn ?? styles.get(nodeAudits.get(processId).goodsId).name,
  })
})
serve(cancelNodeAudit, ({ query }) => move(query.processId, [WAITAUDIT], { state: PREPARE }, STEP.CANCEL))
serve(
  revokeNodeAudit,
  ({ query: { processId } }) => {
    // Nodes that were new when they were agreed to have no id in the audit, but have one in the
    // list by now. Taking them from there lets the next consent find them again; otherwise they
    // would be deleted with their reports and created anew. In this handler the name hides the
    // imported clock.
    const now = standing(ownerOf(nodeAudits.get(processId)))
    move(processId, [CONSENT], { ...now, state: PREPARE }, STEP.REVOKE)
  },
  { right: 'workProcessAuditDestory' },
)

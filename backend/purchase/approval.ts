import { FLOW_RESULT, FLOW_STEP, type FlowAnswer, type FlowNode, type FlowStep } from '@/api/flow.api'
import { ASSIGNEE, assignmentsOf, passedNodes, stepTypeOf } from '@/areas/purchase/approval/flowNodes'
import { accSum } from '@/common/decimals'
import { lapseTasks, raiseTask, settleTasks, TASK_ITEM } from '../books/tasks'
import { Collection } from '../collection'
import { now, ofEachCompany, userId } from '../company'
import { units } from '../dictionaries'
import { materials } from '../material/materials'
import { suppliers } from '../partner/suppliers'
import { refuse } from '../serve'
import { approved, isGroup, purchasesOf, refused } from './orders'

const { APPROVED, REJECTED, UNDERWAY } = FLOW_RESULT

/** As the company has set it up; without nodes, purchases need no approval. */
export const flowNodes = ofEachCompany<FlowNode[]>(() => [])

const pass = (nextNodeCode: string) => [{ skipType: 'PASS', nextNodeCode }]
const owner = JSON.stringify({ assign: [{ type: ASSIGNEE.STAFF, assignees: [1] }] })
flowNodes().push(
  { nodeCode: 'start::1', nodeName: '提交', skipList: pass('auditOr::2') },
  { nodeCode: 'auditOr::2', nodeName: '总经理审批', ext: owner, skipList: pass('end::3') },
  { nodeCode: 'end::3', nodeName: '结束' },
)

type Opinion = Pick<FlowAnswer, 'remark' | 'attachments'>

export interface ApprovalStep extends Pick<FlowStep, 'nodeCode' | 'title' | 'type'> {
  id: number
  ordersSn: string
  result: number
  /** Who has to agree, and what they have said. */
  userIds: number[]
  opinions: (Opinion & { userId: number; businessTime: number })[]
  businessTime: number
}
export const approvalSteps = new Collection<ApprovalStep>('审批')

const taskOf = (sn: string) => [isGroup(sn) ? 1053 : 1035, sn] as const
/** Who has not decided yet. */
export const stillAsked = ({ userIds, opinions }: Readonly<ApprovalStep>) =>
  userIds.filter(id => !opinions.some(opinion => opinion.userId === id))
const underWay = (ordersSn: string) => approvalSteps.where({ ordersSn, result: UNDERWAY })[0]

function enter(ordersSn: string, node: FlowNode, userIds: number[], result: number) {
  const { nodeCode, nodeName: title } = node
  const type = stepTypeOf(node)
  approvalSteps.insert({
    ordersSn,
    nodeCode,
    title,
    type,
    result,
    userIds,
    opinions: [],
    businessTime: now(),
  })
}

/** What is bought, so that whoever decides knows it at once. */
function titleOf(ordersSn: string) {
  const bought = purchasesOf(ordersSn)
  const lines = bought.flatMap(purchase => purchase.materialPurchaseDetailDTOList)
  const [first] = lines
  const same = lines.filter(({ materialId }) => materialId === first?.materialId)
  const amount = accSum(same.map(line => line.purchaseUnitNumber))
  return [
    suppliers.find(bought[0]?.supplierId)?.supplierName,
    materials.find(first?.materialId)?.name,
    `${amount} ${units.find(first?.purchaseUnitId)?.name ?? ''}${same.length < lines.length ? '等' : ''}`,
  ].join(' ')
}

/** Goes on behind a node as far as nobody has to be asked; whether somebody has. */
function goOn(ordersSn: string, nodeCode: string) {
  const nodes = passedNodes(flowNodes())
  const behind = nodes.slice(nodes.findIndex(node => node.nodeCode === nodeCode) + 1)
  for (const node of behind) {
    const people = assignmentsOf(node).flatMap(({ assignees = [] }) => assignees.map(Number))
    const asks = people.length > 0 && stepTypeOf(node) !== FLOW_STEP.COPY
    enter(ordersSn, node, people, asks ? UNDERWAY : APPROVED)
    if (!asks) continue
    const [item, key] = taskOf(ordersSn)
    // Where all have to agree, each has done his part once he has.
    for (const executorIds of stepTypeOf(node) === FLOW_STEP.AUDIT_AND ? people.map(id => [id]) : [people])
      raiseTask({
        taskItem: TASK_ITEM.物料采购审核,
        executorIds,
        source: { item, key },
        title: `${ordersSn}，${titleOf(ordersSn)}`,
      })
    return true
  }
  return false
}

/** Whether somebody has to agree first; then it waits for `approved` or `refused`. Takes a purchase or a group. */
export function startApproval(ordersSn: string) {
  const [start] = passedNodes(flowNodes())
  if (!start) return false
  enter(ordersSn, start, [userId()], APPROVED)
  return goOn(ordersSn, start.nodeCode)
}

export function decide(ordersSn: string, agrees: boolean, { remark, attachments }: Opinion) {
  const step = underWay(ordersSn) ?? refuse('该采购单不在审批中，请刷新后再试')
  if (!stillAsked(step).includes(userId())) refuse('您不是当前审批人')
  const businessTime = now()
  const opinions = [...step.opinions, { userId: userId(), remark, attachments, businessTime }]
  const isPassed = step.type !== FLOW_STEP.AUDIT_AND || opinions.length === step.userIds.length
  const result = agrees ? (isPassed ? APPROVED : UNDERWAY) : REJECTED
  approvalSteps.update(step.id, { opinions, result, businessTime })
  if (result === UNDERWAY) return settleTasks(...taskOf(ordersSn), userId())
  settleTasks(...taskOf(ordersSn))
  if (!agrees) refused(ordersSn)
  else if (!goOn(ordersSn, step.nodeCode)) approved(ordersSn)
}

/** Whoever acts agrees. */
export const consent = (ordersSn: string) => decide(ordersSn, true, { remark: '', attachments: [] })

/** It was taken back: nobody has to decide any more. */
export function endApproval(ordersSn: string) {
  const step = underWay(ordersSn)
  if (!step) return
  const { id, ...ended } = step
  // What was said until then stays on record.
  if (step.opinions.length) approvalSteps.update(id, { result: APPROVED })
  else approvalSteps.delete(id)
  const cancelled = { type: FLOW_STEP.CANCEL, title: '撤销', userIds: [userId()], opinions: [] }
  approvalSteps.insert({ ...ended, ...cancelled, result: APPROVED, businessTime: now() })
  lapseTasks(...taskOf(ordersSn))
}

/*
 * Answers the requests about purchase approvals. Agreeing and refusing both go to `decide`, which
 * checks whose turn it is; everything else only reads the nodes and the recorded steps and puts
 * them into the shape the pages expect.
 */
import {
  consentFlowTask,
  FLOW_RESULT,
  getFlowChartPath,
  getFlowDefinition,
  PURCHASE_FLOW,
  queryFlowConfigList,
  terminateFlowTask,
  type FlowStep,
} from '@/api/flow.api'
import { getPurchaseAudits } from '@/areas/purchase/purchases.api'
import { PURCHASE_STATE } from '@/areas/purchase/states'
import { page } from '../collection'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'
import { approvalSteps, decide, flowNodes, stillAsked, type ApprovalStep } from './approval'
import { purchases } from './orders'

const { REJECTED, UNDERWAY } = FLOW_RESULT

serve(queryFlowConfigList, () => ({ list: [{ code: PURCHASE_FLOW, enable: flowNodes().length ? 1 : 0 }] }))
serve(getFlowDefinition, () => ({ defInfo: { nodeList: flowNodes() } }))

serve(consentFlowTask, ({ body }) => decide(body.businessId, true, body))
serve(terminateFlowTask, ({ body }) => decide(body.businessId, false, body))

/** Who has decided, or who still has to. */
function shown(step: Readonly<ApprovalStep>): FlowStep {
  const { opinions, userIds, result, nodeCode, title, type, businessTime } = step
  const decided = opinions.map(opinion => opinion.userId)
  // While a step is under way it shows who is still missing, afterwards who decided. Steps without
  // opinions, such as the start, fall back on `userIds`. If 25 and 4 are asked and 4 has agreed,
  // 25 is shown; once both have, 4 and 25.
  const people = result === UNDERWAY ? stillAsked(step) : decided.length ? decided : userIds
  // Empty remarks are dropped, but names depend on the number of opinions: one remark among two
  // opinions still says whose it is.
  const said = opinions.filter(({ remark }) => remark)
  return {
    nodeCode,
    title,
    type,
    result,
    businessTime,
    users: people.map(id => ({ userId: id, userName: staffName(id) })),
    remark: said
      .map(({ userId: id, remark }) => (opinions.length > 1 ? `${staffName(id)}：${remark}` : remark))
      .join('\n'),
    attachments: opinions.flatMap(({ attachments }) => attachments),
  }
}
serve(getFlowChartPath, ({ query }) => ({
  list: approvalSteps.where({ ordersSn: query.businessId }).map(shown),
}))

serve(getPurchaseAudits, ({ body: { ordersSn }, query }) => {
  const [purchase] = purchases.where({ ordersSn })
  // Purchases submitted as a group were approved under the number of the group, so their steps are
  // found there.
  const decided = approvalSteps.where({ ordersSn: purchase?.groupOrdersSn ?? ordersSn }).flatMap(step =>
    step.opinions.map(({ userId: id, ...opinion }, place) => {
      // A refusal closes its step at once, so it can only be the last opinion; those before it
      // agreed. The id below joins step and place: the second opinion of step 7 gets 701.
      const isRefusal = step.result === REJECTED && place === step.opinions.length - 1
      return {
        ...opinion,
        id: step.id * 100 + place,
        operate: isRefusal ? PURCHASE_STATE.REFUSED : PURCHASE_STATE.AGREED,
        operateStr: isRefusal ? '拒绝' : '同意',
        handlerName: staffName(id),
      }
    }),
  )
  // Reversed before paging, so that the first page holds the latest decisions.
  return page(decided.toReversed(), query)
})

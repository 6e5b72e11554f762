/*
 * Answers the calls about plans and requests, pairing each endpoint with a function on the books
 * of plans and requests. Reads put a document together from its header, its lines and the pictures
 * for those lines. Writes hand over to the plan functions and name the right they need. The last
 * two merge several chosen documents into one answer, in which only the header fields that all of
 * them share survive.
 */
import { listBasePlanOrder, listBaseRequestOrder } from '@/areas/plan/conversion/baseOrders.api'
import {
  deletePlanDraft,
  finishPlan as finish,
  getLastPlan,
  getPlanOrder,
  listPlanOrders,
  renewPlan as renew,
  revokePlan as revoke,
  savePlanDraft,
  savePlanDrafts,
  submitPlan as submit,
  submitPlans,
} from '@/areas/plan/planOrders/planOrders.api'
import { getRequestOrder, listRequestOrders, rejectRequestOrder } from '@/areas/plan/requests/requests.api'
import { page } from '../collection'
import { userId } from '../company'
import { colorPictures } from '../goods/rows'
import { orders } from '../production/orders'
import { orderRow } from '../production/rows'
import { saveEach } from '../saveEach'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import {
  findPlans,
  finishPlan,
  planHeader,
  planLines,
  plans,
  produceOrdersOf,
  renewPlan,
  revokePlan,
  savePlan,
  submitPlan,
  type StoredPlan,
} from './plans'
import {
  end,
  findRequests,
  ordersOf,
  plansOf,
  REJECTED,
  requestHeader,
  requestLines,
  requests,
} from './requests'

serve(listPlanOrders, ({ body, query }) => page(findPlans(body), query))
serve(getPlanOrder, ({ query }) => {
  const plan = plans.bySn(query.ordersSn)
  const lines = planLines(plan)
  return {
    order: planHeader(plan),
    orderGoodsList: lines,
    attachmentList: plan.attachmentList,
    produceOrderGoodsList: produceOrdersOf(plan.ordersSn).map(sn => orderRow(orders.bySn(sn))),
    goodsColorImgList: colorPictures(lines),
  }
})
// Offers the storehouse of the last plan in the user's own list. A user without plans gets both
// fields undefined.
serve(getLastPlan, () => {
  const storehouse = storehouses.find(plans.where({ handlerId: userId() }).at(-1)?.storehouseId)
  return { storehouseId: storehouse?.id, storehouseName: storehouse?.name }
})

const saved = ({ ordersSn, state }: StoredPlan) => ({ order: { ordersSn, state } })
const drafting = { right: 'producePlanOrderDraft' } as const
const adding = { right: 'producePlanOrderAdd' } as const
serve(savePlanDraft, ({ body }) => saved(savePlan(body)), drafting)
serve(submit, ({ body }) => saved(submitPlan(body)), adding)
// Both batches run the same loop and differ only in how a plan is saved and which right is needed.
// The const assertion keeps each row a tuple, so save and rules keep their own types.
for (const [endpoint, save, rules] of [
  [savePlanDrafts, savePlan, drafting],
  [submitPlans, submitPlan, adding],
] as const)
  serve(
    endpoint,
    ({ body }) =>
      saveEach(body.producePlanOrderSaveList, plan => {
        // A batch reports the state as orderState, where a single save calls it state.
        const { ordersSn, state: orderState } = save(plan)
        return { ordersSn, orderState }
      }),
    rules,
  )

// Needs the right to delete, not the one that saves drafts.
serve(deletePlanDraft, ({ query }) => plans.deleteDraft(query.ordersSn), {
  right: 'producePlanOrderDelete',
})
serve(finish, ({ query }) => finishPlan(query.ordersSn), { right: 'producePlanOrderEnd' })
serve(renew, ({ query }) => renewPlan(query.ordersSn), { right: 'producePlanOrderRenew' })
serve(revoke, ({ query }) => revokePlan(query.ordersSn), { right: 'producePlanOrderDestroy' })

serve(listRequestOrders, ({ body, query }) => page(findRequests(body), query))
serve(getRequestOrder, ({ query }) => {
  const request = requests.bySn(query.ordersSn)
  // The rejection is there only once the request was refused; otherwise rejectDTO stays empty.
  const { ordersSn, rejection } = request
  const lines = requestLines(request)
  return {
    order: {
      ...requestHeader(request),
      planOrderList: plansOf(ordersSn).map(plan => ({ ordersSn: plan.ordersSn, state: plan.state })),
      produceOrderList: ordersOf(ordersSn).map(order => ({
        ordersSn: order.ordersSn,
        orderBatchSn: order.produceBatchSn,
        state: order.state,
      })),
    },
    orderGoodsSkuList: lines,
    goodsColorImgList: colorPictures(lines),
    rejectDTO: rejection && { ordersSn, ...rejection },
  }
})
// A request that got its answer, such as a first plan, can no longer be ended, and the falsy
// result of end turns into a refusal. On success void keeps that result out of the answer.
serve(
  rejectRequestOrder,
  ({ body: { ordersSn, ...rejection } }) =>
    void (end(ordersSn, REJECTED, rejection) || refuse('请求单已处理，请刷新后再试')),
  { right: 'requestOrderReject' },
)

/** What the headers of several documents agree on. */
function common<Header extends object>([first, ...others]: Header[]): Header {
  // Compares with strict equality, so lists and objects agree only if they are the same one. With
  // storehouses 2 and 2 but clients 1 and 3, storehouseId stays and clientId goes. A single header
  // keeps all its fields, and no header gives an empty one.
  const agrees = ([field, value]: [string, unknown]) =>
    others.every(header => header[field as keyof Header] === value)
  return Object.fromEntries(Object.entries(first ?? {}).filter(agrees)) as Header
}

serve(listBasePlanOrder, ({ body }) => {
  const chosen = body.ordersSnList.map(sn => plans.bySn(sn))
  const lines = chosen.flatMap(planLines)
  // The dates are taken out because a plan without one holds an empty string, which has to leave
  // as undefined.
  const { deliveryTime, contractTime, ...order } = common(chosen.map(planHeader))
  return {
    order: { ...order, deliveryTime: deliveryTime || undefined, contractTime: contractTime || undefined },
    orderGoodsList: lines,
    goodsColorImgList: colorPictures(lines),
  }
})
serve(listBaseRequestOrder, ({ body }) => {
  const chosen = body.ordersSns.map(sn => requests.bySn(sn))
  const lines = chosen.flatMap(requestLines)
  return {
    order: common(chosen.map(requestHeader)),
    orderGoodsSkuList: lines,
    goodsColorImgList: colorPictures(lines),
  }
})

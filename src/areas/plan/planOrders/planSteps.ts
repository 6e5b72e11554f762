import { navigate } from '@/navigation/router'
import { PLAN_STATE } from './planStates'

/** A draft is gone on with, any other plan is looked at. */
export const openPlan = ({ ordersSn, state }: { ordersSn: string; state: number }) =>
  navigate(state === PLAN_STATE.DRAFT ? 'AddPlanOrder' : 'PlanOrderDetail', { query: { ordersSn } })

/** Turns plans or requests into production orders. */
export const produce = (orderType: 'planOrder' | 'requestOrder', orderList: readonly string[]) =>
  navigate('addPro', { params: { orderList, orderType, planToProduce: true } })

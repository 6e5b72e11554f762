/*
 * Builds the two actions that turn requests into plans or production orders. The numbers come from
 * a function that is called when an action runs, so they are those chosen at that moment, not when
 * the menu was built.
 */
import { rolePermission } from '@/common/permissions'
import type { DocumentAction } from '@/kit/document/documentAction'
import { navigate } from '@/navigation/router'
import { confirmInRed } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import { produce } from '../planOrders/planSteps'

/** What requests can be turned into. */
export function requestConversions(orderList: () => string[], question: string): DocumentAction[] {
  const plan = () => navigate('AddPlanOrder', { query: { orderList: orderList() } })
  async function makeOrders() {
    // Production orders come with a plan of their own.
    if (!(await checkAuthorityWithToast(rolePermission.producePlanOrderEdit, true))) return
    // Asked only once the plan right is there, so nobody confirms in vain.
    if (!(await confirmInRed(question, '确定'))) return
    await produce('requestOrder', orderList())
  }
  return [
    { text: '转计划单', rights: rolePermission.producePlanOrderEdit, act: plan },
    { text: '转生产', rights: rolePermission.produceOrderEdit, act: makeOrders },
  ]
}

import { rolePermission } from '@/common/permissions'
import type { DocumentAction } from '@/kit/document/documentAction'
import { navigate } from '@/navigation/router'
import { confirmInRed } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'

/** What requests can be turned into. */
export function requestConversions(orderList: () => string[], leave: () => void): DocumentAction[] {
  const plan = () => {
    leave()
    return navigate('AddPlanOrder', { query: { orderList: orderList(), request: true } })
  }
  async function produce() {
    // Production orders come with a plan of their own.
    if (!(await checkAuthorityWithToast(rolePermission.producePlanOrderEdit, true))) return
    if (!(await confirmInRed('“转生产单”会自动转计划单并新增生产单', '确定'))) return
    leave()
    const params = { planToProduce: true, orderType: 'requestOrder', shouldResetData: true }
    await navigate('addPro', { params: { orderList: orderList(), ...params } })
  }
  return [
    { text: '转计划单', rights: rolePermission.producePlanOrderEdit, act: plan },
    { text: '转生产', rights: rolePermission.produceOrderEdit, act: produce },
  ]
}

import type { PermissionKey } from '@/common/permissions'
import type { DocumentAction } from '@/kit/document/documentAction'
import { navigate } from '@/navigation/router'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { useUserStore } from '@/store/user'
import type { ProduceOrderHead } from '../../record/orderParts'
import { isIssuedTo } from '../actions/orderMenu'

/** The lists of documents that have moved material for the order. */
export function materialRecords(order: ProduceOrderHead): DocumentAction[] {
  const issues = useUserStore().switches.isOpenMaterialIssue && isIssuedTo(order)
  const searchKey = getProduceOrdersSn(order)
  const list = (text: string, right: PermissionKey, dropdownKey: string, more?: object): DocumentAction => ({
    text,
    rights: [right],
    act: () => navigate('MaterialManagement', { query: { dropdownKey, initParams: { searchKey, ...more } } }),
  })
  return [
    list('采购记录', 'materialPurchaseOrderGet', 'PurchaseList', { clearParams: true }),
    ...(issues ? [list('发料记录', 'materialIssueOrderGet', 'MaterialIssue')] : []),
    list('领料记录', 'materialPickOrderGet', 'MaterialPicking'),
    list('退料记录', 'materialRefundOrderGet', 'MaterialReturn'),
    ...(issues ? [list('回料记录', 'materialRecoveryOrderGet', 'MaterialRecovery')] : []),
  ]
}

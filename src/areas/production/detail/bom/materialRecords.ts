/*
 * Builds the menu of document lists about an order's material. Each entry opens its list searched
 * by the order's number and carries the one right it needs.
 */
import type { PermissionKey } from '@/common/permissions'
import type { DocumentAction } from '@/kit/document/documentAction'
import { openHubList, type HubWishes } from '@/navigation/openHubList'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { useUserStore } from '@/store/user'
import type { ProduceOrderHead } from '../../record/orderParts'
import { isIssuedTo } from '../actions/orderMenu'

/** The lists of documents that have moved material for the order. */
export function materialRecords(order: ProduceOrderHead): DocumentAction[] {
  // Issue and recovery records need both the switch and an order type whose material goes to a
  // factory; otherwise two of the five entries drop out.
  const issues = useUserStore().switches.isOpenMaterialIssue && isIssuedTo(order)
  const searchKey = getProduceOrdersSn(order)
  const list = (text: string, right: PermissionKey, name: string, more?: HubWishes): DocumentAction => ({
    text,
    rights: [right],
    // `more` is spread last, so a `searchKey` in it would replace the order's.
    act: () => openHubList(name, { searchKey, ...more }),
  })
  return [
    // One by one: not every purchase was made in a group.
    list('采购记录', 'materialPurchaseOrderGet', 'PurchaseList', { clearParams: true, mode: 1 }),
    ...(issues ? [list('发料记录', 'materialIssueOrderGet', 'MaterialIssue')] : []),
    list('领料记录', 'materialPickOrderGet', 'MaterialPicking'),
    list('退料记录', 'materialRefundOrderGet', 'MaterialReturn'),
    ...(issues ? [list('回料记录', 'materialRecoveryOrderGet', 'MaterialRecovery')] : []),
  ]
}

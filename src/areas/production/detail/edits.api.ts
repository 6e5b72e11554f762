import { command, endpoint } from '@/api/endpoint'
import { QUIET } from '@/api/orNothing'
import type { ProduceOrderEdit } from '../record/orderEdits.api'
import type { ByNumber } from '../record/orders.api'

/** These change one field each, on which more hangs than the field itself. */
const editOf = (path: string) => command<ProduceOrderEdit>(path)
export const editOrderStorehouse = editOf('order/produce/editStorehouse')
export const editOrderDepartment = editOf('order/produce/editProduceDepartment')
export const editOrderBusinessTime = editOf('order/produce/editBusinessTime')
export const editOrderOnlineSn = editOf('order/produce/editOnlineSn')
export const editOrderPayTime = editOf('order/produce/editPayTime')

const quiet = { always: { hideLoading: true } }

/** 1 locks the bill of material. */
export const editOrderBomState = command<ByNumber & { bomState: number }>('order/produce/editBomState', quiet)
/** Whether material was bought for the order. */
export const hasMaterialPurchase = endpoint<boolean, void, ByNumber>(
  'order/produce/checkHasMaterialPurchase',
  quiet,
)

interface OfMaterials extends ByNumber {
  materialSkuIds: number[]
}
export const editMaterialsComplete = command<OfMaterials & { isComplete: number }>(
  'order/produce/updateIsCompleteBySkuIds',
)
export const editMaterialsIssueState = command<OfMaterials & { issueState: number }>(
  'order/produce/editMaterialIssueState',
)

/** How far the purchase order in the linked inventory system is. */
export const getLinkedPurchaseState = endpoint<{ state?: number }, void, { isPurchaseSn: string }>(
  'order/produce/getIsPurchaseOrder',
  { optional: true, always: QUIET },
)

import { command, endpoint } from '@/api/endpoint'
import type { ProduceOrderHead } from '../record/orderParts'

interface ByNumber {
  ordersSn: string
}

/** Some fields have an address of their own, since more hangs on them. */
const editOf = <Field extends keyof ProduceOrderHead, More extends object = object>(name: string) =>
  command<{ order: ByNumber & Pick<ProduceOrderHead, Field> } & More>(`order/produce/${name}`)

/** Purchases in the linked online system that follow the warehouse; each 1 or 0. */
export interface LinkedPurchase {
  isCreateJstPurchaseOrder: number
  isJstPurchaseOrderConfirm: number
  isSyncJstStorehouse: number
}

export const editOrderStorehouse = editOf<'storehouseId', Partial<LinkedPurchase>>('editStorehouse')
export const editOrderDepartment = editOf<'departmentId'>('editProduceDepartment')
export const editOrderBusinessTime = editOf<'businessTime'>('editBusinessTime')
export const editOrderOnlineSn = editOf<'onlineSn'>('editOnlineSn')
export const editOrderPayTime = editOf<'payTime'>('editPayTime')

/** 1 locks the bill of material. */
export const editOrderBomState = command<ByNumber & { bomState: number }>('order/produce/editBomState', {
  always: { hideLoading: true },
})
export const editMaterialsComplete = command<ByNumber & { materialSkuIds: number[]; isComplete: number }>(
  'order/produce/updateIsCompleteBySkuIds',
)
export const editMaterialsIssueState = command<ByNumber & { materialSkuIds: number[]; issueState: number }>(
  'order/produce/editMaterialIssueState',
)

/** Whether material was bought for the order. */
export const hasMaterialPurchase = endpoint<boolean, void, ByNumber>(
  'order/produce/checkHasMaterialPurchase',
  {
    always: { hideLoading: true },
  },
)
/** How far the purchase order in the linked inventory system is. */
export const getLinkedPurchaseState = endpoint<{ state?: number }, void, { isPurchaseSn: string }>(
  'order/produce/getIsPurchaseOrder',
  { optional: true },
)

import { command } from '@/api/endpoint'
import type { ByNumber } from './orders.api'
import type { ProduceOrderHeader } from './produceOrder'
import type { OrderAttachment, ProduceOrderSave, TradeSystemFlags } from './produceOrderSave'

/** Changes what is sent, and leaves the rest of the order alone. */
export interface ProduceOrderEdit extends Partial<Omit<ProduceOrderSave, 'order'>> {
  order: Partial<ProduceOrderHeader> & ByNumber
  /** What was found on a pre-production sample. */
  produceOrderSampleSave?: {
    produceOrderSampleVO: { context: string }
    attachmentList: OrderAttachment[]
  }
}
export const editProduceOrder = command<ProduceOrderEdit>('order/produce/edit')

type Field<Name extends keyof ProduceOrderHeader> = {
  order: ByNumber & Required<Pick<ProduceOrderHeader, Name>>
}
export const editOrderStorehouse = command<
  Field<'storehouseId'> &
    Pick<TradeSystemFlags, 'isCreateJstPurchaseOrder' | 'isJstPurchaseOrderConfirm' | 'isSyncJstStorehouse'>
>('order/produce/editStorehouse')
export const editOrderOnlineSn = command<Field<'onlineSn'>>('order/produce/editOnlineSn')
export const editOrderPayTime = command<Field<'payTime'>>('order/produce/editPayTime')
/** Department 0 is none. */
export const editOrderDepartment = command<Field<'departmentId'>>('order/produce/editProduceDepartment')
export const editOrderBusinessTime = command<Field<'businessTime'>>('order/produce/editBusinessTime')

/** 1 locks the bill of material. */
export const editBomState = command<ByNumber & { bomState: 0 | 1 }>('order/produce/editBomState', {
  always: { hideLoading: true },
})
type OfMaterials = ByNumber & { materialSkuIds: number[] }
export const editMaterialIssueState = command<OfMaterials & { issueState: number }>(
  'order/produce/editMaterialIssueState',
)
export const editMaterialComplete = command<OfMaterials & { isComplete: number }>(
  'order/produce/updateIsCompleteBySkuIds',
)

export const importQuotation = command<{ quotationOrderId: number; produceOrdersSn: string }>(
  'order/produce/importQuotationOrder',
)

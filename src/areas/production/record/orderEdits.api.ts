import { command } from '@/api/endpoint'
import type { ByNumber } from './orders.api'
import type { ProduceOrderHeader } from './produceOrder'
import type { OrderAttachment, ProduceOrderSave } from './produceOrderSave'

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

export const importQuotation = command<{ quotationOrderId: number; produceOrdersSn: string }>(
  'order/produce/importQuotationOrder',
)

import type { QuotationOffer } from '@/areas/plan/quotations/quotationAudit.api'
import { getQuotation, queryQuotations, type QuotationRecord } from '@/areas/plan/quotations/quotations.api'
import { feesFor } from '@/areas/production/fees/fees'
import { importQuotation } from '@/areas/production/record/orderEdits.api'
import { accSum } from '@/common/decimals'
import { Documents, type Document } from '../books/Documents'
import { page, search } from '../collection'
import { styles } from '../goods/styles'
import { staff } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { changeFees } from '../production/fees'
import { orders, sumNumber } from '../production/orders'
import { serve } from '../serve'

export interface StoredQuotation extends Document, QuotationOffer {
  inquiryId: number
  factoryId: number
  goodsId: number
  inquiryOrdersSn: string
  accepterId?: number
  acceptTime?: number
}

export const quotations = new Documents<StoredQuotation>('报价单')

export function quotationRecord(quotation: StoredQuotation): QuotationRecord {
  const { id, ordersSn, factoryId, goodsId, quotationDts, accepterId, handlerId, ...kept } = quotation
  const { name: goodsName, goodsImgUrl } = styles.get(goodsId)
  return {
    ...kept,
    id,
    quotationOrderId: id,
    quotationOrdersSn: ordersSn,
    factoryId,
    goodsId,
    goodsName,
    goodsImgUrl,
    quotationDts,
    factoryName: suppliers.get(factoryId).supplierName,
    sumPrice: accSum(quotationDts.map(({ price }) => price)),
    accepterName: staff.find(accepterId)?.name,
    handlerName: staff.find(handlerId)?.name,
  }
}

serve(queryQuotations, ({ body: { searchKey, factoryId, goodsId, states }, query }) => {
  const offered = quotations.where({ factoryId, goodsId }).filter(({ state }) => states.includes(state))
  return page(search(offered.map(quotationRecord), searchKey, 'inquiryOrdersSn', 'goodsName'), query)
})
serve(
  importQuotation,
  ({ body: { quotationOrderId, produceOrdersSn } }) => {
    const { quotationDts, attachments, remark, factoryLeaderName } = quotationRecord(
      quotations.get(quotationOrderId),
    )
    changeFees(produceOrdersSn, {
      processList: feesFor(quotationDts, sumNumber(orders.bySn(produceOrdersSn))),
      processFeeInfo: { quotationOrderId, remark, factoryLeaderName },
      processFeeAttachments: attachments.map(({ url, fileName, fileId }) => ({ url, fileName, fileId })),
    })
  },
  { right: 'produceOrderSubmit' },
)
serve(getQuotation, ({ query }) => quotationRecord(quotations.get(Number(query.quotationOrderId))))

/*
 * Holds the factories' quotations and serves them as a list, singly and for import into a
 * production order. Stored rows refer to goods, factory and staff by id; quotationRecord looks up
 * the names at each read, for the list and the single view alike. The import hands an agreed
 * quotation's fees to changeFees once factory and goods are found to match the order.
 */
import type { QuotationOffer } from '@/areas/plan/quotations/quotationAudit.api'
import {
  getQuotation,
  QUOTATION_STATE,
  queryQuotations,
  type QuotationRecord,
} from '@/areas/plan/quotations/quotations.api'
import { feesFor } from '@/areas/production/fees/fees'
import { importQuotation } from '@/areas/production/record/orderEdits.api'
import { accSum } from '@/common/decimals'
import { Documents, type Document } from '../books/Documents'
import { page, search } from '../collection'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { changeFees } from '../production/fees'
import { orders, sumNumber } from '../production/orders'
import { refuse, serve } from '../serve'

export interface StoredQuotation extends Document, QuotationOffer {
  inquiryId: number
  factoryId: number
  goodsId: number
  inquiryOrdersSn: string
  /**
   * This and the time are filled in on agreement, be it by an auditor or by a price given while
   * the audit is off.
   */
  accepterId?: number
  acceptTime?: number
}

export const quotations = new Documents<StoredQuotation>('报价单')

/**
 * The sum stays undefined without fee lines, so an unpriced quotation differs from one that adds
 * up to zero. Prices of 14.2 and 0.8 give 15.
 */
export function quotationRecord(quotation: StoredQuotation): QuotationRecord {
  // What is taken out here is not passed on by the spread: ordersSn leaves as quotationOrdersSn,
  // and the accepter and handler leave as names only.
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
    sumPrice: quotationDts.length ? accSum(quotationDts.map(({ price }) => price)) : undefined,
    accepterName: staffName(accepterId),
    handlerName: staffName(handlerId),
  }
}

serve(queryQuotations, ({ body: { searchKey, factoryId, goodsId, states }, query }) => {
  // Only the listed states pass, so an empty list finds nothing.
  const offered = quotations.where({ factoryId, goodsId }).filter(({ state }) => states.includes(state))
  // The search has to follow the mapping, because goodsName exists only on the finished record.
  return page(search(offered.map(quotationRecord), searchKey, 'inquiryOrdersSn', 'goodsName'), query)
})
serve(
  importQuotation,
  ({ body: { quotationOrderId, produceOrdersSn } }) => {
    const quotation = quotations.get(quotationOrderId)
    const order = orders.bySn(produceOrdersSn)
    // All checks come before changeFees, so a refused import has not touched the order.
    if (quotation.state !== QUOTATION_STATE.AGREED) refuse('报价单尚未同意，不能导入')
    if (quotation.factoryId !== order.supplierId || quotation.goodsId !== order.goodsId)
      refuse('报价单与生产单的加工厂或商品不一致')
    const { quotationDts, attachments, remark, factoryLeaderName } = quotation
    // The fees are worked out for the order's own total of pieces, and the quotation's id is
    // stored along with them as their source. An attachment without a fileName takes its name
    // instead.
    changeFees(produceOrdersSn, {
      processList: feesFor(quotationDts, sumNumber(order)),
      processFeeInfo: { quotationOrderId, remark, factoryLeaderName },
      processFeeAttachments: attachments.map(({ url = '', name, fileName = name, fileId }) => ({
        url,
        fileName,
        fileId,
      })),
    })
  },
  { right: 'produceOrderSubmit' },
)
serve(getQuotation, ({ query }) => quotationRecord(quotations.get(Number(query.quotationOrderId))))

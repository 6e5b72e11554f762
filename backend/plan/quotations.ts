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
import { staff } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { changeFees } from '../production/fees'
import { orders, sumNumber } from '../production/orders'
import { serve } from '../serve'
import { scene } from '../story'

interface StoredQuotation
  extends
    Document,
    Pick<QuotationRecord, 'factoryId' | 'goodsId' | 'inquiryOrdersSn' | 'quotationDts' | 'attachments'> {
  accepterId?: number
  acceptTime?: number
}

const quotations = new Documents<StoredQuotation>('报价单')

function record(quotation: StoredQuotation): QuotationRecord {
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
  return page(search(offered.map(record), searchKey, 'inquiryOrdersSn', 'goodsName'), query)
})
serve(
  importQuotation,
  ({ body: { quotationOrderId, produceOrdersSn } }) => {
    const { quotationDts, attachments, remark, factoryLeaderName } = record(quotations.get(quotationOrderId))
    changeFees(produceOrdersSn, {
      processList: feesFor(quotationDts, sumNumber(orders.bySn(produceOrdersSn))),
      processFeeInfo: { quotationOrderId, remark, factoryLeaderName },
      processFeeAttachments: attachments.map(({ url, fileName, fileId }) => ({ url, fileName, fileId })),
    })
  },
  { right: 'produceOrderSubmit' },
)
serve(getQuotation, ({ query }) => record(quotations.get(Number(query.quotationOrderId))))

scene(
  -30,
  'zhoumin',
  () => {
    const fees = [
      { name: '车缝', price: 14.2 },
      { name: '后整', price: 0.8 },
    ]
    const asked = {
      factoryId: 2,
      goodsId: 10,
      inquiryOrdersSn: 'XJ260336',
      quotationDts: fees,
      attachments: [],
    }
    const { id } = quotations.create('BJ', QUOTATION_STATE.WAIT_AUDIT, asked)
    const { createTime: acceptTime } = quotations.get(id)
    quotations.update(id, { state: QUOTATION_STATE.AGREED, accepterId: 1, acceptTime })
  },
  'BJ260336',
)

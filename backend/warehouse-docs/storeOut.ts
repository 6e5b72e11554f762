/*
 * Serves store-out documents for materials: a pending one is read as the form to fill in, a
 * confirmed form is posted to materialRecords, and a posted one can be read back or revoked. The
 * pending and the posted view share the lookups of the production order and of the lines of a
 * purchase return. Delivery information lies in a collection of its own and is tied to a posted
 * record by the number that posting returns, so it can be stored only after the posting.
 */
import {
  checkStoreOutRevoking,
  confirmStoreOut,
  getStoreOutDetail,
  getStoreWoutDetail,
  getStoreWoutForBusiness,
  giveUpStoreOut,
  revokeStoreOut,
  SOURCE,
  type StoreOutDetail,
  type StoreOutSave,
  type StoreWoutDetail,
} from '@/areas/warehouse-docs'
import type { OrderDeliveryInfo } from '@/areas/delivery'
import { accDiv } from '@/common/decimals'
import { materialRecords } from '../books/books'
import type { StoreRecord } from '../books/StoreRecords'
import { Collection } from '../collection'
import { styles } from '../goods/styles'
import { orders } from '../production/orders'
import { serve } from '../serve'
import { materialFacts } from './materialFacts'
import {
  askedOfSupplier,
  detailsOf,
  hasMoved,
  inBothUnits,
  lastChange,
  mustBeUnchanged,
  recordOrder,
} from './records'
import { sourceFacts } from './sources'

/** How what was stored out travels. */
const deliveries = new Collection<OrderDeliveryInfo & { id: number; sn: string }>('发货信息')

/**
 * Gives undefined when no order has this number. Callers spread the result into their order, and
 * spreading undefined adds no fields, so documents without a production order need no case of
 * their own.
 */
function produceOrder(produceSn = '') {
  const [order] = orders.where({ ordersSn: produceSn })
  return (
    order && { produceSn, produceBatchSn: order.produceBatchSn, goodsSn: styles.find(order.goodsId)?.goodsSn }
  )
}

/**
 * Renames the supplier's quantity and unit to the names that the return form uses. Any other kind
 * of business gives an empty list, which both detail views rely on.
 */
const returnLines = (record: StoreRecord) =>
  record.businessItem === SOURCE.PURCHASE_RETURN
    ? askedOfSupplier(record).map(({ purchaseNumber, unitName, ...line }) => ({
        ...line,
        purchaseRefundNumber: purchaseNumber,
        purchaseRefundUnitName: unitName,
      }))
    : []

/**
 * Rows come from the SKUs that were asked for, not from those still left, so a SKU that has
 * already gone out completely keeps its row. What is left comes from the record's lines and what
 * has gone from its done entries, each added up in base and in purchase units.
 */
function pendingDetail(sn: string): StoreWoutDetail {
  const record = materialRecords.pending('out', sn)
  const [left, done] = [inBothUnits(record.lines), inBothUnits(record.done)]
  const { produceSn, deliveryInfo } = sourceFacts(record)
  const { handler: handlerName, ...order } = recordOrder(record)
  return {
    order: {
      ...order,
      ...produceOrder(produceSn),
      updateTime: lastChange(record),
      handlerName,
      businessOrderDeliveryInfo: deliveryInfo,
      businessOrderAttachments: record.attachmentList,
      businessOrderRemark: record.remark,
    },
    orderMaterialList: [...inBothUnits(record.asked).base.keys()].map(skuId => {
      const { specs: propertyList, ...facts } = materialFacts(skuId)
      return {
        ...facts,
        propertyList,
        woutNumber: left.base.of(skuId),
        purchaseRefundStoreWoutNumber: left.purchase.of(skuId),
        purchaseRefundStoreOutNumber: done.purchase.of(skuId),
      }
    }),
    materialPurchaseRefundDtDTOList: returnLines(record),
  }
}

/**
 * Unlike the pending view, this one takes its rows from what the record actually moved. A SKU that
 * was asked for but is not among the moved lines has no row here.
 */
function postedDetail(sn: string): StoreOutDetail {
  const record = materialRecords.posted(sn)
  const moved = inBothUnits(record.lines)
  const { produceSn } = sourceFacts(record)
  const asked = returnLines(record)
  return {
    order: { ...recordOrder(record), ...produceOrder(produceSn) },
    orderMaterialList: [...moved.base].map(([skuId, number]) => {
      const { specs: propertyList, unitName: baseUnitName, ...facts } = materialFacts(skuId)
      // On anything but a purchase return the asked list is empty, so nothing is found and
      // purchaseRefundUnitName stays undefined.
      const returned = asked.find(({ materialSkuId }) => materialSkuId === skuId)
      const purchaseStoreOutNumber = moved.purchase.of(skuId)
      // How many base units make one purchase unit: 30 over 3 gives 10. A purchase quantity of 0
      // or none is replaced by 1 to avoid dividing by zero, and the rate then equals the base
      // number itself.
      const convertRate = accDiv(number, purchaseStoreOutNumber || 1, 4)
      const purchaseRefundUnitName = returned?.purchaseRefundUnitName
      return {
        ...facts,
        propertyList,
        baseUnitName,
        number,
        purchaseStoreOutNumber,
        convertRate,
        purchaseRefundUnitName,
      }
    }),
    attachmentList: record.attachmentList,
    orderDeliveryInfo: deliveries.where({ sn })[0],
  }
}

function storeOut({ order, orderMaterialList, attachmentList, orderDeliveryInfo }: StoreOutSave) {
  // Must come before the posting: when this check throws, neither the record nor the delivery
  // information has been touched.
  mustBeUnchanged('out', order.woutSn, order.updateTime)
  // The key purchaseNumber is left out altogether when the form gave no purchase quantity. A
  // quantity of 0 is not undefined and is passed on.
  const lines = orderMaterialList.map(
    ({ materialSkuId: skuId, number, purchaseStoreOutNumber: purchaseNumber }) => ({
      skuId,
      number,
      ...(purchaseNumber !== undefined && { purchaseNumber }),
    }),
  )
  // The number returned here belongs to the posted record, whereas woutSn names the pending
  // document that it was posted from.
  const { ordersSn } = materialRecords.post(
    'out',
    order.woutSn,
    { ...detailsOf(order), attachmentList },
    lines,
  )
  // The sn stands after the spread so that it wins over any sn in the request. postedDetail looks
  // the delivery up by this same number, and finds undefined if none was sent.
  if (orderDeliveryInfo) deliveries.insert({ ...orderDeliveryInfo, sn: ordersSn })
  return { order: { ordersSn } }
}

// Both requests for a pending document share one lookup, which is handed the document's own number
// here and the number of its business below. The pending view has to work with either.
serve(getStoreWoutDetail, ({ query }) => pendingDetail(query.ordersSn))
serve(getStoreWoutForBusiness, ({ query }) => pendingDetail(query.businessSn))
serve(getStoreOutDetail, ({ query }) => postedDetail(query.ordersSn))

serve(confirmStoreOut, ({ body }) => storeOut(body), { right: 'materialStoreOutOrderSubmit' })
serve(giveUpStoreOut, ({ query }) => materialRecords.giveUp('out', query.ordersSn), {
  right: 'materialStoreOutOrderTerminate',
})
serve(revokeStoreOut, ({ query }) => materialRecords.revoke(query.ordersSn), {
  right: 'materialStoreOutOrderDestroy',
})
serve(checkStoreOutRevoking, ({ query }) => hasMoved('out', query.businessSn))

/*
 * Answers the requests about deliveries by joining each stored delivery with its purchase, the
 * material books, the supplier and the storehouse at the moment of asking. Lists are filtered,
 * sorted, turned into rows, searched and then cut into pages, while single deliveries become a
 * full detail. A delivery still to be sent has its detail built from the purchase instead.
 * Sending, taking and deleting pass straight to the functions of the deliveries module, guarded by
 * a right.
 */
import {
  deleteDelivery,
  getDeliveries,
  getDelivery,
  getPendingDeliveries,
  getPendingDelivery,
  getSentDelivery,
  queryDeliveries,
  sendDeliveries,
  sendDelivery,
  takeDelivery,
  type DeliveryDetail,
  type DeliveryLine,
  type DeliveryQuery,
} from '@/areas/purchase/receiving/deliveries.api'
import { materialRecords } from '../books/books'
import { REVOKED } from '../books/Documents'
import { numbersOf } from '../books/lines'
import { between, fits, newestFirst, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { materialFacts } from '../warehouse-docs/materialFacts'
import {
  deliveries,
  deliveryState,
  pendingDeliverySn,
  purchaseSnOf,
  send,
  sentOf,
  take,
  toSendOf,
  unsend,
  type Delivery,
} from './deliveries'
import { purchases, purchasesOf } from './orders'
import { deliveryStateOf } from './rows'

type Line = Pick<DeliveryLine, 'materialSkuId'> & Partial<DeliveryLine>

/** What was ordered, sent and stored in of these SKUs, in base units. */
function linesOf(businessSn: string, lines?: readonly Line[]): DeliveryLine[] {
  // The books are asked anew on every call, so these figures cover the whole purchase up to now
  // and not just the one delivery being shown.
  const { in: into, waitIn } = materialRecords.progress(businessSn)
  const [stored, waiting, sent] = [numbersOf(into), numbersOf(waitIn), sentOf(businessSn)]
  const toSend = toSendOf(businessSn)
  const ordered = numbersOf(materialRecords.pending('in', businessSn).asked)
  // Without lines every SKU asked for in the purchase is shown, which a delivery not yet sent
  // needs. With lines only those SKUs appear, even if more were ordered.
  const shown = lines ?? [...ordered.keys()].map(materialSkuId => ({ materialSkuId }))
  return shown.map(line => {
    const { materialSkuId: skuId } = line
    const { specs: propertyList, ...facts } = materialFacts(skuId)
    // The line is spread last, so what it carries itself wins over a figure of the same name
    // worked out here, and its own fields, such as sendNumber, are kept.
    return {
      ...facts,
      propertyList,
      number: ordered.of(skuId),
      purchaseNumber: ordered.of(skuId),
      deliveryNumber: sent.of(skuId),
      noDeliveryNumber: toSend.of(skuId),
      storeInNumber: stored.of(skuId),
      storeWinNumber: waiting.of(skuId),
      ...line,
    }
  })
}

/**
 * The number given is that of the waiting delivery, from which the purchase is found first. No
 * lines are passed on, so all that was ordered is listed, and the time is that of the request.
 */
function pendingDetail(wdeliverySn: string): DeliveryDetail {
  const businessSn = purchaseSnOf(wdeliverySn)
  const { supplierId } = purchases.bySn(businessSn)
  const supplierName = suppliers.find(supplierId)?.supplierName
  return {
    order: { ordersSn: wdeliverySn, businessSn, supplierId, supplierName, businessTime: Date.now() },
    orderMaterialList: linesOf(businessSn),
  }
}

/**
 * Lines, transport and attachments are taken out so that the order part holds only the plain
 * fields. The supplier and the storehouse come from the purchase, and storeWinState,
 * orderDeliveryState and deliveryTimes describe that purchase as a whole: with three deliveries
 * stored for it, each of the three shows 3.
 */
function detailOf({
  lines,
  orderDeliveryInfo,
  attachmentList,
  ...delivery
}: Readonly<Delivery>): DeliveryDetail {
  const { businessSn, handlerId, lastHandlerId, inSn } = delivery
  const purchase = purchases.bySn(businessSn)
  return {
    order: {
      ...delivery,
      state: deliveryState({ inSn }),
      supplierId: purchase.supplierId,
      supplierName: suppliers.find(purchase.supplierId)?.supplierName,
      inStorehouseName: storehouses.find(purchase.storehouseId)?.name,
      handlerName: staffName(handlerId),
      lastHandlerName: staffName(lastHandlerId),
    },
    orderDeliveryInfo,
    orderMaterialList: linesOf(businessSn, lines),
    attachmentList,
    storeWinState: materialRecords.pending('in', businessSn).state,
    orderDeliveryState: deliveryStateOf(purchase),
    deliveryTimes: deliveries.where({ businessSn }).length,
  }
}

/** Those of a purchase that was taken back are not to come any more. */
const isExpected = ({ businessSn }: Readonly<Delivery>) => purchases.bySn(businessSn).state !== REVOKED

/**
 * The words are there for the search in listed, which looks through this one string. A delivery
 * can therefore be found by its numbers, its fetch code or any material in it.
 */
function rowOf({ lines, orderDeliveryInfo, ...delivery }: Readonly<Delivery>) {
  const { ordersSn, businessSn, fetchCode } = delivery
  const orderMaterialList = lines.map(({ materialSkuId, sendNumber }) => {
    const { materialName, materialSn, unitName } = materialFacts(materialSkuId)
    return { materialName, materialSn, sendNumber, unitName }
  })
  return {
    ordersSn,
    businessSn,
    fetchCode,
    sendRemark: delivery.sendRemark,
    state: deliveryState(delivery),
    deliveryType: orderDeliveryInfo.deliveryType ?? 1,
    supplierName: suppliers.find(delivery.supplierId)?.supplierName,
    orderMaterialList,
    words: [
      ordersSn,
      businessSn,
      fetchCode,
      ...orderMaterialList.flatMap(({ materialName, materialSn }) => [materialName, materialSn]),
    ].join(' '),
  }
}

/**
 * Conditions are checked on the stored delivery, because the rows no longer hold the handler or
 * the storehouse. The state is worked out and the storehouse belongs to the purchase, so both are
 * wrapped in a small object under the name the query uses. Sorting also comes before rowOf, as a
 * row carries no time.
 */
function listed(query: DeliveryQuery) {
  const rows = deliveries
    .all()
    .filter(
      delivery =>
        isExpected(delivery) &&
        fits(delivery, query, 'supplierId', 'handlerId') &&
        fits(delivery.orderDeliveryInfo, query, 'deliveryType') &&
        fits({ state: deliveryState(delivery) }, query, 'state') &&
        fits({ inStorehouseId: purchases.bySn(delivery.businessSn).storehouseId }, query, 'inStorehouseId') &&
        delivery.sendRemark.includes(query.sendRemark ?? '') &&
        between(delivery.businessTime, query.businessTimeBegin, query.businessTimeEnd),
    )
    .toSorted(newestFirst)
    .map(rowOf)
  return search(rows, query.searchKey, 'words')
}

serve(queryDeliveries, ({ body, query }) => page(listed(body), query))
serve(getPendingDelivery, ({ query }) => pendingDetail(query.ordersSn))
// The number may be that of a group, and then each of its purchases can add one detail. An empty
// array vanishes in flatMap, so purchases without a waiting delivery or taken back leave no gap.
serve(getPendingDeliveries, ({ query }) =>
  purchasesOf(query.ordersSn).flatMap(({ ordersSn, state }) => {
    const sn = pendingDeliverySn(ordersSn)
    return sn && state !== REVOKED ? pendingDetail(sn) : []
  }),
)
// Deliveries of a purchase taken back are dropped here, while the two requests for a single
// delivery below still answer with them.
serve(getDeliveries, ({ query }) => deliveries.where(query).filter(isExpected).map(detailOf))
serve(getDelivery, ({ query }) => detailOf(deliveries.bySn(query.ordersSn)))
serve(getSentDelivery, ({ query }) => detailOf(deliveries.bySn(query.ordersSn)))

/**
 * One right covers sending for one purchase and for several at once.
 */
const toSend = { right: 'materialDeliveryOrderSend' } as const
serve(sendDelivery, ({ body }) => void send(body), toSend)
serve(
  sendDeliveries,
  ({ body }) => {
    // Of some suppliers nothing may have come.
    const sent = body.filter(({ orderMaterialList }) => orderMaterialList.some(line => line.sendNumber))
    // A missing number and 0 count alike as nothing sent. If three suppliers are given and one has
    // a line of 20 while the others have 0, one delivery is sent and the other two are left out;
    // if all have 0, the request is refused before anything is sent.
    if (!sent.length) refuse('发货数不能全为空或0')
    sent.forEach(send)
  },
  toSend,
)
serve(takeDelivery, ({ body }) => take(body), { right: 'materialDeliveryOrderTake' })
serve(deleteDelivery, ({ query }) => unsend(query.ordersSn), { right: 'materialDeliveryOrderDeleteSend' })

/*
 * Turns purchases into money owed and paid. When material comes in, its worth is booked as a bill
 * of the supplier, valued by `priceOf` and `worthOf` from what was agreed in the purchase; what
 * was paid or let off on ordering goes through `payInAdvance`. The last two calls let production
 * figures and warehouse documents draw on purchases.
 */
import { SOURCE } from '@/areas/warehouse-docs/records/storeRecordKinds'
import { ACCOUNT_ITEM } from '@/common/accountItem'
import { accDiv, accMul, accSub, accSum, toNumberOrZero } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { materialRecords, supplierBills } from '../books/books'
import { counted, countsOf } from '../books/lines'
import type { StoreRecord } from '../books/StoreRecords'
import { switches } from '../companyConfig'
import { pay } from '../finance/payments'
import { countForOrders } from '../material-docs/orderFigures'
import { orders } from '../production/orders'
import { describeSource } from '../warehouse-docs/sources'
import { produceSnsOf, purchases, type Purchase } from './orders'

/**
 * The number of decimals is read with each call, so a changed setting takes effect at once.
 */
const amount = (a: number, b: number) => accMul(a, b, switches().materialDecimal)

/** What so much of each SKU costs, in purchase units. */
export function priceOf(purchaseSn: string, lines: StoreRecord['lines']) {
  // A SKU may stand on several lines at different prices, so its average counts: 10 units for 100
  // and 30 for 260 give 360 / 40 = 9 each, and 5 of them cost 45.
  const bought = groupBy(purchases.bySn(purchaseSn).materialPurchaseDetailDTOList, line => line.materialSkuId)
  const amounts = [...countsOf(lines)].map(([skuId, number]) => {
    const same = bought.get(skuId) ?? []
    const whole = accSum(same.map(line => line.purchaseUnitNumber))
    // A SKU that was not bought here, or whose quantities add up to 0, costs nothing instead of
    // dividing by 0.
    const price = whole ? accDiv(accSum(same.map(line => line.purchaseUnitAmount)), whole) : 0
    return amount(number, price)
  })
  return accSum(amounts)
}

/** What this record adds to the worth of all that has come: whoever delivers in parts gets what was agreed. */
function worthOf({ businessSn, lines }: StoreRecord) {
  // What has come must already include this record, as it is taken out again below. At a price of
  // 1.24 and one decimal, the first piece is worth 1.2 and two are worth 2.5, so the second adds
  // 1.3. Rounded singly, both would come to only 2.4.
  const arrived = materialRecords.progress(businessSn).in
  const without = lines.map(line => ({ ...line, purchaseNumber: -counted(line) }))
  return accSub(priceOf(businessSn, arrived), priceOf(businessSn, [...arrived, ...without]))
}

/** What has come is owed. */
materialRecords.onPost('in', SOURCE.PURCHASE, record => {
  const { ordersSn: sn, businessSn, supplierId = 0, businessTime, remark, lines } = record
  // The bill starts wholly unpaid.
  supplierBills.add({
    sn,
    businessItem: 1,
    supplierId,
    businessTime,
    needAmount: worthOf(record),
    realAmount: 0,
    discountAmount: 0,
    storeInNumber: accSum(lines.map(counted)),
    produceBatchSnList: produceSnsOf(purchases.bySn(businessSn)).flatMap(ordersSn =>
      orders.where({ ordersSn }).map(({ produceBatchSn }) => ({ ordersSn, produceBatchSn })),
    ),
    businessSnRemark: remark,
  })
})

/** What was paid with the order, and let off. */
export function payInAdvance({
  ordersSn: debtSn,
  supplierId,
  accountId,
  businessTime,
  ...purchase
}: Readonly<Purchase>) {
  const realAmount = toNumberOrZero(purchase.payment)
  const discountAmount = toNumberOrZero(purchase.totalWipeZero)
  // Without payment or discount there is nothing to book.
  if (!realAmount && !discountAmount) return
  pay({
    debtSn,
    supplierId,
    accountId: realAmount ? accountId : 0,
    businessItem: ACCOUNT_ITEM.GOODS,
    businessTime,
    realAmount,
    discountAmount,
    remark: debtSn,
    accountRecordSupplierAttachmentList: [],
  })
}

// Bought is what has come plus what is still to come: with 30 in and 70 waiting, 100 count as
// bought and 70 as under way.
countForOrders(
  sn => (purchases.where({ ordersSn: sn }).length ? '' : undefined),
  ({ in: into, waitIn }) => ({ purchaseNumber: [...into, ...waitIn], purchaseWinNumber: waitIn }),
)

describeSource(SOURCE.PURCHASE, sn => {
  const { materialPurchaseDetailDTOList: purchased, orderDeliveryInfo: deliveryInfo } = purchases.bySn(sn)
  return { purchased, deliveryInfo }
})

/*
 * Answers the purchase report endpoints from purchases in state SUBMITTED. A query first narrows
 * the purchases, then each purchase line becomes a row that joins order, supplier and receipt
 * data, and rows whose material does not match are dropped. One list pages these rows as they are,
 * the grouped lists fold them by a key, and the totals endpoint folds them all at once. Both
 * foldings go through figuresOf, so a change there shows in the groups and in the totals.
 */
import type { Endpoint } from '@/api/endpoint'
import type { ApiResponse, PagedList } from '@/api/reply'
import {
  listForBusinessUser,
  listForMaterial,
  listForPurchaseDt,
  listForPurchaseOrder,
  listForSupplier,
  sumPurchases,
  type PurchaseFigures,
  type PurchaseLineRow,
  type PurchaseReportPaging,
  type PurchaseReportQuery,
} from '@/areas/purchase/reports/purchaseReports.api'
import { accDiv, accSum, roundToDecimals } from '@/common/decimals'
import { groupBy } from '@/common/lists'
import { materialRecords } from '../books/books'
import { REVOKED, SUBMITTED } from '../books/Documents'
import { between, fits, page } from '../collection'
import { switches } from '../companyConfig'
import { matching } from '../material/matching'
import { shownTo } from '../material/rows'
import { staffName } from '../organisation/staff'
import { supplierLevels } from '../partner/levels'
import { suppliers } from '../partner/suppliers'
import { serve } from '../serve'
import { priceOf } from './bills'
import { inHisUnits } from './deliveries'
import { purchases, type Purchase } from './orders'
import { purchaseDetail } from './rows'

/** Those that have taken effect. */
function purchasesFor(query: PurchaseReportQuery) {
  // The order number is matched as a part of the stored one after trimming and upper-casing, so "
  // wlcg2603 " finds WLCG260303. An omitted or empty list of levels filters nothing.
  const { supplierType, supplierLevelIds = [], supplierState, purchaseOrdersSn = '' } = query
  return purchases.where({ state: SUBMITTED }).filter(purchase => {
    // A purchase whose supplier is not found drops out as soon as a supplier type or state is
    // asked for. For the level filter it counts as level 0, like a supplier without a level.
    const supplier = suppliers.find(purchase.supplierId)
    return (
      between(purchase.businessTime, query.businessTimeBegin, query.businessTimeEnd) &&
      between(purchase.createTime, query.createTimeBegin, query.createTimeEnd) &&
      purchase.ordersSn.includes(purchaseOrdersSn.trim().toUpperCase()) &&
      fits(purchase, query, 'supplierId') &&
      fits({ inStorehouseId: purchase.storehouseId }, query, 'inStorehouseId') &&
      fits({ businessUid: purchase.handlerId }, query, 'businessUid') &&
      (supplierType === undefined || supplier?.supplierType.includes(String(supplierType))) &&
      (!supplierLevelIds.length || supplierLevelIds.includes(supplier?.levelId ?? 0)) &&
      (supplierState === undefined || supplier?.status === supplierState)
    )
  })
}

interface Row extends PurchaseLineRow {
  /**
   * The ids of supplier and handler are carried along because the grouped lists use them as keys.
   */
  supplierId: number
  supplierLevelName?: string
  businessUid: number
}

/** Quantities in purchase units; what has come in costs what the supplier's bills say. */
function rowsOf(
  purchase: Readonly<Purchase>,
  receipts: { lines: { skuId: number; number: number }[] }[],
): Row[] {
  const order = purchaseDetail(purchase)
  return order.materialPurchaseDetailDTOList.map(line => {
    // The row's purchasePrice is the amount of the whole line, while the price of one unit goes to
    // avgPurchasePrice: 350 units at 2 give 700 and 2.
    const { purchaseUnitNumber: purchaseNumber, purchaseUnitAmount: purchasePrice } = line
    const storeInNumber = line.purchaseStoreInNumber
    // Receipts are gathered by SKU, not by line. When a SKU stands on two lines of a purchase,
    // linesOf tells its whole receipt on the first and 0 on the second; pricing just the rows with
    // a storeInNumber therefore keeps the cost from counting twice.
    const received = receipts.flatMap(({ lines }) =>
      lines.filter(({ skuId }) => skuId === line.materialSkuId),
    )
    return {
      materialId: line.materialId,
      materialImageUrl: line.imgUrl,
      materialName: line.materialName,
      materialSn: line.materialSn,
      materialTypeName: line.materialTypeName,
      purchaseOrdersSn: order.ordersSn,
      supplierId: order.supplierId,
      supplierName: order.supplierName,
      supplierLevelName: supplierLevels.find(suppliers.find(order.supplierId)?.levelId)?.name,
      businessTime: order.businessTime,
      purchaseNumber,
      purchasePrice,
      avgPurchasePrice: line.purchasePrice,
      deliveryNumber: inHisUnits(line.deliveryNumber, line),
      storeInNumber,
      storeInPrice: storeInNumber ? priceOf(order.ordersSn, received) : 0,
      produceOrdersSns: order.materialPurchaseProduceRelationDTOList.map(link => link.produceOrdersSn),
      businessUid: purchase.handlerId,
      businessUname: staffName(purchase.handlerId),
      inStorehouseName: order.storehouseName,
      payment: Number(order.payment),
      accountName: order.accountName,
      purchaseRemark: order.remark,
      attachmentCountNumber: order.attachmentList.length,
      handlerName: order.handlerName,
      createTime: order.createTime,
    }
  })
}

function linesFor(query: PurchaseReportQuery) {
  // The material filter works on rows, not on purchases: a purchase of two materials may show one
  // line only, and grouped figures and totals then count that line alone.
  const wanted = new Set(
    matching({
      searchKey: query.materialSearchKey,
      categoryId: query.materialCategoryId,
      defaultSupplierId: query.materialSupplierId,
      remark: query.materialRemark,
      state: query.materialState,
    }).map(({ id }) => id),
  )
  // Revoked receipts are left out, so they add nothing to storeInPrice.
  const receipts = groupBy(
    materialRecords.list('in').posted.filter(({ state }) => state !== REVOKED),
    ({ businessSn }) => businessSn,
  )
  // The reversal comes before the lines are laid out, so purchases run backwards while the lines
  // within each keep their order.
  return purchasesFor(query)
    .toReversed()
    .flatMap(purchase => rowsOf(purchase, receipts.get(purchase.ordersSn) ?? []))
    .filter(({ materialId }) => wanted.has(materialId))
}

function figuresOf(rows: Row[]): PurchaseFigures {
  const sum = (field: keyof PurchaseFigures) => accSum(rows.map(row => row[field]))
  const [purchaseNumber, purchasePrice] = [sum('purchaseNumber'), sum('purchasePrice')]
  // The average is total amount by total quantity, not a mean of the rows' prices: 100 units for
  // 200 and 300 units for 900 give 1100 / 400 = 2.75, not 2.5.
  return {
    purchaseNumber,
    purchasePrice,
    avgPurchasePrice: roundToDecimals(accDiv(purchasePrice, purchaseNumber), switches().materialDecimal),
    deliveryNumber: sum('deliveryNumber'),
    storeInNumber: sum('storeInNumber'),
    storeInPrice: sum('storeInPrice'),
  }
}

/** A row for each of them, with what its lines add up to. */
const summary = (query: PurchaseReportQuery, keyOf: (row: Row) => number | string) =>
  [...groupBy(linesFor(query), keyOf).values()].flatMap(rows =>
    rows.slice(0, 1).map(row => ({ ...row, remark: row.purchaseRemark, ...figuresOf(rows) })),
  )

function answer<Listed extends object>(
  endpoint: Endpoint<ApiResponse<PagedList<Listed>>, PurchaseReportQuery, PurchaseReportPaging>,
  rowsFor: (query: PurchaseReportQuery) => Listed[],
) {
  // Filters come from the body and paging from the query string. The page is cut last, after
  // grouping, so a group's figures cover all of its rows.
  serve(endpoint, ({ body, query, session }) => shownTo(session, page(rowsFor(body), query)))
}
answer(listForPurchaseDt, linesFor)
// A grouped row is a copy of the group's first row with the figures replaced. Fields that differ
// within the group, such as the order number here, are those of that first row.
answer(listForMaterial, query => summary(query, row => row.materialId))
answer(listForSupplier, query => summary(query, row => row.supplierId))
answer(listForBusinessUser, query => summary(query, row => row.businessUid))
answer(listForPurchaseOrder, query => summary(query, row => row.purchaseOrdersSn))
serve(sumPurchases, ({ body, session }) => {
  // No paging here: the sums cover all rows that the filters let through.
  const sums = figuresOf(linesFor(body))
  return shownTo(session, {
    sumPurchaseNumber: sums.purchaseNumber,
    sumPurchasePrice: sums.purchasePrice,
    sumDeliveryNumber: sums.deliveryNumber,
    sumStoreInNumber: sums.storeInNumber,
    sumStoreInPrice: sums.storeInPrice,
  })
})

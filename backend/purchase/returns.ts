/*
 * Keeps purchase returns and carries their effects into stock and supplier accounts. Submitting
 * saves the return, opens an out record for its lines and, if a refund was entered, books a
 * negative payment. The supplier bill comes later, from the handler that runs when such an out
 * record is posted. How far a return has come is read from the store records and not written back
 * to it.
 */
import type { PurchaseReturnSave } from '@/areas/purchase/returns/purchaseReturns.api'
import { SOURCE } from '@/areas/warehouse-docs/records/storeRecordKinds'
import { ACCOUNT_ITEM } from '@/common/accountItem'
import { accMul, accSum, toNumberOrZero } from '@/common/decimals'
import { materialRecords, supplierBills } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { counted } from '../books/lines'
import { oneWayState } from '../books/progress'
import type { StoreRecord } from '../books/StoreRecords'
import { switches } from '../companyConfig'
import { pay, revokePaymentOf } from '../finance/payments'
import { refuse } from '../serve'
import { purchases } from './orders'

/**
 * The business time is left out here because a stored return keeps it as a number instead of in
 * the form's type.
 */
type Fields = Omit<PurchaseReturnSave['order'], 'ordersSn' | 'businessTime'>

export interface StoredReturn extends Document, Fields {
  businessTime: number
  lines: PurchaseReturnSave['orderMaterialList']
  attachmentList: PurchaseReturnSave['attachmentMaterialList']
}

/** Material that goes back to its supplier. */
export const purchaseReturns = new Documents<StoredReturn>('采购退货单')

/**
 * The three states of a submitted return, by how much has left: nothing yet, a part, all.
 */
const stateOf = oneWayState(2, 3, 4)
/**
 * Drafts and revoked returns keep their stored state; store records matter only once a return is
 * submitted.
 */
export const returnState = ({ ordersSn, state }: StoredReturn) =>
  state === SUBMITTED ? stateOf(materialRecords.progress(ordersSn)) : state

function save(
  state: number,
  { order, orderMaterialList: lines, attachmentMaterialList }: PurchaseReturnSave,
) {
  // Milliseconds since the epoch, as the date filter and the later records take it.
  const businessTime = Number(new Date(order.businessTime))
  const fields = { ...order, businessTime, lines, attachmentList: attachmentMaterialList }
  return purchaseReturns.save('WLCGTH', state, fields)
}

export const saveReturnDraft = (body: PurchaseReturnSave) => save(DRAFT, body).ordersSn

export function submitReturn(body: PurchaseReturnSave) {
  // All checks stand before save, so a refused submission leaves neither a document nor a store
  // record behind. Drafts go through none of them.
  const { supplierId, storehouseId, accountId, purchaseOrdersSn } = body.order
  if (!supplierId) refuse('请选择供应商')
  if (!storehouseId) refuse('请选择仓库')
  if (!accountId) refuse('请选择结算账户')
  // This has to come before the filter below: a negative number is truthy and would pass as a line
  // to return.
  const isWrong = body.orderMaterialList.some(line => line.refundNumber < 0 || line.purchaseRefundNumber < 0)
  if (isWrong) refuse('退货数不能为负数')
  // A line counts only if both its quantities are nonzero. The others stay in the saved return but
  // are not handed to the warehouse.
  const lines = body.orderMaterialList.filter(line => line.refundNumber && line.purchaseRefundNumber)
  if (!lines.length) refuse('请填写退货数')
  // What came with a revoked purchase has left the warehouse with it.
  if (purchaseOrdersSn && purchases.bySn(purchaseOrdersSn).state === REVOKED)
    refuse('关联的采购单已撤销，不能退货')

  const { ordersSn: businessSn, remark, businessTime, attachmentList, refundPrice } = save(SUBMITTED, body)
  materialRecords.submit({
    businessSn,
    businessItem: SOURCE.PURCHASE_RETURN,
    supplierId,
    from: storehouseId,
    lines: lines.map(({ materialSkuId: skuId, refundNumber: number, purchaseRefundNumber }) => ({
      skuId,
      number,
      purchaseNumber: purchaseRefundNumber,
    })),
    businessTime,
    remark,
    attachmentList,
  })
  // An amount that reads as zero books no payment. Otherwise the sign is turned, so a refund of
  // 500 is a payment of -500, booked under the return's number, by which revokeReturn later takes
  // it back.
  const refunded = toNumberOrZero(refundPrice)
  if (refunded)
    pay({
      debtSn: businessSn,
      supplierId,
      accountId,
      businessItem: ACCOUNT_ITEM.GOODS,
      businessTime,
      realAmount: -refunded,
      discountAmount: 0,
      remark: businessSn,
      accountRecordSupplierAttachmentList: [],
    })
  return businessSn
}

export function revokeReturn(sn: string) {
  // The state is checked first, so that a draft or an already revoked return stops here, before
  // stock or payments are touched. The return itself is marked last.
  purchaseReturns.mustBe(sn, SUBMITTED)
  materialRecords.revokeSource(sn)
  revokePaymentOf(sn)
  purchaseReturns.change(sn, { state: REVOKED })
}

/** What a store record takes away of a return, at its prices. */
function worthOf({ businessSn, lines }: StoreRecord) {
  const returned = purchaseReturns.bySn(businessSn).lines
  const places = switches().materialDecimal
  // The price comes from the first line of the return with the same SKU, or is 0 if there is none.
  // Each product is rounded before adding: 10 at 2.5 and 4 at 3 are worth 37, which the bill below
  // books as -37.
  return accSum(
    lines.map(line => {
      const price = returned.find(({ materialSkuId }) => materialSkuId === line.skuId)?.purchaseRefundPrice
      return accMul(counted(line), price ?? 0, places)
    }),
  )
}

/** What has left is not owed any more. */
materialRecords.onPost('out', SOURCE.PURCHASE_RETURN, record => {
  // The bill carries the store record's number, not the return's, so each posting of a return has
  // a bill of its own.
  const { ordersSn: sn, businessSn, supplierId = 0, businessTime, remark, lines } = record
  supplierBills.add({
    sn,
    businessItem: SOURCE.PURCHASE_RETURN,
    supplierId,
    businessTime,
    needAmount: -worthOf(record),
    realAmount: 0,
    discountAmount: 0,
    storeOutNumber: accSum(lines.map(counted)),
    businessSnRemark: remark || businessSn,
  })
})

/** Those of a purchase that were submitted and stand. */
export const returnsOf = (purchaseSn: string) =>
  purchaseReturns.where({ purchaseOrdersSn: purchaseSn, state: SUBMITTED })

/** What goes back of a purchase: how many returns, and how much in all, whether it has left yet or not. */
export function returnedOf(purchaseSn: string) {
  // A return with 6 gone and 4 waiting adds 1 to the count and 10 to the number. One with no lines
  // in either list is not counted.
  const returned = returnsOf(purchaseSn)
    .map(({ ordersSn }) => materialRecords.progress(ordersSn))
    .map(({ out, waitOut }) => [...out, ...waitOut])
    .filter(lines => lines.length)
  return { refundCount: returned.length, refundNumber: accSum(returned.flat().map(counted)) }
}

/*
 * Puts two kinds of material documents on the books, purchases and returns, behind one shape of
 * records, submit and revoke. Both kinds map plain SKU lines to the lines of a request, with the
 * same fixed head, rate and prices.
 */
import { materialRecords } from '../books/books'
import type { Line } from '../books/lines'
import type { DocumentKind } from '../books/testing'
import { consent } from './approval'
import { revokePurchase, submitPurchase } from './orders'
import { revokeReturn, submitReturn } from './returns'

/** Another supplier than the one whose debt the test knows. */
const common = {
  supplierId: 17,
  storehouseId: 1,
  accountId: 2,
  remark: '',
  businessTime: new Date(0),
} as const
/**
 * Four base units make one purchase unit, so a line of 8 is 2 purchase units.
 */
const RATE = 4
const inPurchaseUnits = (number: number) => number / RATE

/**
 * The amount must fit the other numbers: 8 pieces are 2 purchase units at 2 each, which is 4, or
 * number / 2. Another RATE or price needs another divisor.
 */
const bought = ({ skuId: materialSkuId, number }: Line) => ({
  materialId: 0,
  materialSkuId,
  purchaseNumber: number,
  baseUnitId: 0,
  convertRate: RATE,
  purchaseUnitNumber: inPurchaseUnits(number),
  purchasePrice: 2,
  purchaseUnitId: 0,
  purchaseUnitAmount: number / 2,
})
/**
 * The price of 0.5 per base unit is the 2 of a purchase unit spread over RATE, so 8 pieces come to
 * 4 by either price.
 */
const returned = ({ skuId: materialSkuId, number: refundNumber }: Line) => ({
  materialId: 0,
  materialSkuId,
  refundNumber,
  currentPrice: 0.5,
  convertRate: RATE,
  purchaseRefundNumber: inPurchaseUnits(refundNumber),
  purchaseRefundPrice: 2,
  purchaseRefundAmount: refundNumber / 2,
})

export const PURCHASE_KINDS: DocumentKind[] = [
  {
    records: materialRecords,
    submit(lines) {
      const sn = submitPurchase({
        ...common,
        supplierName: '',
        payment: 10,
        totalWipeZero: '',
        expectTime: null,
        countRule: 1,
        isDirectStoreIn: 0,
        state: 2,
        attachmentList: [],
        materialPurchaseProduceRelationDTOList: [],
        materialPurchaseDetailDTOList: lines.map(bought),
      })
      // Needs the number that submitting has just given out, so it cannot come earlier.
      consent(sn)
      return sn
    },
    revoke: revokePurchase,
  },
  {
    records: materialRecords,
    submit: lines =>
      submitReturn({
        order: { ...common, refundPrice: 10 },
        orderMaterialList: lines.map(returned),
        attachmentMaterialList: [],
      }),
    revoke: revokeReturn,
  },
]

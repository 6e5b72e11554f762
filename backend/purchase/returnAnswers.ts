/*
 * Serves the purchase return endpoints: list, detail, drafts, submission, revocation and storing
 * out. What is read combines the stored return with the progress of its store records, so the
 * shown state and the quantities that have left are worked out per request. What is written as a
 * draft or a submission passes through pricedReturn first and is answered with the order number
 * alone. The list and the print figures share rowOf, so a change to its sums reaches both.
 */
import {
  checkPurchaseReturnRevoking,
  deletePurchaseReturnDraft,
  getPurchaseReturn,
  queryPurchaseReturns,
  revokePurchaseReturn,
  savePurchaseReturnDraft,
  storeOutPurchaseReturn,
  submitPurchaseReturn,
  type PurchaseReturnDetail,
  type PurchaseReturnQuery,
} from '@/areas/purchase/returns/purchaseReturns.api'
import { accMul, accSum } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { counted } from '../books/lines'
import { between, fits, newestFirst, page, search } from '../collection'
import { units } from '../dictionaries'
import { accounts } from '../finance/accounts'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { materialFacts } from '../warehouse-docs/materialFacts'
import { inBothUnits } from '../warehouse-docs/records'
import { pricedReturn } from './prices'
import {
  purchaseReturns,
  returnState,
  revokeReturn,
  saveReturnDraft,
  submitReturn,
  type StoredReturn,
} from './returns'

/**
 * Maps the query's stockOutState to return states: 1 keeps state 2, 2 keeps 3 and 3 keeps 4, the
 * numbers that returnState gives a submitted return. A value without an entry, such as the default
 * 0, gives undefined, and the filter then keeps the row.
 */
const isLeft = { 1: [2], 2: [3], 3: [4] } as Partial<Record<number, number[]>>

function listed(query: PurchaseReturnQuery) {
  // A single state becomes a set of one, but only when stateSet is undefined; if both are sent,
  // stateSet decides.
  const { state, stateSet = state ? [state] : undefined, remark = '', stockOutState = 0 } = query
  // The state is worked out once for each return that passes the filters on stored fields, then
  // travels with it through the second filter and the sorting into rowOf.
  const rows = purchaseReturns
    .all()
    .filter(
      order =>
        fits(order, query, 'supplierId', 'storehouseId', 'handlerId') &&
        order.remark.includes(remark) &&
        between(order.businessTime, query.businessTimeBegin, query.businessTimeEnd),
    )
    .map(order => ({ order, state: returnState(order) }))
    .filter(
      ({ state }) =>
        (!stateSet || stateSet.includes(state)) && (isLeft[stockOutState]?.includes(state) ?? true),
    )
    .toSorted((a, b) => newestFirst(a.order, b.order))
    .map(({ order, state }) => rowOf(order, state))
  // The search looks at words, which rowOf joins from the numbers of the return and its purchase,
  // the supplier's name and the names and numbers of the materials.
  return search(rows, query.searchKey, 'words')
}

function rowOf({ lines, ...order }: StoredReturn, state: number) {
  const supplierName = suppliers.find(order.supplierId)?.supplierName ?? ''
  const materials = lines.map(({ materialSkuId }) => materialFacts(materialSkuId))
  // The refund number and total price come from the return's own lines, the store-out number from
  // what has left the warehouse. Lines of 10 at 2.5 and 4 at 3 give a number of 14 and a price of
  // 25 + 12 = 37, even while nothing has left.
  return {
    ordersSn: order.ordersSn,
    state,
    supplierName,
    storehouseName: storehouses.find(order.storehouseId)?.name,
    businessTime: order.businessTime,
    sumPurchaseRefundNumber: accSum(lines.map(line => line.purchaseRefundNumber)),
    sumPurchaseRefundStoreOutNumber: accSum(materialRecords.progress(order.ordersSn).out.map(counted)),
    sumTotalPrice: accSum(lines.map(line => accMul(line.purchaseRefundNumber, line.purchaseRefundPrice))),
    words: [
      order.ordersSn,
      order.purchaseOrdersSn,
      supplierName,
      ...materials.flatMap(({ materialName, materialSn }) => [materialName, materialSn]),
    ].join(' '),
  }
}

/** For its print. */
export function returnFigures(sn: string) {
  const order = purchaseReturns.bySn(sn)
  // The stored state will do as the argument, since the row's state is not among the fields taken
  // from it.
  const { supplierName, storehouseName, sumPurchaseRefundNumber: sumRefundNumber } = rowOf(order, order.state)
  return { supplierName, storehouseName, sumRefundNumber, remark: order.remark }
}

function detailOf(sn: string): PurchaseReturnDetail {
  // Lines and attachments are split off because the answer lists them beside the order.
  // returnState takes a whole stored return, which is why it is looked up again below.
  const { lines, attachmentList, ...order } = purchaseReturns.bySn(sn)
  const { out, waitOut } = materialRecords.progress(sn)
  const left = inBothUnits(out)
  // Without a linked purchase this is falsy, and spreading it into a line adds nothing: the two
  // store-in fields are then absent rather than 0.
  const bought = order.purchaseOrdersSn && inBothUnits(materialRecords.progress(order.purchaseOrdersSn).in)
  return {
    order: {
      ...order,
      state: returnState(purchaseReturns.bySn(sn)),
      supplierName: suppliers.find(order.supplierId)?.supplierName,
      storehouseName: storehouses.find(order.storehouseId)?.name,
      accountName: accounts.find(order.accountId)?.name,
      sumPurchaseRefundStoreWoutNumber: accSum(waitOut.map(counted)),
      handlerName: staffName(order.handlerId),
      lastHandlerName: staffName(order.lastHandlerId),
    },
    orderMaterialList: lines.map(line => {
      const { materialSkuId: skuId } = line
      // Specs and unit name are taken out to be answered under other names. The remaining facts
      // are spread before the line, so where both have a field, the value saved with the return
      // wins.
      const { specs: propertyList, unitName: baseUnitName, ...facts } = materialFacts(skuId)
      return {
        ...facts,
        ...line,
        propertyList,
        baseUnitName,
        purchaseRefundUnitName: units.find(line.purchaseRefundUnitId)?.name,
        storeOutNumber: left.base.of(skuId),
        purchaseRefundStoreOutNumber: left.purchase.of(skuId),
        ...(bought && {
          purchaseStoreInNumber: bought.base.of(skuId),
          purchaseUnitStoreInNumber: bought.purchase.of(skuId),
        }),
      }
    }),
    orderAttachmentVOList: attachmentList,
  }
}

/**
 * The shape that saving a draft and submitting both answer with.
 */
const saved = (ordersSn: string) => ({ order: { ordersSn } })

serve(queryPurchaseReturns, ({ body, query }) => page(listed(body), query))
serve(getPurchaseReturn, ({ query }) => detailOf(query.ordersSn), { right: 'materialPurchaseRefundOrderGet' })
serve(savePurchaseReturnDraft, ({ body, session }) => saved(saveReturnDraft(pricedReturn(body, session))), {
  right: 'materialPurchaseRefundOrderDraft',
})
serve(submitPurchaseReturn, ({ body, session }) => saved(submitReturn(pricedReturn(body, session))), {
  right: 'materialPurchaseRefundOrderSubmit',
})
serve(deletePurchaseReturnDraft, ({ query }) => purchaseReturns.deleteDraft(query.ordersSn), {
  right: 'materialPurchaseRefundOrderDeleteDraft',
})
// Only tells whether anything of the return has moved; revoking is a call of its own.
serve(checkPurchaseReturnRevoking, ({ query }) => materialRecords.progress(query.ordersSn).hasMoved)
serve(revokePurchaseReturn, ({ query }) => revokeReturn(query.ordersSn), {
  right: 'materialPurchaseRefundOrderDestroy',
})
// Posting the out record also sets off the handler in returns.ts that books the supplier bill. The
// void drops the result of post, so it is not sent to the client.
serve(storeOutPurchaseReturn, ({ query }) => void materialRecords.post('out', query.ordersSn), {
  right: 'materialStoreOutOrderSubmit',
})

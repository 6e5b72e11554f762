/*
 * Fills in prices on the server when whoever saves a purchase or a return lacks the right to see
 * them. Anyone with the right has the body passed on unchanged. Otherwise a price comes from the
 * purchase already stored, matched by SKU, or else from the material, and the amount and the base
 * unit price are worked out from it.
 */
import type { PurchaseGroupSave, SubPurchaseSave } from '@/areas/purchase/purchases.api'
import type { PurchaseReturnSave } from '@/areas/purchase/returns/purchaseReturns.api'
import { accDiv, accMul, roundToDecimals } from '@/common/decimals'
import { switches } from '../companyConfig'
import { materialSkus } from '../material/materials'
import { pickedSku } from '../material/rows'
import type { Session } from '../session'
import { purchases } from './orders'

/**
 * Takes the first unit conversion of the SKU, and 0 if there is none or it has no price.
 */
const usualPrice = (materialSkuId: number) => {
  const [convert] = pickedSku(materialSkus.get(materialSkuId)).materialSkuUnitConvertList ?? []
  return Number(convert?.purchasePrice ?? 0)
}

/** Whoever may not see prices sends none: the draft keeps its own, and else the material costs what it always does. */
export function priced<Save extends SubPurchaseSave>(save: Save, { permissions }: Session): Save {
  if (permissions.includes('materialCostPriceGet')) return save
  const places = switches().materialDecimal
  // A purchase not saved before has no number and is looked up under a dash instead.
  const [draft] = purchases.where({ ordersSn: save.ordersSn || '-' })
  const lines = save.materialPurchaseDetailDTOList.map(line => {
    const { materialSkuId } = line
    const agreed = draft?.materialPurchaseDetailDTOList.find(each => each.materialSkuId === materialSkuId)
    const purchasePrice = agreed?.purchasePrice ?? usualPrice(materialSkuId)
    // The amount comes first and the base price follows from it: 10 units at 6 make 60, and over
    // 120 base units that is 0.5 each. A base number of 0 is allowed when saving, so 1 stands in
    // as the divisor.
    const purchaseUnitAmount = accMul(line.purchaseUnitNumber, purchasePrice, places)
    const originalPrice = accDiv(purchaseUnitAmount, line.purchaseNumber || 1, places)
    return { ...line, purchasePrice, purchaseUnitAmount, originalPrice }
  })
  return { ...save, materialPurchaseDetailDTOList: lines }
}

/**
 * Each member is priced against its own stored draft, not against the group.
 */
export const pricedGroup = (group: PurchaseGroupSave, session: Session): PurchaseGroupSave => ({
  ...group,
  materialPurchaseDTOList: group.materialPurchaseDTOList.map(purchase => priced(purchase, session)),
})

/** What he sends back is worth what was paid for it. */
export function pricedReturn(save: PurchaseReturnSave, { permissions }: Session): PurchaseReturnSave {
  if (permissions.includes('materialCostPriceGet')) return save
  const money = (amount: number) => roundToDecimals(amount, switches().materialDecimal)
  const [purchase] = purchases.where({ ordersSn: save.order.purchaseOrdersSn || '-' })
  const orderMaterialList = save.orderMaterialList.map(line => {
    // A line that brings a price keeps it, together with its amounts.
    if (line.purchaseRefundPrice) return line
    const { materialSkuId, purchaseRefundNumber, refundNumber } = line
    const bought = purchase?.materialPurchaseDetailDTOList.find(each => each.materialSkuId === materialSkuId)
    const purchaseRefundPrice = bought?.purchasePrice ?? usualPrice(materialSkuId)
    // Worked in purchase units first: 5 sent back at 6 make 30, and over 60 base units the current
    // price is 0.5. Both results are rounded to the configured places.
    const purchaseRefundAmount = money(accMul(purchaseRefundNumber, purchaseRefundPrice))
    const currentPrice = money(accDiv(purchaseRefundAmount, refundNumber || 1))
    return { ...line, purchaseRefundPrice, purchaseRefundAmount, currentPrice }
  })
  return { ...save, orderMaterialList }
}

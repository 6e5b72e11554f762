import type { PurchaseGroupSave, SubPurchaseSave } from '@/areas/purchase/purchases.api'
import { accDiv, accMul } from '@/common/decimals'
import { switches } from '../companyConfig'
import { materialSkus } from '../material/materials'
import { pickedSku } from '../material/rows'
import type { Session } from '../session'

/** Whoever may not see prices sends none: the material costs what it always does. */
export function priced<Save extends SubPurchaseSave>(save: Save, { permissions }: Session): Save {
  if (permissions.includes('materialCostPriceGet')) return save
  const places = switches().materialDecimal
  const lines = save.materialPurchaseDetailDTOList.map(line => {
    const [convert] = pickedSku(materialSkus.get(line.materialSkuId)).materialSkuUnitConvertList ?? []
    const purchasePrice = Number(convert?.purchasePrice ?? 0)
    const purchaseUnitAmount = accMul(line.purchaseUnitNumber, purchasePrice, places)
    const originalPrice = accDiv(purchaseUnitAmount, line.purchaseNumber || 1, places)
    return { ...line, purchasePrice, purchaseUnitAmount, originalPrice }
  })
  return { ...save, materialPurchaseDetailDTOList: lines }
}

export const pricedGroup = (group: PurchaseGroupSave, session: Session): PurchaseGroupSave => ({
  ...group,
  materialPurchaseDTOList: group.materialPurchaseDTOList.map(purchase => priced(purchase, session)),
})

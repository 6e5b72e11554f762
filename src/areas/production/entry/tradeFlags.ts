import { STOREHOUSE_TYPE } from '@/areas/basedata'
import type { TradeSystemFlags } from '../record/produceOrderSave'

/** What the user has chosen for the purchase in the linked system; each 1 or 0. */
export interface TradeChoices {
  confirmsJst: number
  followsJstStorehouse: number
  confirmsKm: number
}

/** With the submitted order a purchase order arises in the system that the warehouse belongs to. */
export function tradeFlags(
  storehouseType: number | undefined,
  { confirmsJst, followsJstStorehouse, confirmsKm }: TradeChoices,
  permissions: readonly string[],
): TradeSystemFlags {
  const flag = (value: unknown) => (value ? 1 : 0)
  if (storehouseType === STOREHOUSE_TYPE.JUSHUITAN)
    return {
      isCreateJstPurchaseOrder: 1,
      isJstPurchaseOrderConfirm: flag(confirmsJst && permissions.includes('isJstPurchaseOrderConfirm')),
      isSyncJstStorehouse: flag(followsJstStorehouse),
    }
  if (storehouseType === STOREHOUSE_TYPE.KUAIMAI)
    return {
      isCreateKmPurchaseOrder: 1,
      isKmPurchaseOrderConfirm: flag(confirmsKm && permissions.includes('syncKmProduceCheckPass')),
    }
  return {}
}

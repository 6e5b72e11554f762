import { reactive } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { useRemembered } from '@/kit/useRemembered'
import type { TradeSystemFlags } from '../record/produceOrderSave'

/** What the user has chosen for the purchase in the linked system; each 1 or 0. */
export interface TradeChoices {
  confirmsJst: number
  followsJstStorehouse: number
  confirmsKm: number
}

const { JUSHUITAN, KUAIMAI } = STOREHOUSE_TYPE

/** Whether the warehouse is kept in a system that buys, too. */
export const isLinked = (storehouse?: Storehouse) =>
  storehouse?.type === JUSHUITAN || storehouse?.type === KUAIMAI

/** As this phone remembers them. */
export const useTradeChoices = (): TradeChoices =>
  reactive({
    confirmsJst: useRemembered('IS_JST_PURCHASE_ORDER_CONFIRM', 0),
    followsJstStorehouse: useRemembered('IS_SYNC_JST_STOREHOUSE', 0),
    confirmsKm: useRemembered('IS_KM_PURCHASE_ORDER_CONFIRM', 0),
  })

/** With the submitted order a purchase order arises in the system that the warehouse belongs to. */
export function tradeFlags(
  storehouseType: number | undefined,
  { confirmsJst, followsJstStorehouse, confirmsKm }: TradeChoices,
  permissions: readonly string[],
): TradeSystemFlags {
  const flag = (value: unknown) => (value ? 1 : 0)
  if (storehouseType === JUSHUITAN)
    return {
      isCreateJstPurchaseOrder: 1,
      isJstPurchaseOrderConfirm: flag(confirmsJst && permissions.includes('isJstPurchaseOrderConfirm')),
      isSyncJstStorehouse: flag(followsJstStorehouse),
    }
  if (storehouseType === KUAIMAI)
    return {
      isCreateKmPurchaseOrder: 1,
      isKmPurchaseOrderConfirm: flag(confirmsKm && permissions.includes('syncKmProduceCheckPass')),
    }
  return {}
}

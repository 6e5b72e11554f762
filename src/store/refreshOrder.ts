import { defineStore } from 'pinia'

const flag = () => ({ refresh: false })

const initialState = () => ({
  outbound: flag(),
  shipmentReturn: flag(),
  goodsRework: flag(),
  /** `DELETE` is the id of the material that was deleted last. */
  addMaterial: { ...flag(), DELETE: 0 },
  inventory: flag(),
  pick: flag(),
  purchaseRetail: flag(),
  storeTransferList: flag(),
  purchase: flag(),
  borrow: flag(),
  newBorrow: flag(),
  issue: flag(),
  recovery: flag(),
  back: flag(),
  finishTransfer: flag(),
  finishCheck: flag(),
  planOrder: flag(),
  feeReimbursementOrder: flag(),
  accountFlow: flag(),
  designOrder: flag(),
})

export type RefreshList = keyof ReturnType<typeof initialState>

/**
 * An editor that saves sets its list's flag; the list, kept alive meanwhile, reloads when it is shown again
 * and clears it.
 */
export const useRefreshOrderStore = defineStore('refreshOrder', { state: initialState })

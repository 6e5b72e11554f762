/**
 * Maps screen names to functions that import their Vue component when called, so nothing here
 * loads a screen up front. Stock gets the shared ScreensWithin instead of a component of this
 * area.
 */
export const finishedInScreens = {
  Stock: () => import('@/kit/page/ScreensWithin.vue'),
  stockDetail: () => import('./stockFlow/StockDetail.vue'),
  StockFlow: () => import('./stockFlow/StockFlow.vue'),
  InBoundOrderList: () => import('./production/InBoundOrderList.vue'),
  inBoundOrderEdit: () => import('./production/InBoundOrderEdit.vue'),
  inBoundOrderDetail: () => import('./production/InBoundOrderDetail.vue'),
  FinishedInOrderDetail: () => import('./records/FinishedInOrderDetail.vue'),
  FinishedOutOrderDetail: () => import('./records/FinishedOutOrderDetail.vue'),
  AddFinishCheckedOrder: () => import('./check/AddFinishCheckedOrder.vue'),
  AddFinishTransferOrder: () => import('./transfer/AddFinishTransferOrder.vue'),
}

type AreaScreens = typeof finishedInScreens
/**
 * Merges the keys above into Screens, so a screen added to the object is typed there without a
 * second list.
 */
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

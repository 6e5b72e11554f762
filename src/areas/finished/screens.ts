export const finishedScreens = {
  Stock: () => import('@/kit/page/ScreensWithin.vue'),
  stockDetail: () => import('./stockFlow/StockDetail.vue'),
  StockFlow: () => import('./stockFlow/StockFlow.vue'),
  InBoundOrderList: () => import('./storeIn/InBoundOrderList.vue'),
  inBoundOrderEdit: () => import('./storeIn/InBoundOrderEdit.vue'),
  inBoundOrderDetail: () => import('./storeIn/InBoundOrderDetail.vue'),
  OutboundOrder: () => import('./storeOut/OutboundOrder.vue'),
  AddOutboundOrder: () => import('./storeOut/AddOutboundOrder.vue'),
  ShipmentReturn: () => import('./returns/ShipmentReturn.vue'),
  ShipmentReturnDetail: () => import('./returns/ShipmentReturnDetail.vue'),
  AddShipmentReturn: () => import('./returns/ShipmentReturnDetail.vue'),
  FinishedInOrderDetail: () => import('./records/FinishedInOrderDetail.vue'),
  FinishedOutOrderDetail: () => import('./records/FinishedOutOrderDetail.vue'),
  AddFinishCheckedOrder: () => import('./check/AddFinishCheckedOrder.vue'),
  AddFinishTransferOrder: () => import('./transfer/AddFinishTransferOrder.vue'),
}

type AreaScreens = typeof finishedScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

/**
 * Maps screen names to functions that import their component when called, and merges those names
 * into Screens.
 */
export const finishedOutScreens = {
  OutboundOrder: () => import('./production/OutboundOrder.vue'),
  AddOutboundOrder: () => import('./production/AddOutboundOrder.vue'),
  ShipmentReturn: () => import('./returns/ShipmentReturn.vue'),
  ShipmentReturnDetail: () => import('./returns/ShipmentReturnDetail.vue'),
  // Adding opens the same component as the detail, so a change to it affects both screens.
  AddShipmentReturn: () => import('./returns/ShipmentReturnDetail.vue'),
}

type AreaScreens = typeof finishedOutScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

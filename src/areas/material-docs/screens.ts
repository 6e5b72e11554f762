export const materialDocsScreens = {
  PickingReturnOrder: () => import('./picking/PickingReturnOrder.vue'),
}

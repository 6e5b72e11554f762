export const warehouseDocsScreens = {
  MaterialStoreInOrder: () => import('./storeIn/MaterialStoreInOrder.vue'),
  MaterialStoreOutOrder: () => import('./storeOut/MaterialStoreOutOrder.vue'),
}

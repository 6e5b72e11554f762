/**
 * Maps names of screens to loaders that import each component on demand, and merges these names
 * into the `Screens` type of navigation.
 */
export const warehouseDocsScreens = {
  InventoryOrder: () => import('./stockCheck/InventoryOrder.vue'),
  MaterialStoreInOrder: () => import('./storeIn/MaterialStoreInOrder.vue'),
  MaterialStoreOutOrder: () => import('./storeOut/MaterialStoreOutOrder.vue'),
  TransferOrder: () => import('./transfer/TransferOrder.vue'),
}

type AreaScreens = typeof warehouseDocsScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

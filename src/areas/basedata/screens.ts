export const basedataScreens = {
  sysConfig: () => import('./configuration/SysConfig.vue'),
  storeManagement: () => import('./warehouses/StoreManagement.vue'),
  addStore: () => import('./warehouses/EditStore.vue'),
  // Which warehouse, and of which list, only the list knows.
  editStore: () => import('./warehouses/StoreManagement.vue'),
  filterStore: () => import('./warehouses/StoreManagement.vue'),
}

type AreaScreens = typeof basedataScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

/**
 * Each screen is imported when its function is called, and `Screens` takes its names from these
 * keys, so that renaming one changes both.
 */
export const materialScreens = {
  AddMaterial: () => import('./editor/MaterialEditor.vue'),
  MaterialManagement: () => import('./hub/MaterialManagement.vue'),
  materialStockDetail: () => import('./stockFlow/MaterialStockDetail.vue'),
  MaterialStockFlow: () => import('./stockFlow/MaterialStockFlow.vue'),
  SelectMaterialList: () => import('./picker/SelectMaterialList.vue'),
}

type AreaScreens = typeof materialScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

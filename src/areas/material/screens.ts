export const materialScreens = {
  MaterialManagement: () => import('./hub/MaterialManagement.vue'),
  SelectMaterialList: () => import('./picker/SelectMaterialList.vue'),
}

export const materialScreens = {
  AddMaterial: () => import('./editor/MaterialEditor.vue'),
  MaterialManagement: () => import('./hub/MaterialManagement.vue'),
  SelectMaterialList: () => import('./picker/SelectMaterialList.vue'),
}

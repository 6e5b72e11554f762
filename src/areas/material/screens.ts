export const materialScreens = {
  AddMaterial: () => import('./editor/MaterialEditor.vue'),
}

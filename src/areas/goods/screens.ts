export const goodsScreens = {
  addGoods: () => import('./editor/StyleEditor.vue'),
  editGoods: () => import('./editor/StyleEditor.vue'),
}

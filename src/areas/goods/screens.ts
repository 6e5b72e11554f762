export const goodsScreens = {
  goods: () => import('./list/Goods.vue'),
  addGoods: () => import('./editor/StyleEditor.vue'),
  editGoods: () => import('./editor/StyleEditor.vue'),
}

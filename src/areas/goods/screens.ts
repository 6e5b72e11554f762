/**
 * Maps names of goods screens to imports that load when called, and merges those names into the
 * navigation's `Screens`.
 */
export const goodsScreens = {
  goods: () => import('./list/Goods.vue'),
  goodsDetail: () => import('./detail/GoodsDetail.vue'),
  addGoods: () => import('./editor/StyleEditor.vue'),
  editGoods: () => import('./editor/StyleEditor.vue'),
}

type AreaScreens = typeof goodsScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

/**
 * Maps screen names to loaders, so a view is imported only when its loader is called, and adds the
 * names to the global `Screens` type. Three names share `OrderList.vue`.
 */
export const productionScreens = {
  addPro: () => import('./entry/AddPro.vue'),
  product: () => import('./list/Product.vue'),
  orderList: () => import('./list/OrderList.vue'),
  outsourceList: () => import('./list/OrderList.vue'),
  OutsourceRecover: () => import('./list/OrderList.vue'),
  orderListWithIssue: () => import('./list/OrderListWithIssue.vue'),
  productionDetail: () => import('./detail/ProductDetail.vue'),
  processTemplate: () => import('./fees/ProcessFeeTemplate.vue'),
}

type AreaScreens = typeof productionScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

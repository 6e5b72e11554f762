export const productionScreens = {
  product: () => import('./list/Product.vue'),
  orderList: () => import('./list/OrderList.vue'),
  orderListWithIssue: () => import('./list/OrderListWithIssue.vue'),
  productionDetail: () => import('./detail/ProductDetail.vue'),
}

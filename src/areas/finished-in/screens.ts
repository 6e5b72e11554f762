export const finishedInScreens = {
  Stock: () => import('./stockFlow/Stock.vue'),
  stockDetail: () => import('./stockFlow/StockDetail.vue'),
  StockFlow: () => import('./stockFlow/StockFlow.vue'),
}

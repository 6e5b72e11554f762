export const finishedInScreens = {
  Stock: () => import('@/kit/page/ScreensWithin.vue'),
  stockDetail: () => import('./stockFlow/StockDetail.vue'),
  StockFlow: () => import('./stockFlow/StockFlow.vue'),
}

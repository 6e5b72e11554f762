export const designScreens = {
  SampleClothes: () => import('./samples/SampleClothes.vue'),
  NewSampleClothes: () => import('./samples/SampleClothes.vue'),
  DesignStockDetail: () => import('./samples/DesignStockDetail.vue'),
  DesignStockFlow: () => import('./samples/DesignStockFlow.vue'),
  BorrowOrderList: () => import('./borrow/BorrowOrderList.vue'),
  NewBorrowOrderList: () => import('./borrow/NewBorrowOrderList.vue'),
  BorrowOrder: () => import('./borrow/SampleDocument.vue'),
  NewBorrowOrder: () => import('./borrow/SampleDocument.vue'),
  BackOrderList: () => import('./borrow/BackOrderList.vue'),
  NewBackOrderList: () => import('./borrow/BackOrderList.vue'),
}

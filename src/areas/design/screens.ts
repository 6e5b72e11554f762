/**
 * Maps screen names to the components that show them, each imported when its loader is called.
 * Some names share a component, such as `SampleClothes` and `NewSampleClothes`, so that component
 * has to tell by other means which one was opened.
 */
export const designScreens = {
  EditionList: () => import('./orders/EditionList.vue'),
  DesignOrderNodeDetail: () => import('./nodes/DesignOrderNodeDetail.vue'),
  designDetail: () => import('./detail/DesignDetail.vue'),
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

/**
 * An interface can extend a named type but not a `typeof` expression, hence the alias.
 */
type AreaScreens = typeof designScreens
/**
 * Merges these names into the global list of screens, so a new entry above is known to the types
 * at once.
 */
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

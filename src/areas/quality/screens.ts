/**
 * Maps the name of each screen to a function that imports its component, so that the code of a
 * screen is loaded when its function is called and not together with this map.
 */
export const qualityScreens = {
  finishedInspectionList: () => import('./inspections/FinishedInspectionList.vue'),
  addFinishedInspection: () => import('./inspections/AddFinishedInspection.vue'),
  finishedInspectionDetail: () => import('./inspections/FinishedInspectionDetail.vue'),
  FinishedInspectionStatistics: () => import('./statistics/FinishedInspectionStatistics.vue'),
  GoodsRepair: () => import('./repairs/GoodsRepairList.vue'),
  GoodRepairDetail: () => import('./repairs/GoodRepairDetail.vue'),
  SingleGoodRepairDetail: () => import('./repairs/SingleGoodRepairDetail.vue'),
  AddGoodsRepair: () => import('./repairs/AddGoodsRepair.vue'),
  GoodsRework: () => import('./rework/GoodsRework.vue'),
  GoodsReworkAdd: () => import('./rework/GoodsReworkAdd.vue'),
  GoodsReworkDetails: () => import('./rework/GoodsReworkDetails.vue'),
  GoodsReworkStoreIn: () => import('./rework/GoodsReworkStoreIn.vue'),
}

/**
 * An interface cannot extend a `typeof` expression itself, so the type gets a name first. Merged
 * into `Screens`, a new key above is known to the navigation without a second list.
 */
type AreaScreens = typeof qualityScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

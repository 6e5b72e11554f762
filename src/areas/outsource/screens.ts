/**
 * Maps the screen names of this area to imports that run only when a screen is opened, which keeps
 * each out of the initial bundle.
 */
export const outsourceScreens = {
  outsourceDetail: () => import('./detail/OutsourceDetail.vue'),
  outsourceProcess: () => import('./send/OutsourceProcess.vue'),
  OutsourceRecoverDetail: () => import('./recover/OutsourceRecoverDetail.vue'),
  outsourceReceive: () => import('./recover/OutsourceReceive.vue'),
  batchOutsourceReceive: () => import('./batch/BatchOutsourceReceive.vue'),
  OutsourceRepair: () => import('./repair/OutSourceRepairList.vue'),
  OutsourceRepairDetail: () => import('./repair/OutsourceRepairDetail.vue'),
}

type AreaScreens = typeof outsourceScreens
/**
 * Merges these names into the shared `Screens` type.
 */
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

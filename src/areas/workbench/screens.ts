export const workbenchScreens = {
  home: () => import('./home/Home.vue'),
  basis: () => import('./basis/Basis.vue'),
  statistics: () => import('./statistics/Statistics.vue'),
  SetCommonFun: () => import('./commonFunctions/SetCommonFun.vue'),
}

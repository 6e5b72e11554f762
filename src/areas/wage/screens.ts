/**
 * Maps screen names to imports that load on demand, and merges their types into the `Screens` of
 * the navigation.
 */
export const wageScreens = {
  salaryPieceRate: () => import('./wages/SalaryPieceRate.vue'),
  numberStatistical: () => import('./worker/NumberStatistical.vue'),
  numberDetail: () => import('./worker/NumberDetail.vue'),
  reportDetails: () => import('./reports/ReportDetails.vue'),
}

type AreaScreens = typeof wageScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

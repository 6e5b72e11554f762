export const wageScreens = {
  reportDetails: () => import('./reports/ReportDetails.vue'),
}

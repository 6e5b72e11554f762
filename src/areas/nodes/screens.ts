export const nodesScreens = {
  reportProgress: () => import('./report/ReportProgress.vue'),
}

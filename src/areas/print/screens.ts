export const printScreens = {
  cloudPrint: () => import('./hub/CloudPrint.vue'),
  taskList: () => import('./log/TaskList.vue'),
  printPreview: () => import('./PrintPreview.vue'),
}

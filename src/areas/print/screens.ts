/**
 * Maps screen names to imports that load a screen's code only when called, and adds these names to
 * the navigation's Screens type.
 */
export const printScreens = {
  cloudPrint: () => import('./hub/CloudPrint.vue'),
  taskList: () => import('./log/TaskList.vue'),
  printPreview: () => import('./PrintPreview.vue'),
  printBarCode: () => import('./barcodes/PrintBarCode.vue'),
  generateBarcode: () => import('./barcodes/GenerateBarCode.vue'),
  printSetup: () => import('./barcodes/PrintSetup.vue'),
}

type AreaScreens = typeof printScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

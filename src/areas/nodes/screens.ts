export const nodesScreens = {
  reportProgress: () => import('./report/ReportProgress.vue'),
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
  ProductionReport: () => import('./statistics/ProductionReport.vue'),
  FactoryShipAnalysis: () => import('./statistics/FactoryShipAnalysis.vue'),
}

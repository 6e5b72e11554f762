export const nodesScreens = {
  ProductionReport: () => import('./statistics/ProductionReport.vue'),
  FactoryShipAnalysis: () => import('./statistics/FactoryShipAnalysis.vue'),
  reportProgress: () => import('./report/ReportProgress.vue'),
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
}

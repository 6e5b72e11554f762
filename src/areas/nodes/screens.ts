export const nodesScreens = {
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
  ProductionReport: () => import('./statistics/ProductionReport.vue'),
  FactoryShipAnalysis: () => import('./statistics/FactoryShipAnalysis.vue'),
}

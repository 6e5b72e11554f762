export const nodesScreens = {
  reportProgress: () => import('./report/ReportProgress.vue'),
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
}

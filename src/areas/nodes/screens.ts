export const nodesScreens = {
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
}

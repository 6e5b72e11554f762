export const nodesScreens = {
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
  ProcessAudit: () => import('./priceAudit/ProcessAuditList.vue'),
  ProcessAuditLogList: () => import('./priceAudit/NodeAuditLog.vue'),
}

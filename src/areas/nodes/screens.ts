/**
 * Maps screen names to functions that import a component when called, so a view's code loads on
 * demand. The object's type is merged into the navigation's Screens interface, so a key added here
 * becomes known there too.
 */
export const nodesScreens = {
  ProductionReport: () => import('./statistics/ProductionReport.vue'),
  FactoryShipAnalysis: () => import('./statistics/FactoryShipAnalysis.vue'),
  reportProgress: () => import('./report/ReportProgress.vue'),
  nodeDetail: () => import('./detail/NodeDetail.vue'),
  audit: () => import('./reviews/Audit.vue'),
  productionNode: () => import('./templates/ProductionNode.vue'),
  addOrEditPdnTp: () => import('./templates/NodeTemplateEditor.vue'),
  ProcessAudit: () => import('./priceAudit/ProcessAuditList.vue'),
  ProcessAuditLogList: () => import('./priceAudit/NodeAuditLog.vue'),
}

type AreaScreens = typeof nodesScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

export const materialDocsScreens = {
  AddMaterialIssueOrder: () => import('./issue/AddMaterialIssueOrder.vue'),
  AddMaterialRecoveryOrder: () => import('./recovery/AddMaterialRecoveryOrder.vue'),
  MaterialIssueAuditLogList: () => import('./issue/MaterialIssueAuditLogList.vue'),
  PickingReturnOrder: () => import('./picking/PickingReturnOrder.vue'),
}

type AreaScreens = typeof materialDocsScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}

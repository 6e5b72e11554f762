export const nodesScreens = {
  ProductionReport: () => import('./statistics/ProductionReport.vue'),
  FactoryShipAnalysis: () => import('./statistics/FactoryShipAnalysis.vue'),
}

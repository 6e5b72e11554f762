/** Screens that keep their state while the user moves on, by component name, and how many live at once. */
export const keepAliveConfig = {
  include: [
    'Home',
    'Goods',
    'Product',
    'Statistics',
    'Basis',
    'SysConfig',
    'OrderList',
    'Layout',
    'OutboundOrder',
    'MaterialManagement',
    'OutsourceDetail',
    'ReportProgress',
    'OutsourceProcess',
    'NodeDetail',
    'AddPro',
    'AddPlanOrder',
    'PlanOrderList',
    'RequestOrderList',
    'InBoundOrderEdit',
    'SupplierManagement',
    'ScanCount',
    'ReportDetails',
    'SetCommonFun',
    'StockFlow',
    'MaterialStockFlow',
    'AccountFlow',
    'GoodsRework',
    'ProductionReport',
    'BackOrderList',
    'ShipmentReturn',
    'TodoList',
    'TodoRules',
    'MaterialSummary',
    'SupplierSummary',
    'SalesmanSummary',
    'ReceiptsSummary',
    'PurchaseDetail',
    'SalaryPieceRate',
    'NumberDetail',
    'OrderListWithIssue',
    'FinishedInspectionList',
    'GoodsRepairList',
    'OutSourceRepairList',
    'FinishedInspectionStatistics',
    'DesignStockFlow',
    'BorrowOrderList',
    'NewBorrowOrderList',
    'EditionList',
    'FeeReimbursement',
    'PriceInquiryList',
  ],
  max: 30,
}

/** Routes whose screen does not bear their name. */
const SCREEN_NAMES: Record<string, string> = {
  GoodsRepair: 'GoodsRepairList',
  OutsourceRepair: 'OutSourceRepairList',
  outsourceList: 'OrderList',
  OutsourceRecover: 'OrderList',
  todoListFromDetail: 'TodoList',
  NewBackOrderList: 'BackOrderList',
}

/** The component name of a route's screen. */
export function screenName(route: unknown) {
  const name = String(route ?? '')
  return SCREEN_NAMES[name] ?? name.charAt(0).toUpperCase() + name.slice(1)
}

export function isCacheable(route: unknown) {
  return keepAliveConfig.include.includes(screenName(route))
}

/**
 * Holds the table of screens from which route names, paths and page settings are taken. The keys
 * of `rows` become the type RouteName, so calls that open a screen are checked against the table
 * at compile time, while ROUTES gives the same rows to code that reads them at run time.
 * openScreen uses the path to place params in the address, and recordRoute uses the tab list and
 * `deduplicate` to shorten the user's way. The flags reach a route through its `meta`, which is
 * why the end of the file extends the type that vue-router has for it.
 */
export interface RouteRow {
  /**
   * A part such as `:ordersSn` is filled from the param of the same name, so renaming it here
   * means renaming it for the callers too. openScreen puts only such params into the address:
   * productionDetail opened with ordersSn 'SC9' and toProcess true gets '/production/detail/SC9',
   * and toProcess travels beside it.
   */
  path: string
  /** The route in whose view this one is shown. */
  within?: 'Layout' | 'Message' | 'Stock'
  /**
   * The full path of another row, as text that the compiler does not check against the table.
   * '/stock' leads to '/stock/detail' and '/message' to '/message/main', so a change to one of
   * those target paths has to be repeated here. Both rows that use it are frames named in `within`
   * by their targets.
   */
  redirect?: string
  /**
   * Not unique, so it cannot serve to identify a screen: outsourceReceive and
   * batchOutsourceReceive, for example, have the same one. Many rows have none.
   */
  title?: string
  /** The root view shows the title above the screen, with a back arrow. */
  showNav?: boolean
  /** A second visit takes the place of the first in the route history. */
  deduplicate?: boolean
  /**
   * This flag and the two below are set on one row each: NewSampleClothes, NewBorrowOrderList and
   * NewBackOrderList. Each of those rows shares its title with a row that lacks the flag, so the
   * flag, the name and the path are what tell the two apart.
   */
  isNewSample?: boolean
  isNewBorrow?: boolean
  isNewBack?: boolean
}

/** Every screen that can be navigated to. Names and paths are known to links, messages and printed codes. */
const rows = {
  // account
  accountInfo: { path: '/accountInfo' },
  corporateInfo: { path: '/corporateInfo' },
  bindWX: { path: '/bindWX' },
  staffManagement: { path: '/staffManagement' },
  addStaff: { path: '/addStaff' },
  roleManagement: { path: '/roleManagement' },
  organizationManagement: { path: '/organizationManagement' },
  viewDepartment: { path: '/viewDepartment' },
  selectDepartment: { path: '/selectDepartment' },
  organizationDetail: { path: '/organizationDetail' },
  addRole: { path: '/addRole' },
  profile: { path: '/profile' },
  exclusiveConsultant: { path: '/exclusiveConsultant' },
  login: { path: '/login' },
  forgetPassword: { path: '/login/forgetPassword' },
  resetPassword: { path: '/login/resetPassword' },
  registerInfo: { path: '/login/registerInfo' },
  otherInformation: { path: '/login/otherInformation' },
  Redirect: { path: '/redirect' },

  // basedata
  sysConfig: { path: '/sysConfig' },
  storeManagement: { path: '/storeManagement' },
  addStore: { path: '/addStore' },
  filterStore: { path: '/filterStore' },
  editStore: { path: '/editStore' },

  // design
  designDetail: { path: '/design/detail' },
  SampleClothes: { path: '/sample-clothes', title: '样衣库存' },
  NewSampleClothes: { path: '/new-sample-clothes', title: '样衣库存', isNewSample: true },
  BorrowOrderList: { path: '/borrow-order', title: '样衣借还' },
  NewBorrowOrderList: { path: '/new-borrow-order', title: '样衣借还', isNewBorrow: true },
  BorrowOrder: { path: '/borrow-order/detail', title: '样衣借还单' },
  NewBorrowOrder: { path: '/new-borrow-order/detail', title: '样衣借还单' },
  BackOrderList: { path: '/back-order', title: '归还记录' },
  NewBackOrderList: { path: '/new-back-order', title: '归还记录', isNewBack: true },
  EditionList: { path: '/edition-list', title: '版单管理' },
  DesignOrderNodeDetail: { path: '/design-order-node-detail', title: '版单节点明细' },
  DesignStockDetail: { path: '/design/stockDetail' },
  DesignStockFlow: { path: '/design/stockFlow' },

  // finance
  receiveOrPay: { path: '/receiveOrPay' },
  processingFactory: { path: '/statistics/processingFactory' },
  billList: { path: '/statistics/processingFactory/billList' },
  PaymentOrder: { path: '/statistics/processingFactory/paymentOrder' },
  FeeReimbursement: { path: '/statistics/expenseReimbursement' },
  AddExpense: { path: '/statistics/expenseReimbursement/addExpense' },
  EditExpense: { path: '/statistics/expenseReimbursement/editExpense' },
  ExpenseDetail: { path: '/statistics/expenseReimbursement/detail' },
  ExpensePayment: { path: '/statistics/expenseReimbursement/payment' },
  accountManagement: { path: '/statistics/accountManagement' },
  AccountFlow: { path: '/statistics/accountFlow' },
  KeepAccounts: { path: '/statistics/keepAccounts' },
  AccountOrder: { path: '/statistics/processingFactory/accountOrder' },
  AddAccount: { path: '/statistics/processfingFactory/addAccount' },

  // finished
  Stock: { path: '/stock', redirect: '/stock/detail' },
  stockDetail: { path: '/stock/detail', within: 'Stock' },
  StockFlow: { path: '/stock/stockFlow' },
  AddFinishCheckedOrder: { path: '/material/addFinishCheckedOrder' },
  AddFinishTransferOrder: { path: '/material/addFinishTransferOrder' },
  InBoundOrderList: { path: '/inBoundOrder/list' },
  inBoundOrderEdit: { path: '/inBoundOrder/addOrEdit' },
  inBoundOrderDetail: { path: '/inBoundOrder/detail' },
  FinishedOutOrderDetail: { path: '/finished/storeOutOrder', title: '成品出库单' },
  FinishedInOrderDetail: { path: '/finished/storeInOrder', title: '成品入库单' },
  OutboundOrder: { path: '/outboundOrder' },
  AddOutboundOrder: { path: '/addOutboundOrder' },
  ShipmentReturn: { path: '/shipmentReturn/index', title: '出库退货' },
  ShipmentReturnDetail: { path: '/shipmentReturn/detail', title: '出库退货单详情' },
  AddShipmentReturn: { path: '/shipmentReturn/add', title: '新增出库退货单' },

  // goods
  goods: { path: '/goods', within: 'Layout' },
  addGoods: { path: '/goods/addGoods', title: '新增商品' },
  editGoods: { path: '/goods/editGoods', title: '商品编辑' },
  goodsDetail: { path: '/goods/detail', deduplicate: true },

  // material-docs
  AddMaterialIssueOrder: { path: '/material/addMaterialIssueOrder' },
  AddMaterialRecoveryOrder: { path: '/material/addMaterialRecoveryOrder' },
  MaterialIssueAuditLogList: { path: '/material/materialIssueAuditLogList' },
  PickingReturnOrder: { path: '/material/pickingReturnOrder' },

  // material
  MaterialManagement: { path: '/material/index', title: '物料管理' },
  AddMaterial: { path: '/material/addMaterial' },
  SelectMaterialList: { path: '/material/selectMaterialList', title: '选择物料' },
  materialStockDetail: { path: '/material/materialStockDetail' },
  MaterialStockFlow: { path: '/material/materialStockFlow' },

  // nodes
  productionNode: { path: '/productionNode' },
  addOrEditPdnTp: { path: '/addOrEditPdnTp' },
  reportProgress: { path: '/reportProgress', title: '汇报进度' },
  nodeDetail: { path: '/production/nodeDetail' },
  audit: { path: '/production/nodeDetail/audit' },
  ProductionReport: { path: '/production/report' },
  FactoryShipAnalysis: { path: '/statistics/shipAnalysis' },
  ProcessAudit: { path: '/audit/processAudit', title: '工序审核' },
  ProcessAuditLogList: { path: '/audit/processAudit/processAuditLogList', title: '日志记录' },

  // outsource
  outsourceDetail: { path: '/outsourceDetail/:ordersSn' },
  OutsourceRecoverDetail: { path: '/outsourceRecover/detail' },
  outsourceProcess: { path: '/outsourceProcess', title: '外发工序' },
  outsourceReceive: { path: '/outsourceReceive/:ordersSn', title: '工序外发回收' },
  batchOutsourceReceive: { path: '/batchOutsourceReceive', title: '工序外发回收' },
  OutsourceRepair: { path: '/outsourceRepair' },
  OutsourceRepairDetail: { path: '/outsourceRepair/detail' },

  // partner
  supplierManagement: { path: '/supplierManagement' },
  ManagementAndAccount: { path: '/managementAndaccount' },
  addSupplier: { path: '/addSupplier' },
  SupplierDetails: { path: '/supplierDetails' },
  inquireSupplier: { path: '/inquireSupplier' },
  clientManagement: { path: '/clientManagement' },
  editClient: { path: '/editClient' },
  addClient: { path: '/addClient' },

  // plan
  PlanOrderList: { path: '/planOrder/orderList', title: '生产计划单' },
  AddPlanOrder: { path: '/planOrder/addPlanOrder' },
  PlanOrderDetail: { path: '/planOrder/detail' },
  RequestOrderList: { path: '/requestOrder/list', title: '生产请求单' },
  RequestOrderDetail: { path: '/requestOrder/detail', title: '生产请求单详情' },
  PriceInquiryList: { path: '/priceInquiry/orderList', title: '询价单' },
  AddpriceInquiry: { path: '/priceInquiry/addPriceInquiry' },
  PriceInquiryDetail: { path: '/priceInquiry/priceInquiryDetail' },

  // print
  generateBarcode: { path: '/generateBarcode' },
  printBarCode: { path: '/printBarCode' },
  cloudPrint: { path: '/cloudPrint' },
  taskList: { path: '/taskList' },
  printPreview: { path: '/printPreview', title: '打印预览', showNav: true },
  printSetup: { path: '/printSetup', title: '条码打印设置', showNav: true },

  // production
  product: { path: '/product', within: 'Layout' },
  OutsourceRecover: { path: '/outsourceRecover', title: '外发回收记录' },
  productionDetail: { path: '/production/detail/:ordersSn', deduplicate: true },
  orderList: { path: '/production/orderList', title: '生产单列表' },
  orderListWithIssue: { path: '/production/orderListWithIssue', title: '生产单列表' },
  outsourceList: { path: '/outsource/list', title: '外发管理' },
  addPro: { path: '/production/addPro' },
  processTemplate: { path: '/processTemplate', title: '加工费模版' },

  // purchase
  PurchaseOrderDetail: { path: '/material/purchaseOrder/detail', title: '物料采购单详情' },
  SubPurchaseOrderDetail: { path: '/material/purchaseOrder/subDetail', title: '物料采购单' },
  AddPurchaseOrder: { path: '/material/purchaseOrder/add', title: '新增物料采购单' },
  Delivery: { path: '/material/delivery', title: '物料发货' },
  MaterialAllDelivery: { path: '/material/allDelivery', title: '物料发货' },
  DeliveryRecord: { path: '/material/deliveryRecord', title: '物料发货记录' },
  ReceivingInfo: { path: '/material/receivingInfo', title: '物料入库' },
  MaterialStoreIn: { path: '/material/storeIn', title: '物料收货入库' },
  MaterialAllStoreIn: { path: '/material/allstoreIn', title: '物料收货入库' },
  PurchaseRetailOrder: { path: '/material/purchaseRetailOrder' },
  PurchaseDetail: { path: '/materialPurchaseReport/purchaseDetail' },
  MaterialSummary: { path: '/materialPurchaseReport/materialSummary' },
  SupplierSummary: { path: '/materialPurchaseReport/supplierSummary' },
  ReceiptsSummary: { path: '/materialPurchaseReport/receiptsSummary' },
  SalesmanSummary: { path: '/materialPurchaseReport/salesmanSummary' },

  // quality
  GoodsRework: { path: '/goodsRework' },
  GoodsReworkDetails: { path: '/goodsRework/details', deduplicate: true },
  GoodsReworkAdd: { path: '/goodsRework/add' },
  GoodsReworkStoreIn: { path: '/goodsRework/storeIn' },
  GoodsRepair: { path: '/goodsRepair' },
  SingleGoodRepairDetail: { path: '/goodsRepair/singleGoodRepairDetail' },
  GoodRepairDetail: { path: '/goodsRepair/goodRepairDetail' },
  AddGoodsRepair: { path: '/goodsRepair/addGoodsRepair' },
  finishedInspectionList: { path: '/finishedInspection/orderList', title: '质检单' },
  addFinishedInspection: { path: '/finishedInspection/addFinishedInspection' },
  finishedInspectionDetail: { path: '/finishedInspection/finishedInspectionDetail' },
  FinishedInspectionStatistics: { path: '/finishedInspection/statistics' },

  // ticket
  scanCount: { path: '/scanCount', title: '扫菲报数' },
  ProcessingFlow: { path: '/processingFlow', title: '编菲详细' },
  CustomEd: { path: '/processingFlow/customEd', title: '自定义编菲' },
  FormEd: { path: '/processingFlow/formEd', title: '表格编菲' },
  EdDetail: { path: '/processingFlow/edDetail', title: '编菲明细' },
  WorkTicketList: { path: '/production/WorkTicketList' },

  // wage
  salaryPieceRate: { path: '/statistics/salaryPieceRate' },
  numberStatistical: { path: '/statistics/numberStatistical' },
  numberDetail: { path: '/statistics/numberDetail' },
  reportDetails: { path: '/scanCount/reportDetails' },

  // warehouse-docs
  InventoryOrder: { path: '/material/inventoryOrder' },
  TransferOrder: { path: '/material/TransferOrder' },
  MaterialStoreInOrder: { path: '/material/storeInOrder', title: '物料入库单' },
  MaterialStoreOutOrder: { path: '/material/storeOutOrder', title: '物料出库单' },

  // workbench
  home: { path: '/home', within: 'Layout' },
  statistics: { path: '/statistics', within: 'Layout' },
  basis: { path: '/basis', within: 'Layout' },
  SetCommonFun: { path: '/setCommonFun' },
  Message: { path: '/message', redirect: '/message/main' },
  MessageMain: { path: '/message/main', within: 'Message' },
  MessageList: { path: '/message/list', within: 'Message' },
  MessageDetail: { path: '/message/detail', within: 'Message' },
  searchPage: { path: '/home/search' },
  todoRules: { path: '/todolist-rules', title: '待办任务规则' },
  rulesSetting: { path: '/rules-setting' },
  todoList: { path: '/todolist', title: '待办任务' },
  todoListFromDetail: { path: '/todolist-from-detail', title: '待办任务' },
  addTodo: { path: '/todolist/add', title: '新建待办' },
  editTodo: { path: '/todolist/edit', title: '编辑待办' },
  todoDetail: { path: '/todolist/detail', title: '待办详情' },
  logQuery: { path: '/logQuery', title: '日志查询' },
} satisfies Record<string, RouteRow>

/**
 * Stays a union of the exact keys because `rows` is checked with `satisfies`; an annotation as a
 * record of strings would widen it to any string. A misspelt route in ORDER_SN_PREFIXES or in a
 * call of navigate therefore fails to compile, and removing a row shows the typed places that
 * still use it.
 */
export type RouteName = keyof typeof rows

/**
 * The same object as `rows`, seen through the wider row type. In `rows` itself a row has just the
 * fields written for it, so reading `title` by a variable name would not compile; here each
 * optional field can be read and may be undefined. Readonly keeps typed code from replacing a row,
 * not from changing a field within one.
 */
export const ROUTES: Readonly<Record<RouteName, RouteRow>> = rows

/**
 * The same five screens that are shown within 'Layout', but listed by hand: nothing links the two,
 * so a new tab has to be entered in both places. recordRoute relies on this list. A tab that is
 * not yet on the way takes the place of the last stop: from home and orderList, opening goods
 * leaves home and goods.
 */
export const TAB_ROUTES = ['home', 'goods', 'product', 'statistics', 'basis'] as const satisfies RouteName[]

/**
 * Narrows a name of unknown origin to RouteName, so that it can be passed to openScreen without a
 * cast. Case counts: 'Stock' is a route and 'stock' is not, and the table mixes both styles.
 */
export function isRouteName(name: unknown): name is RouteName {
  // Looks at the table's own keys only. With the `in` operator, inherited names such as
  // 'constructor' would pass as routes and then yield no usable row.
  return typeof name === 'string' && Object.hasOwn(rows, name)
}

/**
 * Takes unknown because the name of a vue-router location may also be a symbol or undefined; for
 * those the answer is false. It returns a plain boolean and does not narrow the type of the name.
 */
export function isTabRoute(name: unknown) {
  // Compares one by one because `includes` on this constant list would accept only the five
  // literal names as its argument.
  return TAB_ROUTES.some(tab => tab === name)
}

/**
 * Since this file is a module, the block adds to vue-router's own types instead of replacing them.
 * Without it a flag read from `meta`, as recordRoute does with `deduplicate`, would have the type
 * unknown.
 */
declare module 'vue-router' {
  // Repeats the optional fields of RouteRow that describe a page; path, within and redirect are
  // left out. A new flag that is to be read from `meta` with its type has to be added in both
  // places. This declares types only: the values must be put into `meta` where the routes are
  // built, and an empty `meta` is valid too.
  interface RouteMeta {
    title?: string
    showNav?: boolean
    /**
     * recordRoute looks for an earlier visit by name here, not by address. With home, order SC1
     * and goodsDetail on the way, opening productionDetail for SC2 cuts back to home and adds SC2,
     * so SC1 and what lay after it are gone.
     */
    deduplicate?: boolean
    isNewSample?: boolean
    isNewBorrow?: boolean
    isNewBack?: boolean
  }
}

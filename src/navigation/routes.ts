import { parseJson } from '@/common/requests/parseJson'
import type { Visit } from './visits'

export interface RouteRow {
  path: string
  /** The route in whose view this one is shown. */
  within?: 'Layout' | 'Message' | 'Stock'
  redirect?: string
  title?: string
  /** The root view shows the title above the screen, with a back arrow. */
  showNav?: boolean
  /** A second visit takes the place of the first in the route history. */
  deduplicate?: boolean
  isNewSample?: boolean
  isNewBorrow?: boolean
  isNewBack?: boolean
  /** What the screen declares as its inputs; without it the screen reads the visit itself. */
  inputs?: (visit: Visit) => Record<string, unknown>
}

const query =
  (...keys: string[]) =>
  (visit: Visit) =>
    Object.fromEntries(keys.map(key => [key, visit.query[key]]))

const wholeQuery = (visit: Visit) => ({ query: visit.query })

const params = (visit: Visit) => visit.params

const everything = ({ query, params }: Visit) => ({ ...params, ...query })

const numberAndParams = ({ query, params }: Visit) => ({ ...params, ordersSn: query.ordersSn })

const list = (dropdownKey: string) => (visit: Visit) => ({
  dropdownKey,
  content: visit.params.content,
  searchParams: visit.params.searchParams,
})

/** Every screen that can be navigated to. Names and paths are known to links, messages and printed codes. */
const rows = {
  home: { path: '/home', within: 'Layout' },
  goods: { path: '/goods', within: 'Layout' },
  product: { path: '/product', within: 'Layout', inputs: query('dropdownKey') },
  statistics: { path: '/statistics', within: 'Layout' },
  basis: { path: '/basis', within: 'Layout' },
  SetCommonFun: { path: '/setCommonFun' },
  sysConfig: { path: '/sysConfig' },
  accountInfo: { path: '/accountInfo' },
  corporateInfo: { path: '/corporateInfo' },
  supplierManagement: { path: '/supplierManagement' },
  ManagementAndAccount: { path: '/managementAndaccount', inputs: query('dropdownKey') },
  addSupplier: { path: '/addSupplier' },
  SupplierDetails: { path: '/supplierDetails' },
  inquireSupplier: { path: '/inquireSupplier' },
  bindWX: { path: '/bindWX' },
  staffManagement: { path: '/staffManagement' },
  addStaff: { path: '/addStaff', inputs: query('id', 'department') },
  roleManagement: { path: '/roleManagement' },
  organizationManagement: { path: '/organizationManagement' },
  viewDepartment: { path: '/viewDepartment' },
  selectDepartment: { path: '/selectDepartment' },
  organizationDetail: { path: '/organizationDetail' },
  addRole: { path: '/addRole', inputs: query('id') },
  clientManagement: { path: '/clientManagement' },
  editClient: { path: '/editClient' },
  addClient: { path: '/addClient' },
  profile: { path: '/profile' },
  exclusiveConsultant: { path: '/exclusiveConsultant' },
  productionNode: { path: '/productionNode' },
  addOrEditPdnTp: { path: '/addOrEditPdnTp' },
  generateBarcode: { path: '/generateBarcode', inputs: query('from') },
  printBarCode: { path: '/printBarCode', inputs: query('from') },
  outsourceDetail: { path: '/outsourceDetail/:ordersSn', inputs: params },
  OutsourceRecover: {
    path: '/outsourceRecover',
    title: '外发回收记录',
    inputs: list('OutsourceRecoverContent'),
  },
  OutsourceRecoverDetail: { path: '/outsourceRecover/detail', inputs: query('id') },
  outsourceProcess: { path: '/outsourceProcess', title: '外发工序', inputs: params },
  outsourceReceive: {
    path: '/outsourceReceive/:ordersSn',
    title: '工序外发回收',
    inputs: params,
  },
  batchOutsourceReceive: {
    path: '/batchOutsourceReceive',
    title: '工序外发回收',
    inputs: query('ordersSnsStr'),
  },
  reportProgress: { path: '/reportProgress', title: '汇报进度', inputs: params },
  receiveOrPay: { path: '/receiveOrPay' },
  storeManagement: { path: '/storeManagement' },
  addStore: { path: '/addStore' },
  filterStore: { path: '/filterStore' },
  editStore: { path: '/editStore' },
  login: { path: '/login' },
  Message: { path: '/message', redirect: '/message/main' },
  MessageMain: { path: '/message/main', within: 'Message' },
  MessageList: { path: '/message/list', within: 'Message' },
  MessageDetail: { path: '/message/detail', within: 'Message', inputs: query('msgTypeId', 'msgTypeName') },
  Stock: { path: '/stock', redirect: '/stock/detail' },
  stockDetail: { path: '/stock/detail', within: 'Stock' },
  StockFlow: { path: '/stock/stockFlow', inputs: query('data', 'timestamp') },
  productionDetail: { path: '/production/detail/:ordersSn', deduplicate: true, inputs: params },
  nodeDetail: { path: '/production/nodeDetail', inputs: params },
  audit: { path: '/production/nodeDetail/audit' },
  addGoods: { path: '/goods/addGoods', title: '新增商品', inputs: params },
  editGoods: { path: '/goods/editGoods', title: '商品编辑', inputs: params },
  goodsDetail: { path: '/goods/detail', deduplicate: true, inputs: query('id', 'pageType') },
  designDetail: { path: '/design/detail', inputs: query('id') },
  forgetPassword: { path: '/login/forgetPassword' },
  resetPassword: { path: '/login/resetPassword' },
  registerInfo: { path: '/login/registerInfo' },
  otherInformation: { path: '/login/otherInformation' },
  searchPage: { path: '/home/search' },
  processingFactory: { path: '/statistics/processingFactory' },
  billList: { path: '/statistics/processingFactory/billList' },
  PaymentOrder: { path: '/statistics/processingFactory/paymentOrder' },
  FeeReimbursement: { path: '/statistics/expenseReimbursement' },
  AddExpense: {
    path: '/statistics/expenseReimbursement/addExpense',
    inputs: query('recordId', 'feeReimbursementOrderId', 'copy'),
  },
  EditExpense: {
    path: '/statistics/expenseReimbursement/editExpense',
    inputs: query('feeReimbursementOrderId'),
  },
  ExpenseDetail: {
    path: '/statistics/expenseReimbursement/detail',
    inputs: query('feeReimbursementOrderId'),
  },
  ExpensePayment: {
    path: '/statistics/expenseReimbursement/payment',
    inputs: ({ query }) => ({
      feeReimbursementOrderId: query.feeReimbursementOrderId,
      from: 'feeReimbursement',
      editForm: parseJson(String(query.editForm)),
    }),
  },
  accountManagement: { path: '/statistics/accountManagement' },
  AccountFlow: { path: '/statistics/accountFlow', inputs: query('id', 'name') },
  KeepAccounts: { path: '/statistics/keepAccounts', inputs: query('businessSn') },
  AccountOrder: { path: '/statistics/processingFactory/accountOrder', inputs: query('businessSn') },
  AddAccount: {
    path: '/statistics/processfingFactory/addAccount',
    inputs: query('businessSn', 'supplierId'),
  },
  OutboundOrder: { path: '/outboundOrder', inputs: query('fromPage') },
  AddOutboundOrder: { path: '/addOutboundOrder', inputs: everything },
  GoodsRework: { path: '/goodsRework' },
  GoodsReworkDetails: { path: '/goodsRework/details', deduplicate: true, inputs: query('ordersSn') },
  GoodsReworkAdd: { path: '/goodsRework/add' },
  GoodsReworkStoreIn: { path: '/goodsRework/storeIn' },
  GoodsRepair: { path: '/goodsRepair', inputs: query('searchKey') },
  SingleGoodRepairDetail: {
    path: '/goodsRepair/singleGoodRepairDetail',
    inputs: query('dtId', 'repairTicketSn'),
  },
  GoodRepairDetail: { path: '/goodsRepair/goodRepairDetail', inputs: query('ordersSn') },
  AddGoodsRepair: {
    path: '/goodsRepair/addGoodsRepair',
    inputs: query('ordersSn', 'ticketSn', 'businessSn', 'businessId', 'workProcessId'),
  },
  ProductionReport: { path: '/production/report', inputs: params },
  orderList: { path: '/production/orderList', title: '生产单列表', inputs: list('OrderListContent') },
  orderListWithIssue: {
    path: '/production/orderListWithIssue',
    title: '生产单列表',
    inputs: list('OrderListContent'),
  },
  ShipmentReturn: { path: '/shipmentReturn/index', title: '出库退货' },
  ShipmentReturnDetail: { path: '/shipmentReturn/detail', title: '出库退货单详情', inputs: numberAndParams },
  AddShipmentReturn: { path: '/shipmentReturn/add', title: '新增出库退货单', inputs: everything },
  outsourceList: { path: '/outsource/list', title: '外发管理', inputs: list('OutsourceListContent') },
  OutsourceRepair: { path: '/outsourceRepair' },
  OutsourceRepairDetail: { path: '/outsourceRepair/detail', inputs: query('ordersSn') },
  addPro: { path: '/production/addPro', inputs: params },
  cloudPrint: { path: '/cloudPrint', inputs: params },
  taskList: { path: '/taskList' },
  printPreview: { path: '/printPreview', title: '打印预览', showNav: true },
  printSetup: { path: '/printSetup', title: '条码打印设置', showNav: true },
  scanCount: { path: '/scanCount', title: '扫菲报数' },
  salaryPieceRate: { path: '/statistics/salaryPieceRate' },
  numberStatistical: { path: '/statistics/numberStatistical' },
  numberDetail: { path: '/statistics/numberDetail' },
  reportDetails: { path: '/scanCount/reportDetails', inputs: params },
  ProcessingFlow: { path: '/processingFlow', title: '编菲详细', inputs: query('ordersSn') },
  CustomEd: { path: '/processingFlow/customEd', title: '自定义编菲', inputs: wholeQuery },
  FormEd: { path: '/processingFlow/formEd', title: '表格编菲', inputs: wholeQuery },
  EdDetail: { path: '/processingFlow/edDetail', title: '编菲明细', inputs: query('ticketId', 'ordersData') },
  MaterialManagement: {
    path: '/material/index',
    title: '物料管理',
    inputs: query('dropdownKey', 'initParams'),
  },
  AddMaterial: { path: '/material/addMaterial', inputs: query('id') },
  InventoryOrder: { path: '/material/inventoryOrder', inputs: query('ordersSn') },
  AddFinishCheckedOrder: { path: '/material/addFinishCheckedOrder', inputs: query('ordersSn', 'id') },
  AddFinishTransferOrder: { path: '/material/addFinishTransferOrder', inputs: numberAndParams },
  TransferOrder: { path: '/material/TransferOrder', inputs: numberAndParams },
  AddMaterialIssueOrder: {
    path: '/material/addMaterialIssueOrder',
    inputs: query('ordersSn', 'businessSn', 'produceBatchSn', 'goodsSn'),
  },
  AddMaterialRecoveryOrder: {
    path: '/material/addMaterialRecoveryOrder',
    inputs: query('ordersSn', 'businessSn', 'produceBatchSn', 'goodsSn'),
  },
  MaterialIssueAuditLogList: { path: '/material/materialIssueAuditLogList', inputs: query('ordersSn') },
  PickingReturnOrder: {
    path: '/material/pickingReturnOrder',
    inputs: query('isPick', 'isFromTL', 'ordersSn', 'businessSn', 'produceBatchSn', 'goodsSn'),
  },
  PurchaseOrderDetail: {
    path: '/material/purchaseOrder/detail',
    title: '物料采购单详情',
    inputs: wholeQuery,
  },
  SubPurchaseOrderDetail: {
    path: '/material/purchaseOrder/subDetail',
    title: '物料采购单',
    inputs: wholeQuery,
  },
  AddPurchaseOrder: {
    path: '/material/purchaseOrder/add',
    title: '新增物料采购单',
    inputs: ({ query }) => ({
      isProAdd: query.isProAdd,
      ordersSnList: query.ordersSnList,
      produceBatchSnList: query.produceBatchSnList,
      mode: Number(query.mode),
      state: Number(query.state),
      toAddCopyProp: query.toAddCopy,
    }),
  },
  SelectMaterialList: { path: '/material/selectMaterialList', title: '选择物料' },
  Delivery: { path: '/material/delivery', title: '物料发货', inputs: query('ordersSn', 'status') },
  MaterialAllDelivery: { path: '/material/allDelivery', title: '物料发货', inputs: query('ordersSn') },
  DeliveryRecord: {
    path: '/material/deliveryRecord',
    title: '物料发货记录',
    inputs: query('ordersSn', 'type', 'isMultiple', 'materialType', 'orderDeliveryState'),
  },
  ReceivingInfo: { path: '/material/receivingInfo', title: '物料入库', inputs: query('ordersSn', 'type') },
  MaterialStoreIn: { path: '/material/storeIn', title: '物料收货入库', inputs: query('cwOrderSn', 'type') },
  MaterialAllStoreIn: { path: '/material/allstoreIn', title: '物料收货入库', inputs: params },
  PurchaseRetailOrder: { path: '/material/purchaseRetailOrder', inputs: wholeQuery },
  InBoundOrderList: { path: '/inBoundOrder/list', inputs: params },
  inBoundOrderEdit: { path: '/inBoundOrder/addOrEdit', inputs: params },
  inBoundOrderDetail: { path: '/inBoundOrder/detail', inputs: query('ordersSn') },
  MaterialStoreInOrder: {
    path: '/material/storeInOrder',
    title: '物料入库单',
    inputs: query('ordersSn', 'formPage', 'goStoreInSn'),
  },
  MaterialStoreOutOrder: {
    path: '/material/storeOutOrder',
    title: '物料出库单',
    inputs: query('ordersSn', 'goStoreOutSn'),
  },
  FinishedOutOrderDetail: {
    path: '/finished/storeOutOrder',
    title: '成品出库单',
    inputs: query('ordersSn', 'orderType', 'businessSn'),
  },
  FinishedInOrderDetail: {
    path: '/finished/storeInOrder',
    title: '成品入库单',
    inputs: query('ordersSn', 'orderType', 'businessSn'),
  },
  materialStockDetail: { path: '/material/materialStockDetail' },
  MaterialStockFlow: { path: '/material/materialStockFlow', inputs: query('data', 'timestamp') },
  WorkTicketList: { path: '/production/WorkTicketList' },
  FactoryShipAnalysis: { path: '/statistics/shipAnalysis' },
  Redirect: { path: '/redirect' },
  SampleClothes: { path: '/sample-clothes', title: '样衣库存' },
  NewSampleClothes: { path: '/new-sample-clothes', title: '样衣库存', isNewSample: true },
  BorrowOrderList: { path: '/borrow-order', title: '样衣借还' },
  NewBorrowOrderList: { path: '/new-borrow-order', title: '样衣借还', isNewBorrow: true },
  BorrowOrder: {
    path: '/borrow-order/detail',
    title: '样衣借还单',
    inputs: query('ordersSn', 'backOrdersSn'),
  },
  NewBorrowOrder: {
    path: '/new-borrow-order/detail',
    title: '样衣借还单',
    inputs: query('ordersSn', 'backOrdersSn'),
  },
  BackOrderList: { path: '/back-order', title: '归还记录', inputs: query('ordersSn') },
  NewBackOrderList: {
    path: '/new-back-order',
    title: '归还记录',
    isNewBack: true,
    inputs: query('ordersSn'),
  },
  EditionList: { path: '/edition-list', title: '版单管理' },
  DesignOrderNodeDetail: {
    path: '/design-order-node-detail',
    title: '版单节点明细',
    inputs: query('id', 'designOrderNodeId'),
  },
  DesignStockDetail: { path: '/design/stockDetail' },
  DesignStockFlow: { path: '/design/stockFlow', inputs: query('data', 'timestamp') },
  todoRules: { path: '/todolist-rules', title: '待办任务规则' },
  rulesSetting: { path: '/rules-setting' },
  todoList: { path: '/todolist', title: '待办任务' },
  todoListFromDetail: { path: '/todolist-from-detail', title: '待办任务' },
  addTodo: { path: '/todolist/add', title: '新建待办' },
  editTodo: { path: '/todolist/edit', title: '编辑待办' },
  todoDetail: { path: '/todolist/detail', title: '待办详情' },
  PurchaseDetail: { path: '/materialPurchaseReport/purchaseDetail' },
  MaterialSummary: { path: '/materialPurchaseReport/materialSummary' },
  SupplierSummary: { path: '/materialPurchaseReport/supplierSummary' },
  ReceiptsSummary: { path: '/materialPurchaseReport/receiptsSummary' },
  SalesmanSummary: { path: '/materialPurchaseReport/salesmanSummary' },
  logQuery: { path: '/logQuery', title: '日志查询' },
  ProcessAudit: {
    path: '/audit/processAudit',
    title: '工序审核',
    inputs: query('state', 'id'),
  },
  ProcessAuditLogList: {
    path: '/audit/processAudit/processAuditLogList',
    title: '日志记录',
    inputs: query('processId'),
  },
  processTemplate: { path: '/processTemplate', title: '加工费模版' },
  PlanOrderList: { path: '/planOrder/orderList', title: '生产计划单' },
  AddPlanOrder: { path: '/planOrder/addPlanOrder', inputs: query('ordersSn', 'copy', 'orderList') },
  PlanOrderDetail: { path: '/planOrder/detail', inputs: query('ordersSn') },
  RequestOrderList: { path: '/requestOrder/list', title: '生产请求单' },
  RequestOrderDetail: { path: '/requestOrder/detail', title: '生产请求单详情', inputs: query('ordersSn') },
  finishedInspectionList: { path: '/finishedInspection/orderList', title: '质检单' },
  addFinishedInspection: {
    path: '/finishedInspection/addFinishedInspection',
    inputs: ({ query }) => ({
      ordersSn: query.ordersSn,
      type: query.type,
      orderType: query.orderType || 0,
      businessSn: query.businessSn || '',
      businessId: query.businessId || '',
    }),
  },
  finishedInspectionDetail: {
    path: '/finishedInspection/finishedInspectionDetail',
    inputs: query('ordersSn'),
  },
  FinishedInspectionStatistics: { path: '/finishedInspection/statistics', inputs: params },
  PriceInquiryList: { path: '/priceInquiry/orderList', title: '询价单' },
  AddpriceInquiry: {
    path: '/priceInquiry/addPriceInquiry',
    inputs: ({ query }) => ({ inquiryOrderId: query.inquiryOrderId, copy: query.copy ?? false }),
  },
  PriceInquiryDetail: { path: '/priceInquiry/priceInquiryDetail', inputs: query('inquiryOrderId') },
} satisfies Record<string, RouteRow>

export type RouteName = keyof typeof rows

export const ROUTES: Readonly<Record<RouteName, RouteRow>> = rows

export const TAB_ROUTES = ['home', 'goods', 'product', 'statistics', 'basis'] as const satisfies RouteName[]

export function isRouteName(name: unknown): name is RouteName {
  return typeof name === 'string' && Object.hasOwn(rows, name)
}

export function isTabRoute(name: unknown) {
  return TAB_ROUTES.some(tab => tab === name)
}

declare module 'vue-router' {
  interface RouteMeta {
    title?: string
    showNav?: boolean
    deduplicate?: boolean
    isNewSample?: boolean
    isNewBorrow?: boolean
    isNewBack?: boolean
  }
}

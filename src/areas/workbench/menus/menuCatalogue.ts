/*
 * Holds the table of functions that tiles can open and flattens it into one list. Each category is
 * an object of short tuples under stored keys; `satisfies Rows` checks the tuples yet keeps the
 * literal keys, from which `MenuKey` is derived. `MENU_CATALOGUE` walks `categories` in order,
 * turns each tuple into an entry with named fields and gives it the index of its category.
 * `menuParent` uses the same index as `id`, which is how a category finds its entries.
 */
import type { MenuGate } from '@/navigation/menuGate'
import { rolePermission } from '@/common/permissions'
import type { Icon } from '@/kit/icons/icons'
import type { RouteName } from '@/navigation/routes'
import type { AuthorityKeys, AuthorityMode } from '@/store/authority'

/**
 * Where a tile leads. Without a `routerName`, `goFun` shows a toast instead of opening a screen.
 */
interface Target {
  routerName?: RouteName
  routerQuery?: Record<string, unknown>
  routerParams?: Record<string, unknown>
}

/**
 * The optional last element of a row. It is spread over the entry last, so a field here wins over
 * one of the same name set before.
 */
interface Rules extends MenuGate {
  /** How `authority` is read. */
  some?: AuthorityMode
  describe?: string
  /** The live count that stands over the icon. */
  countIcon?: 'workProcessWaitRepairCount'
}

/** A function as a tile shows and opens it. */
export interface MenuTarget extends Target, Rules {
  name: string
  icon: Icon
  /** The rights that opening it takes. */
  authority?: AuthorityKeys
}

export interface MenuEntry extends MenuTarget {
  /** Stored in the users' own lists: the letters stay as they are. */
  key: MenuKey
  /**
   * Index of the category in `categories`, counted from 0: the rows of `materials` get 1.
   */
  parentId: number
}

/**
 * A target given as a string is short for `{ routerName }`; a query or params need the object. The
 * constants below use `satisfies Rows` because an annotation would widen their keys to string, and
 * `MenuKey` would no longer catch a misspelled key.
 */
type Rows = Record<
  string,
  [name: string, icon: Icon, target: RouteName | Target, authority?: AuthorityKeys, rules?: Rules]
>

/**
 * Groups of rights. `produceOrderGet` is spread and mapped below, so it has to stay an array.
 */
const { produceOrderGet, goodsGet, feeReimbursementOrderGet } = rolePermission

/** One of the lists that share the screen of the materials. */
const list = (dropdownKey: string): Target => ({
  routerName: 'MaterialManagement',
  routerQuery: { dropdownKey },
})
/**
 * Two rows open this one screen, in different categories, and differ only in `dropdownKey`:
 * 'ProcessingFactory' for the statistics, 'SupplierManagement' for the basics.
 */
const partners = (dropdownKey: string): Target => ({
  routerName: 'ManagementAndAccount',
  routerQuery: { dropdownKey },
})

/** Hidden until the company turns it on. */
const switchedOn = (sysConfigKey: string): Rules => ({ sysConfigKey, defaultValue: 0 })

/**
 * Category 0. Tiles follow the order of the keys, since `Object.entries` keeps insertion order for
 * keys like these. The ticket row pairs each order right with `cutBedTicketGet`, and under
 * 'general' holding both rights of one pair is enough to open it. A row has a single slot for
 * rules, so `WORKPROCESSEDIT` spreads its switch into the object that also holds `some`.
 */
const production = {
  REQUESTORDER: ['请求单', 'shengchanqingqiudan', 'RequestOrderList', 'requestOrderGet'],
  PLANORDER: ['计划单', 'shengchanjihuadanicon', 'PlanOrderList', 'producePlanOrderGet'],
  PRICEINQUIRY: [
    '询价单',
    'xunjiadan',
    'PriceInquiryList',
    ['inquiryOrderSubmit', 'supplierInfoDataPermission'],
    switchedOn('afterInquirySubmitProduceOrder'),
  ],
  PRODUCTIONORDER: ['生产单', 'scd', 'orderList', produceOrderGet, { some: true }],
  WORKPROCESSEDIT: [
    '工序审核',
    'a-gongxushenhe15x',
    'ProcessAudit',
    [...produceOrderGet, 'goodsDataWorkProcessGet'],
    { some: true, ...switchedOn('isOpenWorkProcessEditAudit') },
  ],
  INBOUNDORDER: ['生产入库', 'shengchanruku', 'InBoundOrderList', 'produceStoreInOrderGet'],
  GOODSREWORK: ['次品返厂', 'cipinfanchang', 'GoodsRework', 'reworkOrderGet'],
  OUTBOUNDORDER: ['生产出库', 'shengchanchuku', 'OutboundOrder', 'produceStoreOutOrderGet'],
  SHIPMENTRETURN: ['出库退货', 'chukutuihuo1', 'ShipmentReturn', 'goodsRejectOrderGet'],
  OUTGOINGMANAGEMENT: ['工序外发管理', 'wfgl', 'outsourceList', 'outwardOrderGet'],
  PRODUCTIONNODE: ['生产节点模板', 'scjdmb', 'productionNode', 'workProcessTemplateGet'],
  CUTBEDBEATPHENANTHRENE: [
    '裁床编菲',
    'ccbf',
    'WorkTicketList',
    produceOrderGet.map(key => [key, 'cutBedTicketGet'] as const),
    { some: 'general' },
  ],
  FILIPINOSCANCOUNT: [
    '扫菲报数',
    'sfbs',
    { routerName: 'scanCount', routerParams: { isAdd: true } },
    'scanTicketReport',
  ],
  PROCESSTEMPLATE: ['加工费模版', 'jiagongfeimobanicon', 'processTemplate', 'processFeeTemplate'],
  FINISHEDINSPECTION: ['质检单', 'chengyizhijian', 'finishedInspectionList', 'inspectionGet'],
  GOODSREPAIR: [
    '次品返修',
    'cipinfanxiu',
    'GoodsRepair',
    'repairGet',
    { countIcon: 'workProcessWaitRepairCount' },
  ],
  OUTSOURCEREPAIR: ['工序外发返修', 'gongxuwaifafanxiu', 'OutsourceRepair', 'outwardRepairGet'],
  OUTSOURCERECOVER: ['外发回收记录', 'waifahuishoujilu', 'OutsourceRecover', 'outwardOrderGet'],
} satisfies Rows

/**
 * Category 1. The rows made with `list` open the same screen and are told apart by `dropdownKey`
 * alone, which takes any string, so the compiler does not notice a misspelled one. Issue and
 * recovery name the same switch and therefore show or hide together.
 */
const materials = {
  MATERIALMANAGEMENT: ['物料管理', 'wuliaoguanli', list('MaterialManagementList'), 'materialGet'],
  MATERIALPROCUREMENT: ['物料采购', 'wuliaocaigou', list('PurchaseList'), 'materialPurchaseOrderGet'],
  MATERIALDELIVERY: ['物料发货', 'wuliaofahuo', list('MaterialDelivery'), 'materialDeliveryOrderGet'],
  MATERIALPURCHASERETURN: [
    '物料采购退货',
    'wuliaocaigoutuihuo',
    list('PurchaseRetailList'),
    'materialPurchaseRefundOrderGet',
  ],
  MATERIALISSUEORDER: [
    '物料发料',
    'wuliaofahuo',
    list('MaterialIssue'),
    'materialIssueOrderGet',
    switchedOn('isOpenMaterialIssue'),
  ],
  MATERIALPICKING: ['物料领料', 'wuliaolingliao', list('MaterialPicking'), 'materialPickOrderGet'],
  MATERIALRETURN: ['领料退料', 'lingliaotuiliao', list('MaterialReturn'), 'materialRefundOrderGet'],
  MATERIALRECOVERY: [
    '物料回料',
    'wuliaohuiliao',
    list('MaterialRecovery'),
    'materialRecoveryOrderGet',
    switchedOn('isOpenMaterialIssue'),
  ],
  MATERIALRECEIPT: ['物料入库', 'wuliaoruku', list('StoreInOrder'), 'materialStoreInOrderGet'],
  MATERIALISSUE: ['物料出库', 'wuliaochuku', list('StoreOutOrder'), 'materialStoreOutOrderGet'],
  MATERIALINVENTORY: ['物料盘点', 'wuliaopandian', list('StoreList'), 'materialStoreOrderGet'],
  MATERIALTRANSFER: ['物料调拨', 'wuliaotiaobo', list('StoreTransferList'), 'materialStoreTransferOrderGet'],
  MATERIALINVENTORYFLOW: [
    '物料库存流水',
    'wuliaokucunliushui',
    'materialStockDetail',
    'materialStoredRecordGet',
  ],
} satisfies Rows

/**
 * Category 2. Four of these rows open the materials screen through `list`, so their `dropdownKey`
 * values must not clash with those in `materials`.
 */
const finishedGoods = {
  COMMODITYMANAGEMENT: ['商品管理', 'spgl', 'goods', goodsGet, { some: true }],
  FINISHEDGOODSWAREHOUSING: ['成品入库', 'chengpinruku', list('FinishedInOrder'), 'goodsStoreInOrderGet'],
  FINISHEDPRODUCTDELIVERY: ['成品出库', 'chengpinchuku', list('FinishedOutOrder'), 'goodsStoreOutOrderGet'],
  FINISHEDPRODUCTALLOCATION: [
    '成品调拨',
    'chengpintiaobo',
    list('FinishTransfer'),
    'goodsStoreTransferOrderGet',
  ],
  INVENTORYOFFINISHEDPRODUCTS: ['成品盘点', 'chengpinpandian', list('FinishChecked'), 'goodsStoreOrderGet'],
  INVENTORYFLOW: ['成品库存流水', 'kcls', 'stockDetail', 'goodsStoredRecordGet'],
} satisfies Rows

/** A factory keeps its samples as styles or as designs: both ways are offered, under the same names. */
const development = {
  SAMPLECLOTHES: ['样衣库存', 'yangyikucun', 'SampleClothes'],
  SAMPLEcLOTHESBORROW: ['样衣借还', 'yangyijiehuan', 'BorrowOrderList'],
  NEWSAMPLECLOTHES: ['样衣库存', 'yangyikucun', 'NewSampleClothes'],
  NEWSAMPLECLOTHESBORROW: ['样衣借还', 'yangyijiehuan', 'NewBorrowOrderList', 'designUserGet'],
  EDITIONLIST: [
    '版单管理',
    'bandanguanli',
    'EditionList',
    ['designOrderGetByDesigner', 'designOrderGetByLeader'],
  ],
} satisfies Rows

/**
 * Category 4. `STATISTICS_MENUS` in menuEntries.ts repeats these keys by hand: typed as `MenuKey`,
 * it stops compiling when a key is renamed here, but a row added here does not appear in it by
 * itself.
 */
const statistics = {
  RECONCILIATIONRECONCILIATION: [
    '供应商对账',
    'jgcdz',
    partners('ProcessingFactory'),
    'supplierRecordGet',
    { describe: '对账付款、加工计件、电子工卡' },
  ],
  SALARYPIECECONUT: [
    '薪资计件',
    'xcjj',
    'salaryPieceRate',
    'remunerationSettlementGet',
    { describe: '工人计件、薪资计算' },
  ],
  ACCOUNTFLOW: ['账户流水', 'zhls', 'accountManagement', 'accountRecordGet', { describe: '收支明细、记账' }],
  EXPENSEREIMBURSEMENT: [
    '费用报销',
    'feiyongbaoxiao',
    'FeeReimbursement',
    feeReimbursementOrderGet,
    { some: true },
  ],
  PRODUCTIONREPORT: [
    '生产报表',
    'shengchanbaobiao',
    'ProductionReport',
    'produceStatisticsGet',
    { describe: '裁床、入库汇总' },
  ],
  FACTORYSHIPMENTANALYSIS: [
    '工厂出货分析',
    'gongchangchuhuofenxi',
    'FactoryShipAnalysis',
    'produceOutStatisticsGet',
    { describe: '对比出货时长' },
  ],
  MATERIALPURCHASEREPORT: [
    '物料采购报表',
    'wuliaocaigoubaobiao',
    'PurchaseDetail',
    'materialPurchaseStatisticsGet',
    { describe: '采购统计' },
  ],
  FINISHEDINSPECTIONSTATISTICS: [
    '质检统计',
    'zhijiantongji',
    'FinishedInspectionStatistics',
    'inspectionStatisticsGet',
  ],
} satisfies Rows

/**
 * Category 5. `goFun` checks rights only where a row names some, so the system, personal and task
 * rule settings open without that check.
 */
const basics = {
  SUPPLIERMANAGEMENT: [
    '供应商管理',
    'gysgl',
    partners('SupplierManagement'),
    ['supplierGet', 'supplierInfoDataPermission'],
  ],
  CUSTOMERMANAGEMENT: ['客户管理', 'khgl', 'clientManagement', 'clientGet'],
  STAFFMANAGEMENT: ['员工管理', 'yggl', 'staffManagement', 'userGet'],
  WAREHOUSEMANAGEMENT: ['仓库管理', 'ckgl', 'storeManagement', 'storehouseGet'],
  ROLEPERMISSIONS: ['角色权限', 'jsqx', 'roleManagement', 'roleGet'],
  ORGANIZATIONALSTRUCTURE: ['组织架构', 'zzjg', 'organizationManagement', 'departmentGet'],
  SYSTEMCONFIGURATION: ['系统配置', 'xtpz', 'sysConfig'],
  PERSONALCONFIGURATION: ['用户配置', 'grpz', 'profile'],
  TODOLISTRULE: ['待办任务规则', 'daibanrenwuguize1', 'todoRules'],
  LOGQUERY: ['日志查询', 'rizhichaxun', 'logQuery', 'operateLog'],
} satisfies Rows

/**
 * A category's position is its identity: one inserted before `materials` would move that from 1 to
 * 2 and shift those after it. `as const` keeps each pair a tuple, which `Keys` needs to infer the
 * rows.
 */
const categories = [
  ['生产', production],
  ['物料', materials],
  ['成品', finishedGoods],
  ['研发', development],
  ['统计', statistics],
  ['基础', basics],
] as const

/**
 * The conditional type is applied to each category of the union in turn, so the result joins their
 * keys. A plain `keyof` on the union of row objects would leave only keys common to all of them,
 * and there are none.
 */
type Keys<Category> = Category extends readonly [string, infer Entries] ? keyof Entries : never
export type MenuKey = Keys<(typeof categories)[number]>

/**
 * Taken from the same array as `parentId`, so the two match: the first is `{ id: 0, name: '生产' }`.
 */
export const menuParent = categories.map(([name], id) => ({ id, name }))

/** Every function that a tile can open, in the order in which a category shows them. */
export const MENU_CATALOGUE: readonly MenuEntry[] = categories.flatMap(([, rows], parentId) =>
  Object.entries<Rows[string]>(rows).map(([key, [name, icon, target, authority, rules]]) => ({
    key: key as MenuKey,
    parentId,
    name,
    icon,
    authority,
    ...(typeof target === 'string' ? { routerName: target } : target),
    ...rules,
  })),
)

/**
 * Stands outside the catalogue: without a key it cannot be looked up by `getMenusByKeys`, and
 * without `authority` it opens with no check of rights.
 */
export const MORE_MENU: MenuTarget[] = [{ name: '更多功能', icon: 'more', routerName: 'SetCommonFun' }]

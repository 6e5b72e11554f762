/*
 * Builds the company's built-in roles and answers which permission keys a set of roles adds up to.
 * Each seed row pairs a role with a pattern, the pattern is tried on the permission keys, and the
 * menus of the keys that pass are what the role stores. rightsOf goes the other way, from role ids
 * through the stored menu ids back to keys, so a role that is edited gives its new rights from the
 * next call on.
 */
import type { Role } from '@/areas/account/roles/roles.api'
import { permissionKeys, type PermissionKey } from '@/common/permissions'
import { Collection } from '../collection'
import { COMPANY_ID } from '../company'
import { keysOfMenus, menusOfKeys } from '../permissions'

export interface StoredRole extends Role {
  menuIds: number[]
}

/** Comes with the registration of the company: nobody can give or take it. */
export const REGISTRANT = 1

/** Every role has these. */
const shared = /^(color|size|unit)Get$/
/** Whoever is given tasks may see them; nobody gives any to those at the machines. */
const OWN_TASKS = 'todoTaskGetScopeSelf'
/**
 * Stands both as the name in the seed and in the test that withholds OWN_TASKS, so renaming the
 * role here keeps the two together.
 */
const MACHINIST = '车位工'

/**
 * A row's place gives the role its id, counted from 1, and REGISTRANT and the role ids in the
 * staff seed rely on that. New roles belong at the end, as a row put in between would shift the
 * ids after it. A pattern without a closing $ works as a prefix, so a permission key added later
 * may fall to a role without any change here.
 */
const seed: [name: string, remark: string, keys: RegExp][] = [
  ['注册人', '公司注册人，拥有全部权限', /./],
  [
    '仓管员',
    '面辅料与成品的出入库',
    /^(material(Store|Pick|Refund|Issue|Recovery|Delivery)|goods(Store|Reject)|storeLocation|storehouse|produceStore)|^(material|materialType|materialCategory|goods|supplier)Get$|BarcodePrint$|^supplierInfo/,
  ],
  [
    MACHINIST,
    '扫菲报数，查看本人计件',
    /^(scanTicketReport|cutBedTicketGet|produceOrderGet|workProcessPriceScopeSelf)$/,
  ],
  [
    '跟单员',
    '跟进生产单进度',
    /^(produce(Order|Plan|Store|WorkProcess)|goods(Get|Data)|outward|workProcess(Report|Template)|feeReimbursement(Get|Save|Submit|Delete)|supplierInfo|processPrice)/,
  ],
  ['财务', '对账、付款、工资', /^(account|supplier|fee|remuneration|process)/],
  [
    '厂长',
    '生产、质检、外发和报表',
    /^(produce|workProcess|outward|inspection|repair|rework|cutBed|goodsGet|supplierInfo|processPrice)/,
  ],
  [
    '业务经理',
    '客户、询价与生产计划',
    /^(client|inquiry|quotation|producePlan|requestOrder|goodsGet|supplierInfo)/,
  ],
  ['设计师', '设计款与版单', /^(design|addOrEditDesignOrder|goodsGetByFollower|brandGet|seasonGet)/],
  [
    '纸样师',
    '版单节点汇报、尺寸与工艺资料',
    /^(designNodeReport$|designOrderNode|goodsData(Part|Technique))/,
  ],
  ['样衣管理员', '样衣借还', /^designUser/],
  [
    '采购员',
    '面辅料采购、退货与到货跟进',
    /^(material(Purchase|Delivery|Get|CostPriceGet)|supplier(Get|Info)|produceOrderGetByPurchaseUser)/,
  ],
  [
    '计划员（PMC）',
    '排产与物料齐套',
    /^(producePlan|produceOrderGetByPmc|produceWorkProcess|materialStoredRecord|supplierInfo)/,
  ],
  ['裁床主管', '编菲、打印菲票', /^(cutBed|ticketPrint|adjustTicket|produceOrderGetByManager)/],
  ['车间主管', '进度汇报与工序审核', /^(workProcess|produceOrderGetByManager|scanTicket)/],
  ['组长', '领包与代组员报数', /^(scanTicket|manualGetTicket|cutBedTicketGet|workProcessReport(Get|Submit))/],
  [
    'IE工程师',
    '工序与单价',
    /^(workProcess(Template|PriceScopeALL|AllowLook)|goodsDataWorkProcess|goodsDataAccount)/,
  ],
  [
    '计件文员',
    '核对报数，结算计件工资',
    /^(remuneration|deleteScanTicket|scanTicketBusiness|workProcessPriceScopeALL)/,
  ],
  ['质检员', '质检、返修与返厂', /^(inspection|repair|rework)/],
  ['外发专员', '外发加工、回收与加工费', /^(outward|process|supplier(Get|Info))/],
  ['包装组长', '', /^(scanTicketReport$|produceStoreInOrder(Get|Draft|Submit))/],
  ['成品仓管', '成品出入库、盘点与调拨', /^(goodsStore|produceStore|goodsReject|storehouseGet)/],
  ['行政人事', '员工、部门和职位', /^(user|department|position)/],
  ['报表查看', '', /StatisticsGet$/],
  [
    '系统管理员',
    '角色权限、基础资料和系统配置',
    /^(role|user|systemConfig|operateLog|company)|^(color|size|unit|brand|season)Edit$/,
  ],
]

/**
 * A key gets into a role by the role's pattern, by shared, or as OWN_TASKS for anyone but the
 * machinist. None of the patterns has the g flag, so test keeps no position from one key to the
 * next. Only the first row gets cid 0, and that is what the last argument picks out.
 */
export const roles = new Collection<StoredRole>(
  '角色',
  seed.map(([name, remark, keys], index) => ({
    id: index + 1,
    name,
    remark,
    cid: index === 0 ? 0 : COMPANY_ID,
    menuIds: menusOfKeys(
      permissionKeys.filter(
        key => keys.test(key) || shared.test(key) || (name !== MACHINIST && key === OWN_TASKS),
      ),
    ),
  })),
  ({ cid }) => cid === 0,
)

/**
 * An id without a role adds nothing instead of failing. Menus that two roles share are passed on
 * twice.
 */
export function rightsOf(roleIds: readonly number[]): PermissionKey[] {
  return keysOfMenus(roleIds.flatMap(id => roles.find(id)?.menuIds ?? []))
}

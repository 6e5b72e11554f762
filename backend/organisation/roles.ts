import type { Role } from '@/areas/account/roles/roles.api'
import type { PermissionKey } from '@/common/permissions'
import { permissionKeys } from '@/common/permissions'
import { Collection } from '../collection'
import { COMPANY_ID } from '../company'
import { keysOfMenus, menusOfKeys } from '../permissions'

export interface StoredRole extends Role {
  menuIds: number[]
}

const storekeeping =
  /^(material(Store|Pick|Refund|Issue|Recovery|Delivery)|goodsStore|storeLocation|storehouse|produceStore)/
const masterData: PermissionKey[] = [
  'materialGet',
  'materialTypeGet',
  'materialCategoryGet',
  'goodsGet',
  'supplierGet',
  'supplierInfoDataPermission',
]

const seed: [id: number, name: string, remark: string, keys: readonly PermissionKey[]][] = [
  [1, '注册人', '公司注册人，拥有全部权限', permissionKeys],
  [
    2,
    '仓管员',
    '面辅料与成品的出入库',
    [...permissionKeys.filter(key => storekeeping.test(key)), ...masterData],
  ],
  [
    3,
    '车位工',
    '扫菲报数，查看本人计件',
    ['scanTicketReport', 'cutBedTicketGet', 'produceOrderGet', 'workProcessPriceScopeSelf'],
  ],
  [
    4,
    '跟单员',
    '跟进生产单进度',
    permissionKeys.filter(key =>
      /^(produce(Order|Plan|Store)|goods(Get|Data)|outward|workProcess(Report|Template))/.test(key),
    ),
  ],
  [
    5,
    '财务',
    '对账、付款、工资',
    permissionKeys.filter(key => /^(account|supplier|fee|remuneration|process)/.test(key)),
  ],
]

export const roles = new Collection<StoredRole>(
  '角色',
  seed.map(([id, name, remark, keys]) => ({
    id,
    name,
    remark,
    cid: id === 1 ? 0 : COMPANY_ID,
    menuIds: menusOfKeys(keys),
  })),
)

export function rightsOf(roleIds: readonly number[]): PermissionKey[] {
  return keysOfMenus(roleIds.flatMap(id => roles.find(id)?.menuIds ?? []))
}

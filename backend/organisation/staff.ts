/*
 * Seeds the staff and offers lookups on them: who at work holds a right, and which name belongs to
 * an id. The seed gives departments and positions by name, and these are turned into ids once,
 * while the module loads, so both collections must be filled by then. Rights are not kept with a
 * person but worked out from roleIds through rightsOf. Loading also lets departments and positions
 * ask whether staff still use them.
 */
import type { StaffInfo } from '@/areas/account/organisation.api'
import { passwordDigest } from '@/areas/account/login/passwordDigest'
import type { PermissionKey } from '@/common/permissions'
import { Collection } from '../collection'
import { departments } from './departments'
import { positions } from './positions'
import { rightsOf } from './roles'

export interface StoredStaff extends StaffInfo {
  password: string
  roleIds: number[]
  lastLoginTime?: number
}

/** Of the accounts that the README names; everyone else in the factory has it too. */
const PASSWORD = passwordDigest('Factory#2027')

/**
 * The row's place gives the id, phone, work number and bank card, so a row put in between changes
 * those of everybody after it. The role ids count the rows of the role seed from 1: [4, 9] means
 * 跟单员 and 纸样师. The position is only a title here and brings no rights.
 */
const seed: [name: string, loginName: string, department: string, position: string, roleIds: number[]][] = [
  ['陈锦程', 'owner', '总经办', '总经理', [1]],
  ['李桂芳', 'storekeeper', '面辅料仓', '仓管员', [2]],
  ['王秀兰', 'worker', '缝制一组', '车位工', [3]],
  ['周敏', 'zhoumin', '业务部', '跟单员', [4]],
  ['何晓琳', 'hexiaolin', '业务部', '跟单员', [4]],
  ['郑家辉', 'zhengjiahui', '版房', '纸样师', [4, 9]],
  ['吴丽华', 'wulihua', '工艺组', '工艺员', [4, 9]],
  ['刘建国', 'liujianguo', '采购部', '采购员', [2, 11]],
  ['黄志强', 'huangzhiqiang', '成品仓', '仓管员', [2]],
  ['赵国栋', 'zhaoguodong', '裁床车间', '裁床主管', [4, 13, 14]],
  ['孙大勇', 'sundayong', '裁床车间', '裁剪工', [3]],
  ['马小军', 'maxiaojun', '裁床车间', '拉布工', [3]],
  ['谢美玲', 'xiemeiling', '缝制一组', '组长', [3, 4, 9, 15]],
  ['张春梅', 'zhangchunmei', '缝制一组', '车位工', [3]],
  ['林小红', 'linxiaohong', '缝制一组', '车位工', [3]],
  ['杨桂英', 'yangguiying', '缝制一组', '车位工', [3]],
  ['罗惠珍', 'luohuizhen', '缝制二组', '组长', [3, 4, 15]],
  ['邓玉莲', 'dengyulian', '缝制二组', '车位工', [3]],
  ['曾凤娇', 'zengfengjiao', '缝制二组', '车位工', [3]],
  ['彭艳', 'pengyan', '缝制二组', '车位工', [3]],
  ['韦金花', 'weijinhua', '后道车间', '锁钉工', [3]],
  ['覃彩云', 'qincaiyun', '后道车间', '整烫工', [3]],
  ['梁伟明', 'liangweiming', '后道车间', '包装工', [3]],
  ['许文静', 'xuwenjing', '品质部', '质检员', [3, 4, 18]],
  ['唐海燕', 'tanghaiyan', '财务部', '会计', [5, 17]],
  ['莫小燕', 'moxiaoyan', '缝制二组', '车位工', [3]],
  ['冯志明', 'fengzhiming', '业务部', '跟单员', [4]],
]

/** Their accounts are disabled. */
const gone = new Set(['moxiaoyan', 'fengzhiming'])

/**
 * Steps of 7919 keep the seeded numbers apart: index 1 gives the digits 26177950 after the prefix.
 */
const phone = (index: number) => `138${String(26170031 + index * 7919).padStart(8, '0')}`

/**
 * A department or position name that matches nothing leaves the id undefined and does not stop the
 * load. Only the first row gets accountType 0, the one updateStaff refuses to disable.
 */
export const staff = new Collection<StoredStaff>(
  '员工',
  seed.map(([name, loginName, departmentName, positionName, roleIds], index) => ({
    id: index + 1,
    name,
    loginName,
    phone: phone(index),
    workSn: `JC${String(index + 1).padStart(4, '0')}`,
    bankCard: `621700${String(3020015008010 + index * 97)}`,
    departmentName,
    departmentId: departments.all().find(({ name: other }) => other === departmentName)?.id,
    positionId: positions.all().find(({ name: other }) => other === positionName)?.id,
    positionName,
    status: gone.has(loginName) ? 0 : 1,
    accountType: index === 0 ? 0 : 1,
    roleIds,
    password: PASSWORD,
  })),
)

/** Those at work who have a right, by their ids. */
export const staffWith = (right: PermissionKey) =>
  staff
    .where({ status: 1 })
    .filter(({ roleIds }) => rightsOf(roleIds).includes(right))
    .map(({ id }) => id)

/**
 * Gives an empty string when nobody is found, so callers can put it into a row unchecked.
 */
export const staffName = (id?: number) => staff.find(id)?.name ?? ''

// Status is not looked at, so disabled accounts also count as use. The staff are read anew at each
// question, which takes in later changes.
departments.usedBy('员工', ({ id }) => staff.all().some(({ departmentId }) => departmentId === id))
positions.usedBy('员工', ({ id }) => staff.all().some(({ positionId }) => positionId === id))

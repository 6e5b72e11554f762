/*
 * Answers the requests that list, show, add and change staff. What is read goes out through
 * staffRecord, which takes off the private fields, and what is written comes in through fields,
 * which checks the request and picks what is stored. Adding and changing need the userEdit right,
 * and a change that does not leave the account enabled also ends the person's sessions.
 */
import {
  getStaff,
  insertStaff,
  queryStaffList,
  updateStaff,
  type StaffInfo,
} from '@/areas/account/organisation.api'
import { page, search } from '../collection'
import { branchOf } from '../dictionaries/Dictionary'
import { refuse, serve } from '../serve'
import { endSessions } from '../session'
import { departments } from './departments'
import { positions } from './positions'
import { REGISTRANT, roles } from './roles'
import { staff, type StoredStaff } from './staff'

/** What others see of a staff member, under the names that department and position bear now. */
export function staffRecord(stored: StoredStaff): StaffInfo {
  // The rest goes out as it is, so a private field added to StoredStaff has to be named here as
  // well.
  const { password: _, roleIds: _roles, lastLoginTime: _time, ...record } = stored
  return {
    ...record,
    departmentName: departments.find(record.departmentId)?.name ?? '',
    positionName: positions.find(record.positionId || 0)?.name ?? '',
  }
}

/** Staff of a department and of those below it. */
export function staffOf(departmentId: number) {
  // Staff without a department are taken as department 0 and so stay out unless the branch holds
  // 0.
  const ids = new Set(branchOf(departments, departmentId))
  return staff.all().filter(({ departmentId = 0 }) => ids.has(departmentId))
}

// No departmentId, or 0, means all staff. Status is compared with undefined instead, because 0 is
// a real status, that of disabled accounts.
serve(queryStaffList, ({ body, query }) => {
  const { id, status, departmentId, searchKey } = body
  const rows = (departmentId ? staffOf(departmentId) : staff.all()).filter(
    row => (!id || row.id === id) && (status === undefined || row.status === status),
  )
  return page(search(rows, searchKey, 'name', 'phone').map(staffRecord), query)
})

serve(getStaff, ({ body }) => {
  const stored = staff.get(Number(body.id))
  return { userInfo: staffRecord(stored), roleIds: stored.roleIds }
})

type Edited = Omit<StaffInfo, 'id'> & { roleIds: number[] }

/** What is stored of a request, whatever else it holds. */
function fields(edited: Edited, old?: StoredStaff) {
  // Only the fields named here are kept, so a loginName, password or accountType in an update
  // request has no effect.
  const { name, phone, workSn, bankCard, departmentId, positionId, status, remark } = edited
  if (!name) refuse('员工姓名不能为空')
  if (phone) staff.refuseTwin('phone', phone, '手机号', old?.id)
  // Ids of roles that do not exist are dropped without a refusal.
  const roleIds = edited.roleIds.filter(id => roles.find(id))
  // Having the role before and after, or neither, passes; a difference is refused. Someone new has
  // no old record, which counts as not having it, so asking for role 1 is refused.
  if (roleIds.includes(REGISTRANT) !== Boolean(old?.roleIds.includes(REGISTRANT)))
    refuse('注册人角色不能分配或取消')
  return { name, phone, workSn, bankCard, departmentId, positionId, status, remark, roleIds }
}

serve(
  insertStaff,
  ({ body }) => {
    const { loginName, password, confirmPassword } = body
    if (!/^[0-9A-Za-z]+$/.test(loginName)) refuse('登录账号只能由数字或字母组成')
    staff.refuseTwin('loginName', loginName, '登录账号')
    if (!password) refuse('登录密码不能为空')
    if (password !== confirmPassword) refuse('两次输入的密码不一致')
    return { id: staff.insert({ ...fields(body), loginName, password, accountType: 1 }).id }
  },
  { right: 'userEdit' },
)

serve(
  updateStaff,
  ({ body }) => {
    const old = staff.get(body.id)
    // Comes before the sessions are ended, so a request that is refused here logs nobody out.
    const changed = fields(body, old)
    // Anything but 1 counts as disabling, a missing status included.
    if (changed.status !== 1) {
      if (old.accountType === 0) refuse('注册人的账号不能停用')
      endSessions(old.id)
    }
    staff.update(old.id, changed)
    return null
  },
  { right: 'userEdit' },
)

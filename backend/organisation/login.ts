import { login } from '@/api/account.api'
import { getCurrentUser } from '@/api/company.api'
import { company, COMPANY_ID } from '../company'
import { permissionRemarkMap } from '../permissions'
import { refuse, serve, serveOpen } from '../serve'
import { openSession } from '../session'
import { rightsOf } from './roles'
import { staff } from './staff'

serveOpen(login, ({ body }) => {
  const user = staff.all().find(({ loginName, phone }) => [loginName, phone].includes(body.userName.trim()))
  if (!user || user.password !== body.password) refuse('账号或密码错误')
  if (user.status !== 1) refuse('该账号已停用，请联系管理员')
  const { id, name, loginName, phone, lastLoginTime } = user
  staff.update(id, { lastLoginTime: Date.now() })
  return {
    token: openSession(id, rightsOf(user.roleIds)),
    cid: COMPANY_ID,
    id,
    name,
    loginName,
    phone,
    lastLoginTime,
  }
})

serve(getCurrentUser, ({ session }) => {
  const { id, loginName, assistantId } = staff.get(session.userId)
  return {
    userInfo: { id, loginName, assistantId },
    companyInfo: company,
    permissions: [...session.permissions],
    permissionRemarkMap,
  }
})

/*
 * Handles logging in, the data of the current user and company, closing an account and signing
 * texts. A login searches the accounts of all companies, then switches to the company found and
 * opens the session there. Reading the current user and closing an account go by that session.
 */
import { createHmac, randomBytes } from 'node:crypto'
import { deleteAccount, getOrderSignature, getSignature, login, updateCompany } from '@/api/account.api'
import { getCurrentUser } from '@/api/company.api'
import { company, companyId, inCompany } from '../company'
import { permissionRemarkMap } from '../permissions'
import { refuse, serve, serveOpen } from '../serve'
import { endSessions, openSession } from '../session'
import { accountsNamed } from './accounts'
import { rightsOf } from './roles'
import { staff } from './staff'

serveOpen(login, ({ body }) => {
  const user =
    accountsNamed(body.userName.trim()).find(({ password }) => password === body.password) ??
    refuse('账号或密码错误')
  if (user.status !== 1) refuse('该账号已停用，请联系管理员')
  const { companyId: cid, id, name, loginName, phone, lastLoginTime } = user
  // Login has to name the company itself, so that the staff record and the session are those of
  // the account found.
  const token = inCompany(cid, () => {
    staff.update(id, { lastLoginTime: Date.now() })
    return openSession(id, rightsOf(user.roleIds))
  })
  // user is a copy made before the update, so lastLoginTime is that of the previous login.
  return { token, cid, id, name, loginName, phone, lastLoginTime }
})

serve(getCurrentUser, ({ session }) => {
  const { id, loginName, assistantId } = staff.get(session.userId)
  return {
    userInfo: { id, loginName, assistantId },
    companyInfo: company(),
    permissions: [...session.permissions],
    permissionRemarkMap,
  }
})

serve(
  updateCompany,
  ({ body: { companyInfo } }) => {
    const { name, phone, logo, address } = companyInfo
    if (!name.trim()) refuse('公司名称不能为空')
    // Changes the company object in place, in just these four fields.
    Object.assign(company(), { name, phone, logo, address })
    return null
  },
  { right: 'companyEdit' },
)

// Documents keep their people; the number is free for another registration.
serve(deleteAccount, ({ session }) => {
  // The record stays, but login refuses its status of 0.
  staff.update(session.userId, { status: 0, phone: '', loginName: '' })
  endSessions(session.userId)
  return null
})

/**
 * Drawn anew at each start, so signatures from an earlier run can no longer be matched.
 */
const signingKey = randomBytes(32)

function sign(text: string) {
  const cid = companyId()
  const signatureTimestamp = Date.now()
  const signature = createHmac('sha256', signingKey)
    .update(`${cid}:${text}:${signatureTimestamp}`)
    .digest('hex')
  // The timestamp goes back too, as it is part of the signed text and the signature can't be
  // recomputed without it.
  return { cid, signature, signatureTimestamp }
}

/** Lets a partner without a login open one document. */
serve(getOrderSignature, ({ query }) => sign(query.ordersSn))
serve(getSignature, ({ query }) => sign(query.paramStr))

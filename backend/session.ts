import { randomUUID } from 'node:crypto'
import { DAY } from '@/common/dates'
import type { PermissionKey } from '@/common/permissions'
import { companyId } from './company'

export interface Session {
  userId: number
  companyId: number
  /** As they stood at the login: a changed role counts from the next one on. */
  permissions: readonly PermissionKey[]
}

const sessions = new Map<string, Session & { expires: number }>()

export function openSession(userId: number, permissions: PermissionKey[]) {
  const token = randomUUID()
  sessions.set(token, { userId, companyId: companyId(), permissions, expires: Date.now() + 30 * DAY })
  return token
}

export function findSession(token: string | undefined): Session | undefined {
  const session = sessions.get(token ?? '')
  return session && session.expires > Date.now() ? session : undefined
}

/** Ends every login of a user, as when the account is disabled or deleted. */
export function endSessions(userId: number) {
  for (const [token, session] of sessions) if (session.userId === userId) sessions.delete(token)
}

import { showToast } from 'vant'
import type { PermissionKey } from '@/common/permissions'
import { useUserStore } from './user'

/** All keys, any one of them (true), or one of several groups held completely ("general"). */
export type AuthorityMode = boolean | 'general'

export type AuthorityKeys = PermissionKey | readonly PermissionKey[] | readonly (readonly PermissionKey[])[]

interface AuthorityCheckResult {
  check: boolean
  /** What is missing; with any-one-of-them also when the check passes. */
  noAuthorityList: string[]
}

export const hasRight = (key: PermissionKey) => useUserStore().permissions.includes(key)

/** Whether the user holds the keys; no keys ask for nothing. */
export function includeAuthoritySync(
  keys: AuthorityKeys = [],
  mode: AuthorityMode = false,
): AuthorityCheckResult {
  if (keys.length === 0) return { check: true, noAuthorityList: [] }
  const held: readonly string[] = useUserStore().permissions
  const wanted = new Set([keys].flat(2))
  const missing = [...wanted].filter(key => !held.includes(key))

  if (mode === 'general' && typeof keys !== 'string') {
    const check = keys.some(group => [group].flat().every(key => held.includes(key)))
    return { check, noAuthorityList: check ? [] : missing }
  }
  const check = mode ? missing.length < wanted.size : missing.length === 0
  return { check, noAuthorityList: missing }
}

/** Loads the rights first when none are held yet. */
export async function includeAuthorityAsync(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  const user = useUserStore()
  const loaded = user.permissions.length > 0 || Object.keys(user.permissionRemarkMap).length > 0
  if (keys.length > 0 && !loaded) await user.GET_USERAUTHS()
  return includeAuthoritySync(keys, mode)
}

function passOrTell({ check, noAuthorityList }: AuthorityCheckResult, mode: AuthorityMode) {
  if (check) return true
  const remarks = useUserStore().permissionRemarkMap
  const names = new Set(noAuthorityList.map(key => remarks[key] ?? ''))
  const message = `权限不足，请联系管理员设置「${[...names].join(mode ? ' | ' : '、')}」权限`
  // Long enough to read which rights to ask for.
  showToast({ message, duration: 4000 })
  return false
}

/** True, or false after telling the user which rights are missing. */
export async function checkAuthorityWithToast(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  return passOrTell(await includeAuthorityAsync(keys, mode), mode)
}

export function checkAuthorityWithToastSync(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  return passOrTell(includeAuthoritySync(keys, mode), mode)
}

import type { PermissionKey } from '@/common/permissions'

/** All keys, any one of them ("some"), or one of several groups held completely ("general"). */
export type AuthorityMode = boolean | 'general'

export type AuthorityKeys = PermissionKey | readonly PermissionKey[] | readonly (readonly PermissionKey[])[]

export interface AuthorityCheckResult {
  check: boolean
  /** What is missing; with any-one-of-them also when the check passes. */
  noAuthorityList: string[]
}

/** Whether these permissions satisfy the keys; no keys ask for nothing. */
export function checkAuthority(
  permissions: readonly string[],
  keys: AuthorityKeys = [],
  mode: AuthorityMode = false,
): AuthorityCheckResult {
  if (keys.length === 0) return { check: true, noAuthorityList: [] }
  const held = new Set(permissions)
  const missing = [...new Set([keys].flat(2))].filter(key => !held.has(key))

  if (mode === 'general' && typeof keys !== 'string') {
    const check = keys.some(group => [group].flat().every(key => held.has(key)))
    return { check, noAuthorityList: check ? [] : missing }
  }
  const check = mode ? missing.length < [keys].flat().length : missing.length === 0
  return { check, noAuthorityList: missing }
}

import { showToast } from 'vant'
import {
  checkAuthority,
  type AuthorityCheckResult,
  type AuthorityKeys,
  type AuthorityMode,
} from './authorityCheck'
import { useUserStore } from './user'

export type { AuthorityCheckResult, AuthorityKeys, AuthorityMode }

export function includeAuthoritySync(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  return checkAuthority(useUserStore().permissions, keys, mode)
}

/** Loads the rights first when none are held yet. */
export async function includeAuthorityAsync(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  const user = useUserStore()
  const loaded = user.permissions.length > 0 || Object.keys(user.permissionRemarkMap).length > 0
  if (keys.length > 0 && !loaded) await user.GET_USERAUTHS()
  return includeAuthoritySync(keys, mode)
}

function showRefusal({ noAuthorityList }: AuthorityCheckResult, mode: AuthorityMode) {
  const remarks = useUserStore().permissionRemarkMap
  const names = new Set(noAuthorityList.map(key => remarks[key] ?? ''))
  showToast(`权限不足，请联系管理员设置「${[...names].join(mode ? ' | ' : '、')}」权限`)
}

/** True, or false after telling the user which rights are missing. */
export async function checkAuthorityWithToast(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  const result = await includeAuthorityAsync(keys, mode)
  if (!result.check) showRefusal(result, mode)
  return result.check
}

export function checkAuthorityWithToastSync(keys: AuthorityKeys = [], mode: AuthorityMode = false) {
  const result = includeAuthoritySync(keys, mode)
  if (!result.check) showRefusal(result, mode)
  return result.check
}

/*
 * Keeps user settings in memory and answers two company lookups besides. Reading and saving both
 * go through configOf, so they work on the same map for a user, and a saved entry replaces the
 * earlier one with its configKey.
 */
import { queryUserConfigList, saveUserConfig, type ConfigEntry } from '@/api/account.api'
import { getUsernameMap, queryThirdpartyList } from '@/api/company.api'
import { staff } from './organisation/staff'
import { serve } from './serve'

/** By user, then by key. */
const userConfig = new Map<number, Map<string, ConfigEntry>>()

/**
 * Puts a new map into userConfig before returning it, so that the first save of an unknown user
 * isn't written to a map nobody keeps.
 */
export const configOf = (userId: number) => {
  const entries = userConfig.get(userId) ?? new Map<string, ConfigEntry>()
  userConfig.set(userId, entries)
  return entries
}

serve(queryUserConfigList, ({ body, session }) => {
  const entries = [...configOf(session.userId).values()]
  const keys = body?.configKeyList
  return keys ? entries.filter(({ configKey }) => keys.includes(configKey)) : entries
})

serve(
  saveUserConfig,
  ({ body, session }) => {
    for (const entry of body.userConfigList) configOf(session.userId).set(entry.configKey, entry)
    return null
  },
  { message: '保存成功' },
)

serve(getUsernameMap, () => Object.fromEntries(staff.all().map(({ id, name }) => [String(id), name])))
serve(queryThirdpartyList, () => ({ thirdparts: [] }))

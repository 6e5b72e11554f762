import { queryUserConfigList, saveUserConfig, type ConfigEntry } from '@/api/account.api'
import {
  getUsernameMap,
  queryCompanyConfigList,
  queryFlowConfigList,
  queryThirdpartyList,
  type CompanyConfigEntry,
} from '@/api/company.api'
import { staff } from './organisation/staff'
import { serve } from './serve'

export const companyConfig = new Map<string, CompanyConfigEntry>(
  [
    { configKey: 'materialDecimal', configValue: '2', enable: 1, name: '物料数量小数位' },
    { configKey: 'isOpenMaterialMulSpec', configValue: '0', enable: 1, name: '物料多规格' },
    { configKey: 'isOpenMaterialIssue', configValue: '1', enable: 1, name: '物料发料' },
    { configKey: 'produceBatchSnGenerate', configValue: '', enable: 0, name: '生产批次号' },
  ].map(entry => [entry.configKey, entry]),
)

serve(queryCompanyConfigList, () => [...companyConfig.values()])

/** By user, then by key. */
const userConfig = new Map<number, Map<string, ConfigEntry>>()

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

serve(saveUserConfig, ({ body, session }) => {
  for (const entry of body.userConfigList) configOf(session.userId).set(entry.configKey, entry)
  return null
})

serve(getUsernameMap, () => Object.fromEntries(staff.all().map(({ id, name }) => [String(id), name])))
serve(queryFlowConfigList, () => ({ list: [{ code: 'MPA', enable: 0 }] }))
serve(queryThirdpartyList, () => ({ thirdparts: [] }))

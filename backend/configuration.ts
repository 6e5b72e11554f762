import { queryUserConfigList, saveUserConfig, type ConfigEntry } from '@/api/account.api'
import {
  getFlowDefinition,
  getUsernameMap,
  queryFlowConfigList,
  queryThirdpartyList,
} from '@/api/company.api'
import { ofEachCompany } from './company'
import { staff } from './organisation/staff'
import { serve } from './serve'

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

/** Who approves purchases; where there is nobody, they need no approval. */
const approvers = ofEachCompany<number[]>(() => [])
approvers().push(1)

serve(queryFlowConfigList, () => ({ list: [{ code: 'MPA', enable: approvers().length ? 1 : 0 }] }))

serve(getFlowDefinition, () => {
  const assign = [{ type: 3, assignees: approvers() }]
  const pass = (nextNodeCode: string) => [{ skipType: 'PASS', nextNodeCode }]
  return {
    defInfo: {
      nodeList: [
        { nodeCode: 'start::1', nodeName: '提交', skipList: pass('auditOr::2') },
        {
          nodeCode: 'auditOr::2',
          nodeName: '总经理审批',
          ext: JSON.stringify({ assign }),
          skipList: pass('end::3'),
        },
        { nodeCode: 'end::3', nodeName: '结束' },
      ],
    },
  }
})

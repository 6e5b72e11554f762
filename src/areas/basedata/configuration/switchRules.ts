import { alert, confirm } from '@/platform/dialogs'
import type { CompanySwitches } from '@/store/companySwitches'
import type { SwitchKey } from './controlList'
import { titleOf } from './controlRows'

/** Two ways to book the same goods or materials: only one of them may be on. */
const EXCLUSIVE: readonly [SwitchKey, SwitchKey, verb: string][] = [
  ['isProduceFinishAddStore', 'isCuttingBedAddStore', '关闭'],
  ['isProduceFinishAddStore', 'autoCreateProduceInOrder', '关闭'],
  ['isByCuttingBedComputeGet', 'produceStoreInAutoGetMaterial', '停用'],
]

/** What must be off before the switch can be turned off. */
const DEPENDENT: Partial<Record<SwitchKey, [SwitchKey, refusal: string]>> = {
  materialIssueAudit: ['materialIssueAuditUser', '无法关闭，如需关闭请先关闭【员工发料审核】'],
  processFeeAudit: ['miniProgramProcessFeeAudit', '请先关闭允许小程序报价配置，再关闭委外加工费审核配置'],
}

/** What turning the switch off does to documents that are under way. */
const CONSEQUENCES: Partial<Record<SwitchKey, string>> = {
  isOpenWorkProcessEditAudit: '关闭审核将会清空已有审批数据，工序默认无需审核，允许正常汇报、扫菲等',
  processFeeAudit: '关闭审核将会使得未审核的加工费默认取消审核并通过',
}

/** Why the switch cannot be turned while the others stand as they do. */
export function refusalOf(key: SwitchKey, on: boolean, switches: CompanySwitches) {
  if (!on) {
    const [dependent, refusal] = DEPENDENT[key] ?? []
    return dependent && switches[dependent] ? refusal : undefined
  }
  for (const [one, other, verb] of EXCLUSIVE) {
    const partner = key === one ? other : key === other ? one : undefined
    if (partner && switches[partner]) return `无法开启，如需开启请先${verb}【${titleOf(partner)}】`
  }
  return undefined
}

/** Tells why not, or asks where it has consequences. */
export async function mayTurn(key: SwitchKey, on: boolean, switches: CompanySwitches) {
  const refusal = refusalOf(key, on, switches)
  if (refusal) {
    await alert({ message: refusal, confirmButtonText: '知道了' })
    return false
  }
  const consequence = on ? undefined : CONSEQUENCES[key]
  return !consequence || confirm({ message: consequence, confirmButtonText: '确认关闭' })
}

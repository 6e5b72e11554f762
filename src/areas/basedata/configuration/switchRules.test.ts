/*
 * Checks refusalOf on its own, without dialogs: which switch blocks another, in which direction,
 * and with what words. The names in the messages for turning on come from the control list, so a
 * new title there changes the expected text.
 */
import { expect, it } from 'vitest'
import { companySwitches, type CompanySwitches } from '@/store/companySwitches'
import type { SwitchKey } from './controlList'
import { refusalOf } from './switchRules'

/**
 * Allowing quotes from the mini program is on by default, which is why the audit of fees can't be
 * turned off until this is set.
 */
const only = { miniProgramProcessFeeAudit: false }

// With two partners on, the first pair in the list of exclusions gives the message.
// isCuttingBedAddStore and autoCreateProduceInOrder each exclude isProduceFinishAddStore but not
// one another. Turning off ignores exclusions.
it.each<[key: SwitchKey, on: boolean, others: Partial<CompanySwitches>, refusal: string | undefined]>([
  [
    'isCuttingBedAddStore',
    true,
    { isProduceFinishAddStore: true },
    '无法开启，如需开启请先关闭【生产完成自动入库】',
  ],
  [
    'isProduceFinishAddStore',
    true,
    { isCuttingBedAddStore: true, autoCreateProduceInOrder: true },
    '无法开启，如需开启请先关闭【裁床单提交后自动入库】',
  ],
  [
    'autoCreateProduceInOrder',
    true,
    { isProduceFinishAddStore: true },
    '无法开启，如需开启请先关闭【生产完成自动入库】',
  ],
  ['autoCreateProduceInOrder', true, { isCuttingBedAddStore: true }, undefined],
  [
    'isByCuttingBedComputeGet',
    true,
    { produceStoreInAutoGetMaterial: true },
    '无法开启，如需开启请先停用【入库自动领辅料】',
  ],
  ['isByCuttingBedComputeGet', false, { produceStoreInAutoGetMaterial: true }, undefined],
  [
    'materialIssueAudit',
    false,
    { materialIssueAuditUser: true },
    '无法关闭，如需关闭请先关闭【员工发料审核】',
  ],
  ['processFeeAudit', false, {}, '请先关闭允许小程序报价配置，再关闭委外加工费审核配置'],
  ['processFeeAudit', false, only, undefined],
])('turning %s to %s beside %o', (key, on, others, refusal) => {
  // The switch's own present state isn't set, because the answer depends on the wanted state and
  // on the other settings.
  expect(refusalOf(key, on, { ...companySwitches([]), ...others })).toBe(refusal)
})

/*
 * Feeds configuration entries through companySwitches and compares the settings read from them.
 * The rows cover settings that go by value, by `enable`, by number and by JSON laid over default
 * fields; the second test passes byValue, which makes the value count instead of `enable`.
 */
import { expect, it } from 'vitest'
import { companySwitches, type CompanySwitches } from './companySwitches'

/**
 * Its own enable of 0 contradicts the entries that carry it, so the result shows which of the two
 * was read.
 */
const ruleText = '{"prefix":"AB","type":3,"length":6,"enable":0}'
/**
 * Equals the defaults of the rule: they remain when the text gives no object, and
 * {"excessLimit":5} replaces just that one field.
 */
const ban = { excessType: 'cutBedNumber', excessLimit: 0, excessHandle: 'ban' }

// For materialDecimal, parseFloat finds no number in an empty value and the default 2 applies; the
// '0' of defaultProdType is a number and so wins over its default 3.
it.each<
  [key: keyof CompanySwitches, configValue: string | undefined, enable: number | undefined, read: unknown]
>([
  // By value; a company that never saved it has the default.
  ['processFeeAudit', undefined, undefined, true],
  ['processFeeAudit', '0', 1, false],
  ['isOpenMaterialIssue', '1', 0, true],
  // By `enable`, whatever the value.
  ['bomLockRemindBypurchase', '1', 0, false],
  ['excessLimitInboundNumber', '0', 1, true],
  ['materialDecimal', '4', 1, 4],
  ['materialDecimal', '', 1, 2],
  ['defaultProdType', '0', 0, 0],
  // Whether batch numbers are used stands in the entry, not in the rule's text.
  ['produceBatchSnGenerate', ruleText, 1, { prefix: 'AB', type: 3, length: 6, enable: 1 }],
  ['produceBatchSnGenerate', '', 0, { prefix: 'SC', type: 2, length: 4, enable: 0 }],
  ['nodeExcessReportDefaultValue', 'null', 1, ban],
  ['nodeExcessReportDefaultValue', '{"excessLimit":', 1, ban],
  ['nodeExcessReportDefaultValue', '{"excessLimit":5}', 1, { ...ban, excessLimit: 5 }],
  ['ableIssueStorehouse', '{"isAll":1}', undefined, []],
  ['ableIssueStorehouse', '{"storehouseIds":["3","7"]}', undefined, [3, 7]],
  ['allowKmPreIn', 'true', 1, true],
  ['allowKmPreIn', '0', 1, false],
])('reads %s from %o, enabled %o', (configKey, configValue, enable, read) => {
  // A setting that was never saved has no entry at all, which is not the same as an entry with an
  // empty value.
  const entries = configValue === undefined ? [] : [{ configKey, configValue, enable }]
  expect(companySwitches(entries)[configKey]).toEqual(read)
})

it('shows the values of entries whose `enable` says otherwise', () => {
  const entries = [
    { configKey: 'excessLimitInboundNumber', configValue: '1', enable: 0 },
    { configKey: 'produceBatchSnGenerate', configValue: ruleText, enable: 1 },
  ]
  expect(companySwitches(entries, true)).toMatchObject({
    excessLimitInboundNumber: true,
    produceBatchSnGenerate: { prefix: 'AB', enable: 0 },
  })
})

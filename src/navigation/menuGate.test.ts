/*
 * Checks how a company switch, stored as text, opens or closes a menu gate, and when the default
 * decides instead.
 */
import { expect, it } from 'vitest'
import { checkMenuSysConfig } from './menuGate'

const issue = { sysConfigKey: 'isOpenMaterialIssue', defaultValue: 0 }

// 'true' is no number, so the default 0 closes the gate; without a default, a missing switch
// leaves it open.
it.each([
  [issue, { isOpenMaterialIssue: '1' }, true],
  [issue, { isOpenMaterialIssue: '0' }, false],
  [issue, { isOpenMaterialIssue: '' }, false],
  [issue, {}, false],
  [issue, { isOpenMaterialIssue: 'true' }, false],
  [{ sysConfigKey: 'isOpenMaterialIssue' }, {}, true],
  [{}, { isOpenMaterialIssue: '0' }, true],
])('the gate %o with %o is open: %s', (gate, configuration, open) => {
  expect(checkMenuSysConfig(gate, configuration)).toBe(open)
})

/*
 * Runs `staffFault` over one valid staff member with a few fields changed, and compares the first
 * fault it reports.
 */
import { expect, it } from 'vitest'
import { staffFault } from './staffFault'

const whole = { id: 0, name: '王秀兰', loginName: 'wangxiulan', status: 1 }

// An empty password is a fault, an undefined one is not. Faults come in a fixed order: with phone
// '1' and password '' the password is named. Cards pass with 16 to 19 digits.
it.each([
  [{}, 'Factory#2027', undefined],
  [{ name: '', loginName: '' }, '', '员工姓名不能为空'],
  [{ loginName: '' }, '', '登录账号不能为空'],
  [{ phone: '1' }, '', '登录密码不能为空'],
  [{}, undefined, undefined],
  [{ phone: '12800138000', bankCard: '1' }, undefined, '手机号格式不正确'],
  [{ phone: '13800138000', bankCard: '1'.repeat(15) }, undefined, '账户卡号格式不正确'],
  [{ bankCard: '1'.repeat(16) }, undefined, undefined],
  [{ bankCard: '1'.repeat(19) }, undefined, undefined],
  [{ bankCard: '1'.repeat(20) }, undefined, '账户卡号格式不正确'],
])('finds in %o with the password %o: %s', (changed, password, fault) => {
  expect(staffFault({ ...whole, ...changed }, password)).toBe(fault)
})

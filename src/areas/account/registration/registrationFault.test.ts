import { expect, it } from 'vitest'
import { registrationFault } from './registrationFault'

const STRONG = 'Faden_27'

it.each([
  ['', {}, '密码不能为空，请先输入密码'],
  ['Faden2027', {}, '密码格式错误，请重新输入'],
  ['Faden 27', {}, '密码格式错误，请重新输入'],
  [STRONG, { industryId: 3 }, '请先选择行业属性'],
  [STRONG, { industryAttributeId: 1, industryId: 17, customizeIndustry: '绣' }, '具体行业至少两个字以上'],
  [STRONG, { industryAttributeId: 1, industryId: 17, customizeIndustry: '其他' }, undefined],
  [STRONG, { industryAttributeId: 1, industryId: 3 }, undefined],
])('finds in %s with %o: %s', (password, chosen, fault) => {
  expect(registrationFault(password, chosen)).toBe(fault)
})

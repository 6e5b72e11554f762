/*
 * Checks that codes become joined area names, ending at the first unknown one: without a city, a
 * known county is dropped too.
 */
import { expect, it } from 'vitest'
import { areaList, getAreaText } from './divisions'

it.each([
  [[440000, 440100, 440105], '广东省-广州市-海珠区'],
  [[130000, 130100, 130101], '河北省-石家庄市-市辖区'],
  [[110000, 110100, 110101], '北京市-市辖区-东城区'],
  [['150000', '152200', 0], '内蒙古自治区-兴安盟'],
  [[440000, null, 440105], '广东省'],
  [[0, 440100, 440105], ''],
] as const)('names the area %j', ([province, city, county], text) => {
  expect(getAreaText(province, city, county)).toBe(text)
})

// Both codes end in 01 like the added placeholders, yet keep their own names.
it('takes no code from a real place for a placeholder', () => {
  expect(areaList.county_list[310101]).toBe('黄浦区')
  expect(areaList.county_list[222401]).toBe('延吉市')
})

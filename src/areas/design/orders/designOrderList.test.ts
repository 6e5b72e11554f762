/*
 * Checks where a company's own tabs land among the fixed ones, and which date ranges and
 * conditions a filter yields.
 */
import { expect, it } from 'vitest'
import { daysFault, designOrderConditions, noDesignOrderFilter } from './designOrderFilter'
import { DESIGN_ORDER_TABS, withOwnTabs } from './designOrderTabs'

it('puts the tabs of the company at their places', () => {
  const own = (id: number, showOrder?: number) => ({
    id,
    fieldName: `节点${id}`,
    showOrder: showOrder as number,
  })
  const titles = withOwnTabs([own(1, 3), own(2, 3), own(3, 99), own(4)]).map(({ title }) => title)
  // Tab 2 is put at 3 after tab 1 and pushes it to 4; tab 4 has no place, counts as 0 and moves
  // all by one. Place 99 lies past the end, so tab 3 comes last.
  expect(titles.slice(0, 6)).toEqual(['节点4', '默认', '审批中', '拒绝', '节点2', '节点1'])
  expect(titles.at(-1)).toBe('节点3')
  expect(titles).toHaveLength(DESIGN_ORDER_TABS.length + 4)
})

it('asks for whole ranges of days, and for nothing that is not set', () => {
  const filter = { ...noDesignOrderFilter(), businessTimeBegin: 2, businessTimeEnd: 3 }
  expect(daysFault(filter)).toBeUndefined()
  expect(daysFault({ ...filter, businessTimeEnd: 1 })).toBe('下版日期开始时间不能大于结束时间')
  expect(daysFault({ ...filter, businessTimeBegin: '' })).toBe('请选择下版日期')
  expect(daysFault({ ...filter, finishTimeEnd: 1 })).toBe('请选择预计完成时间')
  const designer = { id: 6, name: '郑家辉' }
  // The empty dates are dropped and the designer shrinks to his id.
  expect(designOrderConditions({ ...filter, designer })).toEqual({
    businessTimeBegin: 2,
    businessTimeEnd: 3,
    designer: 6,
  })
})

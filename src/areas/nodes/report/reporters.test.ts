/*
 * Follows entered quantities through the functions that change reporters, build the entries to
 * save and add up what was reported. The `reporter` fixture puts one number both in `whole` and
 * under SKU 7, so the same people serve nodes of either way of counting.
 */
import { expect, it } from 'vitest'
import { REPORT_TYPE } from '../record/workProcessNode'
import { numbersOf, reportedTotal } from './reported'
import { changeReporters, newReporter, reportSaves, submittedLines, type Reporter } from './reporters'

const chunmei = { id: 14, name: '张春梅' }
const xiaohong = { id: 15, name: '林小红' }
const reporter = (user: { id: number; name: string }, number: number): Reporter => ({
  user,
  whole: number,
  numbers: new Map([[7, number]]),
})

it('keeps what was entered when reporters change', () => {
  const one = [reporter(chunmei, 5)]
  expect(changeReporters(one, [xiaohong])).toEqual([reporter(xiaohong, 5)])
  // The result follows the order of the new choice. With two chosen, nobody inherits the 5: it
  // stays with id 14, and id 15 starts empty.
  expect(changeReporters(one, [xiaohong, chunmei])).toEqual([newReporter(xiaohong), reporter(chunmei, 5)])
  expect(changeReporters(one, [])).toEqual(one)
})

it('saves an entry for each reporter, with a line for every SKU', () => {
  const line = { skuId: 7, colorId: 1, colorName: '黑色', sizeId: 2, sizeName: 'M' }
  const sent = { lines: [{ ...line, goodsId: 3 }], ordersSn: 'SC1', percent: 60 }
  const two = [reporter(chunmei, 5), newReporter(xiaohong)]
  const sentLine = { ...line, ordersSn: 'SC1' }
  const { WHOLE, BY_SKU, PERCENT } = REPORT_TYPE

  // With two reporters, id 9 and `goodsId` are left out and user ids become text; the SKU missing
  // from the empty map is sent as 0.
  expect(reportSaves({ ...sent, reportType: BY_SKU, reporters: two, reportId: 9 })).toEqual([
    { report: { businessUid: '14' }, reportGoodsList: [{ ...sentLine, number: 5 }] },
    { report: { businessUid: '15' }, reportGoodsList: [{ ...sentLine, number: 0 }] },
  ])
  expect(reportSaves({ ...sent, reportType: BY_SKU, reporters: two.slice(0, 1), reportId: 9 })).toEqual([
    { report: { id: 9, businessUid: 14 }, reportGoodsList: [{ ...sentLine, goodsId: 3, number: 5 }] },
  ])
  // The second reporter's `whole` is still an empty string, which becomes 0 because he is not
  // alone.
  expect(reportSaves({ ...sent, reportType: WHOLE, reporters: two })).toEqual([
    { report: { businessUid: 14, totalReportNumber: 5 }, reportGoodsList: [] },
    { report: { businessUid: 15, totalReportNumber: 0 }, reportGoodsList: [] },
  ])
  expect(reportSaves({ ...sent, reportType: PERCENT, reporters: two.slice(0, 1) })).toEqual([
    { report: { businessUid: 14, totalReportProgress: 60 }, reportGoodsList: [] },
  ])
  expect(submittedLines([reporter(chunmei, 5), reporter(xiaohong, 6)], [line])).toEqual([
    { ...line, number: 11 },
  ])
})

it('counts every bundle of a cut', () => {
  const bundle = { skuId: 7, number: 40 }
  // SKU 7 comes twice, so 40 + 40 = 80, in the place of its first line.
  expect([...numbersOf([bundle, { skuId: 8, number: 5 }, bundle])]).toEqual([
    [7, 80],
    [8, 5],
  ])
})

it('keeps what was done before a node counted in another way', () => {
  const reports = [
    { reportGoodsList: [{ skuId: 7, number: 40 }] },
    { totalReportNumber: 5, reportGoodsList: [] },
  ]
  // Each report falls back on the figure it does have: 40 from its lines, 5 from its total,
  // whichever way the node counts now.
  expect(reportedTotal(reports, REPORT_TYPE.WHOLE)).toBe(45)
  expect(reportedTotal(reports, REPORT_TYPE.BY_SKU)).toBe(45)
})

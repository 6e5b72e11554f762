/*
 * Checks the figures behind the statistics screens without rendering them: shares by doer, the
 * text for cutting days, the filter's query and faults, and the marking of late shipments. What is
 * known of suppliers depends on the permissions given to logIn, so tests that touch them log in
 * first.
 */
import { expect, it } from 'vitest'
import { logIn } from '@/navigation/testing'
import { factoriesOf, partOf } from './distribution'
import { cutDays } from './productionReportColumns'
import { noReportFilter, reportConditions, reportFilterFault } from './productionReportFilter'
import type { GoodsReportRow, ReportShare } from './productionStatistics.api'
import { ofAll, ofFactory } from './shipments'

const rowWith = (statisticsInfoList: ReportShare[]) => ({ statisticsInfoList }) as GoodsReportRow

it('spreads a figure over ways of production and the factories that are paid', () => {
  const late = {
    searchType: 5,
    title: '',
    field: 'noFinishNumber',
    sumField: 'sumNoFinishNumber',
    marksLag: true,
  } as const
  const row = rowWith([
    { type: 1, noFinishNumber: 0 },
    { type: 3, supplierId: 7, supplierName: '恒发', noFinishNumber: 30, isLag: true },
    // The same factory also sells it ready-made.
    { type: 4, supplierId: 7, supplierName: '恒发', noFinishNumber: 5 },
    { type: 3, noFinishNumber: 9 },
  ])
  // A share of 0 counts as a part, whereas way 2 has none and gives undefined.
  expect(partOf(row, { type: 1 }, late)).toEqual({ number: 0, isLag: false })
  expect(partOf(row, { type: 2 }, late).number).toBeUndefined()
  // Factory 7 gets 30 + 5 = 35 over both of its types, and one late part marks the whole. The 9
  // without a supplier is not added to it.
  expect(partOf(row, { supplierId: 7 }, late)).toEqual({ number: 35, isLag: true })

  logIn([])
  expect([...factoriesOf([row])]).toEqual([])
  logIn(['supplierInfoDataPermission'])
  expect([...factoriesOf([row])]).toEqual([[7, '恒发']])
})

// Months count from 0 in Date, so 2 is March.
it.each([
  [undefined, '-'],
  [[{ businessTime: new Date(2026, 2, 5).getTime() }], '03.05'],
  [
    [
      { businessTime: new Date(2026, 2, 5).getTime(), bedNumber: '1' },
      { businessTime: new Date(2026, 2, 6).getTime() },
      { businessTime: new Date(2026, 2, 9).getTime(), bedNumber: '2' },
    ],
    '03.05(1床)、03.09(2床)',
  ],
])('names the days of cutting %#', (produceOrderReportDTOList, text) => {
  expect(cutDays({ produceOrderReportDTOList })).toBe(text)
})

it('sends the conditions that a view knows, no states at all among them', () => {
  logIn([])
  // The cast allows picked rows with little more than an id.
  const filter = {
    ...noReportFilter(),
    stateList: [],
    clientId: { id: 3, clientName: '' },
    supplierId: { id: 4 },
    reportBusinessTimeBegin: 5,
  } as unknown as ReturnType<typeof noReportFilter>
  const { businessTimeBegin, businessTimeEnd } = filter
  const days = { businessTimeBegin, businessTimeEnd }
  // Supplier 4 is missing from the result because this login may not know suppliers. The type 0
  // and the empty delivery dates drop out as well, but the empty list of states stays.
  expect(reportConditions(filter, ['cutBedTime'])).toEqual({ ...days, stateList: [], clientId: 3 })
  expect(reportConditions(filter, ['stateList', 'clientId', 'cutBedTime'])).toEqual(days)

  // The cutting range has a beginning of 5 and no end, so it is half filled until the field is
  // hidden.
  expect(reportFilterFault(filter, [])).toBe('请选择完整时间范围！')
  expect(reportFilterFault(filter, ['cutBedTime'])).toBeUndefined()
  expect(reportFilterFault({ ...filter, businessTimeEnd: '' }, [])).toBe('请选择下单日期！')
})

// Both the day and the share matter: 35% on day 4 is slow for a factory, 90% on day 2 is not. The
// shares also pin the rounding, to one decimal for a factory and two for all together.
it.each([
  [ofFactory, { firstBatchDays: 4, percentage: 0.35 }, '35%', true],
  [ofFactory, { firstBatchDays: 2, percentage: 0.9 }, '90%', false],
  [ofFactory, { firstBatchDays: 2, percentage: 0.12345 }, '12.3%', false],
  [ofAll, { firstBatchDays: 5, percentage: 0.05 }, '5%', true],
  [ofAll, { firstBatchDays: 3, percentage: 0.12345 }, '12.35%', false],
])('marks what came late in large part %#', (rowOf, bucket, share, isSlow) => {
  expect(rowOf({ inNumber: 1, ...bucket })).toMatchObject({ share, isSlow })
})

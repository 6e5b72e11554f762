/*
 * Checks how a picked date range is corrected, which message goes with the correction, and which
 * ranges pass untouched. Date texts become whole-day bounds, go through `checkDateRange` and are
 * compared with the range and toast expected. The `free` rule lets crossed ranges through, so
 * `crossedRange` is tried on the same bounds.
 */
import { expect, it, test } from 'vitest'
import { checkDateRange, crossedRange, type DateRange, type DateRangeRule } from './dateRange'
import { endOfDay, startOfDay } from './dates'

const days = (begin: string, end: string): DateRange => ({ begin: startOfDay(begin), end: endOfDay(end) })

const TOO_LONG = '查询时间范围不能超过366天，已将查询结束时间调前'
const CROSSED = '查询的开始时间不能晚于结束时间，已将查询结束时间调后'

// The end is the last millisecond of 31 December, so the difference stays just under 366 days; one
// day more is too long.
it('keeps a range of 366 days', () => {
  const range = days('2024-01-01', '2024-12-31')
  expect(checkDateRange(range, 'end')).toEqual(range)
})

it('moves the begin next to an end that makes the range too long or crosses it', () => {
  expect(checkDateRange(days('2024-01-01', '2025-01-01'), 'end')).toEqual({
    ...days('2024-12-31', '2025-01-01'),
    toast: '查询时间范围不能超过366天，已将查询开始时间调后',
  })
  expect(checkDateRange(days('2024-03-10', '2024-03-01'), 'end')).toEqual({
    ...days('2024-02-29', '2024-03-01'),
    toast: '查询的开始时间不能晚于结束时间，已将查询开始时间调前',
  })
})

test.each<[DateRangeRule, string, string]>([
  ['crossedFirst', CROSSED, CROSSED],
  ['lengthFirst', CROSSED, TOO_LONG],
  ['lengthOnly', TOO_LONG, TOO_LONG],
])('%s says what it did', (rule, whenCrossed, whenBoth) => {
  expect(checkDateRange(days('2024-03-20', '2024-03-10'), 'begin', rule)).toEqual({
    ...days('2024-03-20', '2024-03-21'),
    toast: whenCrossed,
  })
  // Crossed and about two years apart, so both complaints apply and the rule decides which is
  // told; the next range is only too long.
  expect(checkDateRange(days('2026-03-20', '2024-03-10'), 'begin', rule).toast).toBe(whenBoth)
  expect(checkDateRange(days('2022-03-20', '2024-03-10'), 'begin', rule).toast).toBe(TOO_LONG)
})

it('moves and says nothing while dates are picked that are only checked on confirming', () => {
  const crossed = days('2026-03-20', '2024-03-10')
  expect(checkDateRange(crossed, 'begin', 'free')).toEqual(crossed)
  expect(crossedRange(crossed.begin, crossed.end)).toBe('开始时间不能大于结束时间！')
  expect(crossedRange(crossed.end, crossed.begin)).toBeUndefined()
  expect(crossedRange(crossed.begin, '')).toBeUndefined()
})

it('leaves a range alone that is open', () => {
  expect(checkDateRange({ begin: startOfDay(), end: '' }, 'begin')).toEqual({ begin: startOfDay(), end: '' })
})

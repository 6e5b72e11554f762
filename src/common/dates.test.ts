/*
 * Checks formatting, day counting and filter bounds against a fixed clock and time zone. Both are
 * set up before the tests, because the helpers read the current time and work in local time. The
 * expected values hold only for that moment in Shanghai.
 */
import { afterAll, beforeAll, beforeEach, expect, it, test, vi } from 'vitest'
import {
  calcTimeToDay,
  endOfDay,
  formatDateTimeSep,
  formatTime,
  getBeforeNumDay,
  getCalendarDayDiff,
  getMonthsAgoStart,
  getMonthToDateRange,
  getRecentDateRange,
  getRecentDaysRange,
  keepDateWithNowTime,
  parseDateOnly,
  startOfDay,
  timeOrDash,
  toUtc8DayRange,
} from './dates'

const HOUR = 3_600_000

beforeAll(() => void vi.stubEnv('TZ', 'Asia/Shanghai'))
afterAll(() => void vi.unstubAllEnvs())
// Two days after a leap day, so counting back crosses 29 February. The seconds and milliseconds
// matter to the test that stamps a day.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2024-03-02T15:30:45.678+08:00') }))

// `hh` is the 12-hour clock, so 15 becomes 03. Zero counts as no date, not as 1970.
test.each([
  ['2024-05-01', 'YYYY.MM.DD HH:mm', '2024.05.01 00:00'],
  ['2024-05-01 15:04:05', 'YYMMDDhhmmss', '240501030405'],
  [1714521600000, undefined, '2024-05-01 08:00'],
  [0, undefined, ''],
  [null, undefined, ''],
  ['soon', undefined, ''],
])('%s in %s is "%s"', (value, pattern, text) => {
  expect(formatTime(value, pattern)).toBe(text)
})

it('shows times', () => {
  expect(timeOrDash('')).toBe('-')
  expect(formatDateTimeSep(new Date(), '/')).toBe('2024/03/02 15:30')
})

// Rounding is upward: 25 hours are 1.04 days and give 2, -60 hours are -2.5 and give -2. `toBe`
// tells -0 from 0, which matters for -12.
test.each([
  [25, 2],
  [1, 1],
  [-12, 0],
  [-60, -2],
])('a time %i hours ahead leaves %i days', (hours, days) => {
  expect(calcTimeToDay(Date.now() + hours * HOUR)).toBe(days)
})

test.each([
  ['2024-05-02 23:59:00', '2024-05-02 00:01:00', 0],
  ['2024-05-03 00:01:00', '2024-05-02 23:59:00', 1],
  ['2024-02-28', '2024-03-01', -2],
])('%s is that many calendar days after %s: %i', (a, b, days) => {
  expect(getCalendarDayDiff(a, b)).toBe(days)
})

it('counts ranges back from today', () => {
  expect(getRecentDateRange()).toEqual({
    start: { name: '2024-02-01', code: startOfDay('2024-02-01') },
    end: { name: '2024-03-02', code: startOfDay('2024-03-03') - 1 },
  })
  expect(getRecentDaysRange(3, true)).toEqual(['2024-02-29', '2024-03-02'])
  expect(getRecentDaysRange()).toEqual([parseDateOnly(), parseDateOnly()])
  expect(getMonthToDateRange(true)).toEqual(['2024-03-01', '2024-03-02'])
  expect(getBeforeNumDay(2, 'YYYY-MM-DD HH:mm')).toBe('2024-02-29 15:30')
})

it('lets a day that the month lacks run over', () => {
  // Months count from 0, so this is 31 March; 31 February 2023 runs over to 3 March.
  vi.setSystemTime(new Date(2023, 2, 31, 12))
  expect(getMonthsAgoStart(1)).toBe(startOfDay('2023-03-03'))
})

it('stamps a chosen day with the current time', () => {
  expect(keepDateWithNowTime('2024-01-31')).toEqual(new Date('2024-01-31T15:30:45.000+08:00'))
})

// Midnight in China is 16:00 UTC the day before. The end bound is midnight after the last day, so
// 31 May gives 16:00 UTC on that day.
it('asks the server for whole days in China', () => {
  expect(JSON.stringify(toUtc8DayRange(startOfDay('2024-05-01'), endOfDay('2024-05-31')))).toBe(
    '["2024-04-30T16:00:00.000Z","2024-05-31T16:00:00.000Z"]',
  )
  expect(toUtc8DayRange('2024-05-01', '2024-05-01', 'YYYY-MM-DD HH:mm')).toEqual([
    '2024-05-01 00:00',
    '2024-05-02 00:00',
  ])
})

it('leaves a bound open that is not set', () => {
  expect(toUtc8DayRange('', undefined)).toEqual([null, null])
  expect(toUtc8DayRange('', undefined, 'YYYY-MM-DD')).toEqual(['', ''])
})

import dayjs from 'dayjs'

/** A date, a time in milliseconds, or a text "YYYY-MM-DD" or "YYYY-MM-DD HH:mm:ss" in local time. */
type DateInput = Date | number | string

/** An empty text, null or nothing is no date. */
export type OptionalDate = DateInput | null | undefined

const HOUR = 3_600_000
/** In milliseconds. */
export const DAY = 24 * HOUR
const DAY_PATTERN = 'YYYY-MM-DD'

export function formatTime(value: OptionalDate, pattern = 'YYYY-MM-DD HH:mm', emptyText = '') {
  const time = dayjs(value || null)
  return time.isValid() ? time.format(pattern) : emptyText
}

/** As lists and details show a time: "-" when there is none. */
export function timeOrDash(value: OptionalDate, pattern?: string) {
  return formatTime(value, pattern, '-')
}

export function formatDateTimeSep(date: OptionalDate, separator: string) {
  return formatTime(date, `${['YYYY', 'MM', 'DD'].join(separator)} HH:mm`)
}

export function startOfDay(date?: DateInput) {
  return dayjs(date).startOf('day').valueOf()
}

export function endOfDay(date?: DateInput) {
  return dayjs(date).endOf('day').valueOf()
}

/** 00:00 UTC of the local calendar day. */
export function parseDateOnly(date: OptionalDate = Date.now()) {
  return new Date(formatTime(date, DAY_PATTERN))
}

/** That day at the current time, as editors send business times. */
export function keepDateWithNowTime(date: DateInput) {
  return dayjs(`${formatTime(date, DAY_PATTERN)} ${dayjs().format('HH:mm:ss')}`).toDate()
}

/** Days from b to a, with fraction. */
export function getDayDiff(a: DateInput, b: DateInput) {
  return (dayjs(a).valueOf() - dayjs(b).valueOf()) / DAY
}

export { getDayDiff as dayDiff }

export function getAbsDayDiff(a: DateInput, b: DateInput) {
  return Math.abs(getDayDiff(a, b))
}

/** Whole calendar days from b to a, whatever the times of day. */
export function getCalendarDayDiff(a: DateInput, b: DateInput) {
  return getDayDiff(parseDateOnly(a), parseDateOnly(b))
}

/** Whole days left until a time, rounded up. */
export function calcTimeToDay(time: DateInput) {
  // Adding 0 turns -0 into 0.
  return Math.ceil(getDayDiff(time, Date.now())) + 0
}

/** Now, that many days ago. */
export function getBeforeNumDay(days?: number): Date
export function getBeforeNumDay(days: number, pattern: string): string
export function getBeforeNumDay(days = 0, pattern?: string) {
  const day = dayjs().subtract(days, 'day')
  return pattern ? day.format(pattern) : day.toDate()
}

/** 00:00 on the day that many months ago; a day that the month lacks runs over into the next. */
export function getMonthsAgoStart(months = 0) {
  const now = new Date()
  return new Date(now.getFullYear(), now.getMonth() - months, now.getDate()).getTime()
}

interface NamedDate {
  /** "YYYY-MM-DD". */
  name: string
  /** Milliseconds. */
  code: number
}

export interface NamedDateRange {
  start: NamedDate
  end: NamedDate
}

function named(time: number): NamedDate {
  return { name: formatTime(time, DAY_PATTERN), code: time }
}

/** From the start of the day that many days ago to the end of today. */
export function getRecentDateRange(days = 30): NamedDateRange {
  return { start: named(startOfDay(Date.now() - days * DAY)), end: named(endOfDay()) }
}

/** That many calendar days, today included. */
export function getRecentDaysRange(days?: number, asText?: false): [Date, Date]
export function getRecentDaysRange(days: number, asText: true): [string, string]
export function getRecentDaysRange(days = 1, asText = false) {
  const range = [getBeforeNumDay(days - 1), new Date()]
  return range.map(day => (asText ? formatTime(day, DAY_PATTERN) : parseDateOnly(day)))
}

/** From the first of this month to today. */
export function getMonthToDateRange(asText?: false): [Date, Date]
export function getMonthToDateRange(asText: true): [string, string]
export function getMonthToDateRange(asText = false) {
  const first = dayjs().startOf('month')
  return asText ? [first.format(DAY_PATTERN), dayjs().format(DAY_PATTERN)] : [first.toDate(), parseDateOnly()]
}

/**
 * The bounds of a date filter as the servers want them: from 00:00 on the first day to 00:00 after the last, in
 * China. A bound that is not set stays open.
 */
export function toUtc8DayRange(begin: OptionalDate, end: OptionalDate): [Date | null, Date | null]
export function toUtc8DayRange(begin: OptionalDate, end: OptionalDate, pattern: string): [string, string]
export function toUtc8DayRange(begin: OptionalDate, end: OptionalDate, pattern?: string) {
  const bound = (date: OptionalDate, hours: number) =>
    date ? new Date(parseDateOnly(date).getTime() + hours * HOUR) : null
  const range = [bound(begin, -8), bound(end, 16)]
  return pattern ? range.map(time => formatTime(time, pattern)) : range
}

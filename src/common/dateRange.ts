import dayjs from 'dayjs'
import { MAXDIFFDAY } from './constants'
import { endOfDay, getAbsDayDiff, getRecentDateRange, startOfDay } from './dates'

/** The first millisecond of a day as begin, the last as end; or empty. */
type Bound = number | ''

export interface DateRange {
  begin: Bound
  end: Bound
}

/** From the start of the day that many days ago to the end of today. Taken at each load: screens live for days. */
export function lastDays(days: number) {
  const { start, end } = getRecentDateRange(days)
  return { begin: start.code, end: end.code } satisfies DateRange
}

/**
 * How a filter treats a range that is too long or whose begin lies after its end. The first three move the end that
 * was not picked next to the picked one and differ in what they say of a crossed range:
 * - `crossedFirst`: that it was crossed
 * - `lengthFirst`: that it was too long if it was that too, else that it was crossed
 * - `lengthOnly`: always that it was too long
 * - `free` takes what is picked: any length will do, and `crossedRange` refuses a crossed one on confirming.
 */
export type DateRangeRule = 'crossedFirst' | 'lengthFirst' | 'lengthOnly' | 'free'

/** The text when a bound is missing: `<FilterPanel :check="missingRange">`. */
export function missingRange({ begin, end }: DateRange, text = '请选择业务时间！') {
  return begin === '' || end === '' ? text : undefined
}

/** The text when the begin lies after the end. */
export function crossedRange(begin: Bound, end: Bound, text = '开始时间不能大于结束时间！') {
  return begin !== '' && end !== '' && begin > end ? text : undefined
}

const TOASTS = {
  begin: {
    tooLong: `查询时间范围不能超过${MAXDIFFDAY}天，已将查询结束时间调前`,
    crossed: '查询的开始时间不能晚于结束时间，已将查询结束时间调后',
  },
  end: {
    tooLong: `查询时间范围不能超过${MAXDIFFDAY}天，已将查询开始时间调后`,
    crossed: '查询的开始时间不能晚于结束时间，已将查询开始时间调前',
  },
}

/** The range as it may stand after one end was picked, and what to tell the user about it. */
export function checkDateRange(
  { begin, end }: DateRange,
  picked: keyof DateRange,
  rule: DateRangeRule = 'crossedFirst',
): DateRange & { toast?: string } {
  if (begin === '' || end === '' || rule === 'free') return { begin, end }
  const crossed = begin > end
  const tooLong = getAbsDayDiff(begin, end) > MAXDIFFDAY
  if (!crossed && !tooLong) return { begin, end }

  const sayCrossed = crossed && (rule === 'crossedFirst' || (rule === 'lengthFirst' && !tooLong))
  const toast = TOASTS[picked][sayCrossed ? 'crossed' : 'tooLong']
  return picked === 'begin'
    ? { begin, end: endOfDay(dayjs(begin).add(1, 'day').valueOf()), toast }
    : { begin: startOfDay(dayjs(end).subtract(1, 'day').valueOf()), end, toast }
}

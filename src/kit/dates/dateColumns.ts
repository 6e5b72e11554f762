/** The smallest unit to pick. */
export type DatePrecision = 'month' | 'day' | 'minute'

const UNITS = ['年', '月', '日', '时', '分']
const COLUMNS = { month: 2, day: 3, minute: 5 }
const DAY = 2

/** Year, month from 1 on, day, hour, minute. */
export type DateParts = readonly number[]

export function partsOfDate(date: Date): DateParts {
  return [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()]
}

export function dateOfParts([year = 0, month = 1, day = 1, hour = 0, minute = 0]: DateParts) {
  return new Date(year, month - 1, day, hour, minute)
}

function daysInMonth([year = 0, month = 1]: DateParts) {
  return new Date(year, month, 0).getDate()
}

/** What the wheels offer from the first day to the last, and the wanted parts moved to what they offer. */
export function dateColumns(wanted: DateParts, precision: DatePrecision, first: Date, last: Date) {
  const firstParts = partsOfDate(first)
  const lastParts = partsOfDate(last)
  const parts: number[] = []
  const columns = UNITS.slice(0, COLUMNS[precision]).map((unit, index) => {
    const startsAt = (bound: DateParts) => index <= DAY && parts.every((part, i) => part === bound[i])
    const lowest = (startsAt(firstParts) ? firstParts : [0, 1, 1, 0, 0])[index] ?? 0
    const highest = (startsAt(lastParts) ? lastParts : [9999, 12, daysInMonth(parts), 23, 59])[index] ?? 0
    parts.push(Math.min(Math.max(wanted[index] ?? 0, lowest), highest))
    return Array.from({ length: highest - lowest + 1 }, (_, offset) => {
      const value = lowest + offset
      return { value, text: (index > DAY ? String(value).padStart(2, '0') : value) + unit }
    })
  })
  return { parts, columns }
}

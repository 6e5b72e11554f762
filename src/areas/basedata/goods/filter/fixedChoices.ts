import type { Entry } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { fixedList } from '@/kit/dictionary/fixedList'

const FIRST_YEAR = 2010

/** From the year after next back; the second half of a year is the year plus 0.5. */
export function halfYears(thisYear = new Date().getFullYear()): Entry[] {
  const years = Array.from({ length: thisYear + 3 - FIRST_YEAR }, (_, index) => thisYear + 2 - index)
  return [
    { id: 0, name: '全部年份' },
    ...years.flatMap(year => [
      { id: year + 0.5, name: `${year}年下` },
      { id: year, name: `${year}年上` },
    ]),
  ]
}

export const YearPicker = dictionaryPicker(fixedList('年份', halfYears))

/** The picker of a sex, among what its form offers. */
export const genderPicker = (...names: [name: string, id: number][]) =>
  dictionaryPicker(fixedList('性别', () => names.map(([name, id]) => ({ name, id })), { search: '性别名称' }))

export const GenderPicker = genderPicker(['全部性别', 0], ['男装', 1], ['女装', 2])

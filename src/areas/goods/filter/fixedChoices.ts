/*
 * Builds the pickers for half years and for sexes from lists made in code, each headed by an entry
 * with id 0, the value goodsFilterQuery also sends when nothing is chosen.
 */
import type { Entry } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { fixedList } from '@/kit/dictionary/fixedList'

const FIRST_YEAR = 2010

/** From the year after next back; the second half of a year is the year plus 0.5. */
export function halfYears(thisYear = new Date().getFullYear()): Entry[] {
  // For 2025 the length is 18, from 2027 down to 2010.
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

const GENDERS: Entry[] = [
  { id: 0, name: '全部性别' },
  { id: 1, name: '男装' },
  { id: 2, name: '女装' },
]
export const GenderPicker = dictionaryPicker(fixedList('性别', () => GENDERS, { search: '性别名称' }))

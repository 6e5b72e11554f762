/*
 * Describes the dictionary of ranges, using its endpoints unchanged and no fields of its own, and
 * derives the picker from it.
 */
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { rangeEndpoints, type Range } from './dictionaries.api'

export const ranges: Dictionary<Range> = {
  noun: '波段',
  right: 'rangesEdit',
  calls: rangeEndpoints,
  texts: { deleted: '删除成功！' },
}

export const RangePicker = dictionaryPicker(ranges)

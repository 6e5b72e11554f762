/*
 * Describes seasons to the dictionary kit and derives their picker from that description.
 */
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField, remarkField } from '@/kit/dictionary/fields'
import { codeFields } from './codeFields'
import { seasonEndpoints, type Season } from './dictionaries.api'

export const seasons: Dictionary<Season> = {
  noun: '季节',
  right: 'seasonEdit',
  calls: seasonEndpoints,
  // `codeFields` gives an empty array unless the number rule uses `seasonCode`, so the spread then
  // adds nothing.
  fields: () => [nameField('季节'), ...codeFields('seasonCode'), remarkField, orderField],
  texts: { deleted: '删除成功！' },
}

export const SeasonPicker = dictionaryPicker(seasons)

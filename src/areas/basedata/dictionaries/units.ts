/*
 * Describes units to the dictionary kit and derives their picker, with restrictions that depend on
 * the `type` of each record.
 */
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField, remarkField } from '@/kit/dictionary/fields'
import { unitEndpoints, type Unit } from './dictionaries.api'

const SYSTEM_UNIT = '系统单位，不可删除'

export const units: Dictionary<Unit> = {
  noun: '单位',
  right: 'unitEdit',
  calls: unitEndpoints,
  fields: ({ type }) => [
    nameField('单位', { readonly: Boolean(type) }),
    { ...remarkField, initial: type ? SYSTEM_UNIT : '' },
    orderField,
  ],
  // A `type` of 0 or none leaves the unit deletable; any other value gives the reason for refusal.
  undeletable: ({ type }) => (type ? SYSTEM_UNIT : undefined),
  keepsChoice: true,
}

export const UnitPicker = dictionaryPicker(units)

import { h, type Component, type VNode } from 'vue'
import type { PickerFieldProps } from '../picker/pickerField'
import type { Entry, ListedDictionary } from './dictionary'
import DictionaryPicker from './DictionaryPicker.vue'

interface PickerProps<Row extends Entry> extends PickerFieldProps {
  /** Of the list; 选择 and the noun unless told otherwise. */
  title?: string
  /** A single choice waits for a button at the foot. */
  footButton?: boolean
  /** Offers to tick everything. */
  selectAll?: boolean
  /** All of them are handed back as no choice: a filter then finds what has none of them, too. */
  allAsNone?: boolean
  /** Which records may be chosen; the enabled ones unless told otherwise. */
  offered?: (row: Row) => boolean
}

interface One<Row> {
  multiple?: false
  modelValue?: Row
  'onUpdate:modelValue'?: (choice: Row | undefined) => void
}

interface Several<Row> {
  multiple: true
  modelValue?: Row[]
  'onUpdate:modelValue'?: (choice: Row[]) => void
}

/** The picker of one dictionary: `<SeasonPicker v-model="style.season" label="季节" />`. */
export function dictionaryPicker<Row extends Entry>(dictionary: ListedDictionary<Row>) {
  const picker = (props: PickerProps<Row> & (One<Row> | Several<Row>)): VNode =>
    h(DictionaryPicker as Component, { ...props, dictionary })
  // Listeners are among the props already.
  return Object.assign(picker, { inheritAttrs: false })
}

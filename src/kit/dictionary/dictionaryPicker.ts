import { defineAsyncComponent } from 'vue'
import { pickerWith, type AnyPicker } from '../picker/pickerOf'
import type { Entry, ListedDictionary } from './dictionary'

interface Settings<Row extends Entry> {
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

const list = defineAsyncComponent(() => import('./DictionarySelect.vue'))

/** The picker of one dictionary: `<SeasonPicker v-model="style.season" label="季节" />`. */
export const dictionaryPicker = <Row extends Entry>(dictionary: ListedDictionary<Row>) =>
  pickerWith<AnyPicker<Settings<Row>, Row>>({ list, dictionary })

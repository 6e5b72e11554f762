import { defineAsyncComponent } from 'vue'
import { pickerWith, type OnePicker } from '../picker/pickerOf'
import type { Category, CategoryKind, ChosenCategory } from './category'

interface Settings {
  /** Of the list. */
  title?: string
}

const list = defineAsyncComponent(() => import('./CategorySelect.vue'))

/** The picker of one tree: `<CategoryPicker v-model="style.category" label="分类" />`. */
export const categoryPicker = <Row extends Category>(kind: CategoryKind<Row>) =>
  pickerWith<OnePicker<Settings, ChosenCategory<Row>>>({ list, kind })

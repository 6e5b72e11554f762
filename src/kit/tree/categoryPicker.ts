import { h, type Component, type VNode } from 'vue'
import type { PickerFieldProps } from '../picker/pickerField'
import type { Category, CategoryKind, ChosenCategory } from './category'
import CategoryPicker from './CategoryPicker.vue'

interface PickerProps<Row extends Category> extends PickerFieldProps {
  /** Of the list. */
  title?: string
  /** Nothing can be added on the spot. */
  noAdd?: boolean
  modelValue?: ChosenCategory<Row>
  'onUpdate:modelValue'?: (category: ChosenCategory<Row> | undefined) => void
}

/** The picker of one tree: `<CategoryPicker v-model="style.category" label="分类" />`. */
export function categoryPicker<Row extends Category>(kind: CategoryKind<Row>) {
  const picker = (props: PickerProps<Row>): VNode => h(CategoryPicker as Component, { ...props, kind })
  // Listeners are among the props already.
  return Object.assign(picker, { inheritAttrs: false })
}

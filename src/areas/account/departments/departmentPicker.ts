import { defineAsyncComponent } from 'vue'
import { pickerOf, pickerWith } from '@/kit/picker/pickerOf'
import type { PickerFieldProps } from '@/kit/picker/pickerField'
import type { ChosenDepartment } from './departmentTree'

export const DepartmentPicker = pickerOf(() => import('./DepartmentSelect.vue'))

interface Several extends PickerFieldProps {
  modelValue?: ChosenDepartment[]
  'onUpdate:modelValue'?: (departments: ChosenDepartment[]) => void
}
/** For several at once, with all below them. */
export const DepartmentsPicker = pickerWith<Several>({
  list: defineAsyncComponent(() => import('./DepartmentsSelect.vue')),
  multiple: true,
})

import { pickerOf } from '@/kit/picker/pickerOf'

export const DepartmentPicker = pickerOf(() => import('./DepartmentSelect.vue'))

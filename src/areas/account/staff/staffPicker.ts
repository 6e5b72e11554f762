/*
 * Makes the staff selection a picker whose component is imported on demand.
 */
import { pickerOf } from '@/kit/picker/pickerOf'

export const StaffPicker = pickerOf(() => import('./StaffSelect.vue'))

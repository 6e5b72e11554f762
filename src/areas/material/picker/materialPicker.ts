/*
 * Makes a picker of MaterialSelect.vue, which a dynamic import loads.
 */
import { pickerOf } from '@/kit/picker/pickerOf'

export const MaterialPicker = pickerOf(() => import('./MaterialSelect.vue'))

/*
 * Makes a picker of the warehouse list, loaded by dynamic import.
 */
import { pickerOf } from '@/kit/picker/pickerOf'

export const StorePicker = pickerOf(() => import('./StoreSelect.vue'), undefined, ['clearable'])

/*
 * Offers the design selection as a picker, its component imported on demand.
 */
import { pickerOf } from '@/kit/picker/pickerOf'

export const DesignPicker = pickerOf(() => import('./DesignSelect.vue'))

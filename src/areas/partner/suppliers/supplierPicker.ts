/*
 * Hands the shared picker a loader, so `SupplierSelect.vue` is imported only once that loader
 * runs.
 */
import { pickerOf } from '@/kit/picker/pickerOf'

export const SupplierPicker = pickerOf(() => import('./SupplierSelect.vue'))

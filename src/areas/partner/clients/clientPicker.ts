import { pickerOf } from '@/kit/picker/pickerOf'

export const ClientPicker = pickerOf(() => import('./ClientSelect.vue'))

import { pickerOf } from '@/kit/picker/pickerOf'

/** An account with an express company. */
export const LogisticsPicker = pickerOf(() => import('./logistics/LogisticsSelect.vue'))
/** Who sends, from the address book. */
export const SenderPicker = pickerOf(() => import('./addresses/AddressSelect.vue'))

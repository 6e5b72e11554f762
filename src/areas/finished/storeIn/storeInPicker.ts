import { pickerOf } from '@/kit/picker/pickerOf'

/** `<StoreInPicker v-model="form.storeIn" label="生产入库" />`; the choice is a whole row. */
export const StoreInPicker = pickerOf(
  () => import('./StoreInSelect.vue'),
  ({ ordersSn }) => ordersSn,
)

import { pickerOf } from '@/kit/picker/pickerOf'

/** `<StoreOutPicker v-model="form.storeOut" label="生产出库单" />`; the choice is a whole row. */
export const StoreOutPicker = pickerOf(
  () => import('./StoreOutSelect.vue'),
  ({ ordersSn }) => ordersSn,
)

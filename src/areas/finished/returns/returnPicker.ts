import { pickerOf } from '@/kit/picker/pickerOf'

/** `<ShipmentReturnPicker v-model="form.returned" label="出库退货" />`; the choice is a whole row. */
export const ShipmentReturnPicker = pickerOf(
  () => import('./ReturnSelect.vue'),
  ({ ordersSn }) => ordersSn,
)

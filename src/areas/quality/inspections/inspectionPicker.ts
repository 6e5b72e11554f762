import { pickerOf } from '@/kit/picker/pickerOf'

/** `<InspectionPicker v-model="repair.inspection" label="关联单据" />` */
export const InspectionPicker = pickerOf(
  () => import('./InspectionSelect.vue'),
  ({ ordersSn }) => ordersSn,
)

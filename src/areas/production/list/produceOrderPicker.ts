import { getProduceOrdersSn } from '@/store/produceOrderSn'
import { pickerOf } from '@/kit/picker/pickerOf'

/** `<ProduceOrderPicker v-model="form.order" label="生产单" />`; the choice is whole rows. */
export const ProduceOrderPicker = pickerOf(
  () => import('./ProduceOrderSelect.vue'),
  order => getProduceOrdersSn(order),
)

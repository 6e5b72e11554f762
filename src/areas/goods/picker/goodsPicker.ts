/*
 * Makes a picker that loads its list on demand and labels a style with its name, plus goodsSn if
 * it has one.
 */
import { pickerOf } from '@/kit/picker/pickerOf'

export const GoodsPicker = pickerOf(
  () => import('./GoodsSelect.vue'),
  ({ name, goodsSn }) => (goodsSn ? `${name}（${goodsSn}）` : name),
)

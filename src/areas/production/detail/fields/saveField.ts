import type { ProduceOrderHead } from '../../record/orderParts'
import { editProduceOrder, type ProduceOrderEdit } from '../../record/orderEdits.api'
import {
  editOrderBusinessTime,
  editOrderDepartment,
  editOrderOnlineSn,
  editOrderPayTime,
  editOrderStorehouse,
} from '../edits.api'

/** More than the field itself hangs on these. */
const OWN_CALLS: Partial<Record<keyof ProduceOrderHead, typeof editProduceOrder>> = {
  storehouseId: editOrderStorehouse,
  departmentId: editOrderDepartment,
  businessTime: editOrderBusinessTime,
  onlineSn: editOrderOnlineSn,
  payTime: editOrderPayTime,
}

/** Changes one field of an order; some changes bring more along than the head holds. */
export function saveField<Field extends keyof ProduceOrderHead>(
  ordersSn: string,
  field: Field,
  value: ProduceOrderHead[Field],
  beside?: Omit<ProduceOrderEdit, 'order'>,
) {
  const save = OWN_CALLS[field] ?? editProduceOrder
  return save({ body: { order: { ordersSn, [field]: value }, ...beside } })
}

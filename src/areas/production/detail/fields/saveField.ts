import { editProduceOrder, type ProduceOrderEdit } from '../../record/orderEdits.api'
import {
  editOrderBusinessTime,
  editOrderDepartment,
  editOrderOnlineSn,
  editOrderPayTime,
  editOrderStorehouse,
} from '../edits.api'

/** More hangs on these than the field itself. */
const OWN_CALLS: Record<string, typeof editProduceOrder> = {
  storehouseId: editOrderStorehouse,
  departmentId: editOrderDepartment,
  businessTime: editOrderBusinessTime,
  onlineSn: editOrderOnlineSn,
  payTime: editOrderPayTime,
}

/** Changes one field of an order, or what stands beside its head. */
export function saveField(
  ordersSn: string,
  field: string,
  value: unknown,
  beside?: Omit<ProduceOrderEdit, 'order'>,
) {
  const save = OWN_CALLS[field] ?? editProduceOrder
  return save({ body: { order: { ordersSn, ...(value !== undefined && { [field]: value }) }, ...beside } })
}

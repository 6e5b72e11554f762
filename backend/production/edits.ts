/*
 * Serves changes to orders that are already saved. Edits of the whole order and of single fields
 * share one function, while what is told of some materials goes through another. Where content
 * changes, it is rebuilt over the stored content first, because orders.change is handed the whole
 * object and parts left out would be missing from it.
 */
import {
  editMaterialsComplete,
  editMaterialsIssueState,
  editOrderBomState,
  editOrderBusinessTime,
  editOrderDepartment,
  editOrderOnlineSn,
  editOrderPayTime,
  editOrderStorehouse,
  getLinkedPurchaseState,
  hasMaterialPurchase,
} from '@/areas/production/detail/edits.api'
import { editProduceOrder, type ProduceOrderEdit } from '@/areas/production/record/orderEdits.api'
import type { OrderMaterial } from '@/areas/production/record/orderParts'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { figures } from '../books/books'
import { serve } from '../serve'
import { noteFees } from './fees'
import { orders } from './orders'
import { timeOf, withMaterials } from './saving'

const TIMES = ['deliveryTime', 'contractTime', 'payTime', 'businessTime'] as const
const { WAITACCEPT, REJECTACCEPT } = ORDER_STATUS

/** Changes what is sent, and leaves the rest of the order alone. */
function edit({ order: { ordersSn, ...fields }, ...content }: ProduceOrderEdit) {
  const order = orders.bySn(ordersSn)
  // Only times that were sent are converted. One left out must not appear here at all, or it would
  // overwrite the stored time.
  const times = TIMES.filter(field => fields[field] !== undefined).map(field => [
    field,
    timeOf(fields[field]),
  ])
  // Another factory is asked anew.
  const isAskedAnew = fields.supplierId && order.state === REJECTACCEPT
  // The order of the spreads matters: converted times replace the raw ones, and new content lies
  // over the old. withMaterials gets the merged content, so the materials are worked out for the
  // order as it will be, not as it was.
  orders.change(ordersSn, {
    ...fields,
    ...Object.fromEntries(times),
    ...(isAskedAnew && { state: WAITACCEPT }),
    content: {
      ...order.content,
      ...content,
      ...(content.materialList && withMaterials({ ...order.content, ...content }, order.goodsId, ordersSn)),
    },
  })
  // Comes after the change, because noteFees reads the fees from the stored order.
  if (content.processList) noteFees(ordersSn)
}

const right = { right: 'produceOrderSubmit' } as const
const byField = [
  editOrderStorehouse,
  editOrderDepartment,
  editOrderBusinessTime,
  editOrderOnlineSn,
  editOrderPayTime,
]
// The endpoints for single fields send the same shape with less in it, so one function and one
// right do for all six.
for (const change of [editProduceOrder, ...byField]) serve(change, ({ body }) => edit(body), right)

serve(editOrderBomState, ({ body: { ordersSn, bomState } }) => void orders.change(ordersSn, { bomState }))
// Any booked purchase figure counts, whatever its number.
serve(
  hasMaterialPurchase,
  ({ query: { ordersSn } }) => figures.rows({ ordersSn, field: 'purchaseNumber' }).length > 0,
)
// No inventory system is linked.
serve(getLinkedPurchaseState, () => null)

/** What users tell of some materials of an order. */
function tell(ordersSn: string, materialSkuIds: number[], told: Partial<OrderMaterial>) {
  const { content } = orders.bySn(ordersSn)
  // Makes new lines instead of changing the stored ones; an id that is not on the order has no
  // effect.
  const materialList = content.materialList.map(line =>
    materialSkuIds.includes(line.materialSkuId) ? { ...line, ...told } : line,
  )
  orders.change(ordersSn, { content: { ...content, materialList } })
}
serve(
  editMaterialsComplete,
  ({ body: { ordersSn, materialSkuIds, isComplete } }) => tell(ordersSn, materialSkuIds, { isComplete }),
  right,
)
serve(
  editMaterialsIssueState,
  ({ body: { ordersSn, materialSkuIds, issueState } }) => tell(ordersSn, materialSkuIds, { issueState }),
  right,
)

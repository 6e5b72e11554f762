/*
 * Builds what a list shows of a production order without storing anything derived. `header` looks
 * up the names behind the ids an order holds, and `orderRow` puts on top of it the sums from the
 * books, the cut beds and the progress of the nodes. Since it all is read anew with each call, a
 * row follows the books at once. On loading, it also tells clients and suppliers how to find out
 * whether an order still uses them.
 */
import type { ProduceOrderRow } from '@/areas/production/record/produceOrder'
import { figures } from '../books/books'
import { styles } from '../goods/styles'
import { departments } from '../organisation/departments'
import { staffName } from '../organisation/staff'
import { clients } from '../partner/clients'
import { suppliers } from '../partner/suppliers'
import { cuts } from '../ticket/tickets'
import { storehouses } from '../warehouses/storehouses'
import { nodesProgress, wholeProgress } from './nodeFigures'
import { orders, sumNumber, type StoredOrder } from './orders'
import { orderTypes } from './orderTypes'

clients.usedBy('生产单', ({ id: clientId }) => orders.where({ clientId }).length > 0)
suppliers.usedBy('生产单', ({ id: supplierId }) => orders.where({ supplierId }).length > 0)

export function header(order: StoredOrder) {
  // The style has to exist, as its fields are read directly. The other lookups go through `?.`, so
  // an order without a supplier or department just leaves that name undefined.
  const style = styles.get(order.goodsId)
  const storehouse = storehouses.find(order.storehouseId)
  return {
    ...order,
    // Too much for a list.
    content: undefined,
    goodsSn: style.goodsSn,
    goodsName: style.name,
    goodsImgUrl: style.goodsImgUrl,
    orderTypeName: orderTypes.find(order.orderType)?.name,
    storehouseName: storehouse?.name,
    storehouseType: storehouse?.type,
    materialStorehouseName: storehouses.find(order.materialStorehouseId)?.name,
    supplierName: suppliers.find(order.supplierId)?.supplierName,
    departmentName: departments.find(order.departmentId)?.name,
    managerName: staffName(order.managerId),
    follower: staffName(order.followerId),
    patternDesignerName: staffName(order.patternDesignerId),
    pmcUserName: staffName(order.pmcUserId),
    purchaseUserName: staffName(order.purchaseUserId),
    clientName: clients.find(order.clientId)?.clientName,
    handlerName: staffName(order.handlerId),
  }
}

export function orderRow(order: StoredOrder): ProduceOrderRow {
  const { ordersSn } = order
  // Adds up `number` over the book rows of this order that carry the given field.
  const sum = (field: string) => figures.sum('number', { ordersSn, field })
  // Kept apart because `isCutBed` hangs on it too: an order whose cuts add up to 0 counts as not
  // cut, whatever `bedNumbers` lists.
  const sumCutBedNumber = sum('cutBedNumber')
  const workProcessList = nodesProgress(order)
  return {
    ...header(order),
    sumNumber: sumNumber(order),
    sumCutBedNumber,
    sumStoreInNumber: sum('storeInNumber'),
    isCutBed: sumCutBedNumber > 0,
    bedNumbers: cuts.where({ produceOrdersSn: ordersSn }).map(({ bedNumber }) => ({ bedNumber })),
    purchaseOrderNumber: new Set(figures.rows({ ordersSn, field: 'purchaseNumber' }).map(({ sn }) => sn))
      .size,
    reworkNumber: sum('reworkNumber'),
    produceProgress: wholeProgress(workProcessList),
    workProcessList,
  }
}

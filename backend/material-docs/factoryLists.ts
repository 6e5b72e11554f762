/*
 * Lists the factory orders of one kind: filtered on the stored order, sorted, turned into rows,
 * then filtered by state, searched and cut into a page. Paging comes last, so it covers matching
 * rows only.
 */
import type { FactoryOrderQuery } from '@/areas/material-docs'
import type { Paging } from '@/api/reply'
import { between, fits, newestFirst, page, search } from '../collection'
import { materials } from '../material/materials'
import { storehouses } from '../warehouses/storehouses'
import { factoryOrderRow } from './factoryRows'
import { factoryOrders, type FactoryOrder } from './factoryOrders'

/**
 * A filter left undefined lets each order through. The supplier matches if either warehouse, the
 * giving or the receiving one, belongs to it.
 */
const isWanted =
  ({ supplierId, deliveryType, ...query }: FactoryOrderQuery) =>
  (order: Readonly<FactoryOrder>) => {
    const places = [order.outStorehouseId, order.inStorehouseId].map(id => storehouses.get(id).supplierId)
    return (
      fits(order, query, 'ordersSn', 'outStorehouseId', 'inStorehouseId', 'handlerId') &&
      (supplierId === undefined || places.includes(supplierId)) &&
      (deliveryType === undefined || deliveryType === order.orderDeliveryInfo.deliveryType) &&
      between(order.businessTime, query.businessTimeBegin, query.businessTimeEnd)
    )
  }

export function factoryOrderList(kind: number, query: FactoryOrderQuery, paging: Paging) {
  const rows = factoryOrders
    .where({ kind })
    .filter(isWanted(query))
    .toSorted(newestFirst)
    .map(order => {
      // Material names are joined into one text so that the search key can find an order by what
      // it contains.
      const names = order.lines.map(({ materialId }) => materials.get(materialId).name)
      // The state is compared on the finished row, so the filter agrees with what the list shows.
      return { ...factoryOrderRow(order), businessSn: order.businessSn, names: names.join(' ') }
    })
    .filter(({ state }) => query.state === undefined || query.state === state)
  return page(search(rows, query.searchKey, 'ordersSn', 'businessSn', 'names', 'remark'), paging)
}

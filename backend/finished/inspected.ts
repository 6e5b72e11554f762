/*
 * Tells the quality inspection what there is to inspect in a store-in or a returned shipment,
 * given its number.
 */
import { INSPECTED } from '@/areas/quality/inspections/inspection'
import { orders } from '../production/orders'
import { describeInspected } from '../quality/sources'
import { goodsFacts } from '../goods/facts'
import { returns } from './returns'
import { storeIns } from './storeIns'

describeInspected(INSPECTED.STORE_IN, sn => {
  // Style and supplier come from the production order behind the store-in.
  const { produceOrdersSn: ordersSn, storehouseId, lines } = storeIns.bySn(sn)
  const { goodsId, supplierId } = orders.bySn(ordersSn)
  return { goodsId, ordersSn, supplierId, storehouseId, lines }
})
/** Of several styles the first is looked at. */
describeInspected(INSPECTED.SHIPMENT_RETURN, sn => {
  const { inStorehouseId: storehouseId, lines } = returns.bySn(sn)
  const [first] = lines
  // A return without lines gives style 0 and no lines.
  const goodsId = first ? goodsFacts(first.skuId).goodsId : 0
  return {
    goodsId,
    storehouseId,
    lines: lines.filter(({ skuId }) => goodsFacts(skuId).goodsId === goodsId),
  }
})

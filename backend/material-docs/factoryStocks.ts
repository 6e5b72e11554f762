/*
 * Answers, SKU by SKU, how much material stands behind an issue or a recovery that is being
 * written. Issues read a ready total from the figures, whereas recoveries gather submitted factory
 * orders and pickings and add up the progress of their stock records. Both finish with what the
 * warehouses hold at the moment.
 */
import type { IssueStockQuery, RecoveryStockQuery } from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { PICK_ORDER_TYPE } from '@/common/states/documentStates'
import { figures, materialRecords, materialStock } from '../books/books'
import { SUBMITTED } from '../books/Documents'
import { countsOf } from '../books/lines'
import type { Progress } from '../books/progress'
import { factoryOrders } from './factoryOrders'
import { pickings, produceSnOf } from './pickings'

const lyingIn = (storehouseId: number) => (skuId: number) =>
  materialStock.sum('number', { skuId, storehouseId })

/** What has been issued for the production order, and what lies in the two warehouses. */
export function issueStocks({ materialSkuIds, businessSn, ...places }: IssueStockQuery) {
  // An absent warehouse gives no function, so its number stays undefined and differs from a real
  // stock of 0.
  const stockAt = (id?: number) => (id ? lyingIn(id) : undefined)
  const [out, into] = [stockAt(places.outStorehouseId), stockAt(places.inStorehouseId)]
  return materialSkuIds.map(materialSkuId => ({
    materialSkuId,
    issueNumber: businessSn
      ? figures.sum('number', { ordersSn: businessSn, field: 'issueNumber', materialSkuId })
      : undefined,
    outStorehouseNumber: out?.(materialSkuId),
    inStorehouseNumber: into?.(materialSkuId),
  }))
}

/**
 * Lines of all documents are flattened before counting, so a SKU that came with two issues, 10 and
 * 20, counts as 30.
 */
const moved = (documents: readonly { ordersSn: string }[], lines: (progress: Progress) => Progress['out']) =>
  countsOf(documents.flatMap(({ ordersSn }) => lines(materialRecords.progress(ordersSn))))

/** What has come to the factory, what production took of it, and what is promised to come back. */
export function recoveryStocks({ materialSkuIds, businessSn, outStorehouseId }: RecoveryStockQuery) {
  // Without a production order every document passes, and the sums cover the whole warehouse.
  const isFor = (sn?: string) => !businessSn || sn === businessSn
  const orders = factoryOrders.where({ state: SUBMITTED }).filter(order => isFor(order.businessSn))
  // Pickings are matched through produceSnOf, because the businessSn of a return names its
  // picking, not the production order.
  const picked = pickings
    .where({ storehouseId: outStorehouseId, state: SUBMITTED })
    .filter(picking => isFor(produceSnOf(picking)))
  // Material on its way out counts as gone: 30 out and 20 waiting make 50. What comes in counts
  // only once it has arrived.
  const leaving = ({ out, waitOut }: Progress) => [...out, ...waitOut]
  const arrived = ({ in: into }: Progress) => into
  // The recovery's source is the factory warehouse, hence issues are matched by where they went
  // and recoveries by where they left.
  const received = orders.filter(
    ({ kind, inStorehouseId }) => kind === SOURCE.ISSUE && inStorehouseId === outStorehouseId,
  )
  const returned = orders.filter(
    order => order.kind === SOURCE.RECOVERY && order.outStorehouseId === outStorehouseId,
  )
  const ofType = (type: number) => picked.filter(({ orderType }) => orderType === type)

  // Worked out once, ahead of the loop over the SKUs, since each sum walks through the progress of
  // many documents.
  const sums = {
    sumIssueInNumber: moved(received, arrived),
    sumPickNumber: moved(ofType(PICK_ORDER_TYPE.PICK), leaving),
    sumRefundNumber: moved(ofType(PICK_ORDER_TYPE.RETURN), arrived),
    sumRecoveryNumber: moved(returned, leaving),
  }
  const stock = lyingIn(outStorehouseId)
  return materialSkuIds.map(materialSkuId => ({
    materialSkuId,
    sumIssueInNumber: sums.sumIssueInNumber.of(materialSkuId),
    sumPickNumber: sums.sumPickNumber.of(materialSkuId),
    sumRefundNumber: sums.sumRefundNumber.of(materialSkuId),
    sumRecoveryNumber: sums.sumRecoveryNumber.of(materialSkuId),
    outStorehouseNumber: stock(materialSkuId),
  }))
}

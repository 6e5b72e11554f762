/*
 * Turns a stored factory order into the row of a list and the content of its detail view. Names
 * come from the warehouse and staff registers, while state and open quantities are worked out from
 * the stock records' progress on every call. The detail builds on the row, then joins each line
 * with its material facts, its movements and its pre-cut number.
 */
import type { FactoryOrderDetail, FactoryOrderLine, FactoryOrderRow } from '@/areas/material-docs'
import { materialUses, preCutNumber } from '@/areas/material-docs/precut/preCut'
import { SOURCE } from '@/areas/warehouse-docs'
import { materialRecords } from '../books/books'
import { REVOKED, SUBMITTED } from '../books/Documents'
import { countsOf, sumOf } from '../books/lines'
import { transferState } from '../books/progress'
import type { Side } from '../books/StoreRecords'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { orders } from '../production/orders'
import { materialPerPiece } from '../production/perPiece'
import { storehouses } from '../warehouses/storehouses'
import { materialFacts } from '../warehouse-docs/materialFacts'
import type { FactoryOrder } from './factoryOrders'

export function factoryOrderRow(order: Readonly<FactoryOrder>): FactoryOrderRow {
  const { ordersSn, state, businessTime, remark, outStorehouseId, inStorehouseId } = order
  // One snapshot of the progress feeds the state and both open sums. Only a submitted order takes
  // its state from it; in other states the stored one is shown.
  const progress = materialRecords.progress(ordersSn)
  return {
    ordersSn,
    state: state === SUBMITTED ? transferState(progress) : state,
    outStorehouseName: storehouses.get(outStorehouseId).name,
    inStorehouseName: storehouses.get(inStorehouseId).name,
    sumNumber: sumOf(order.lines),
    sumWoutNumber: sumOf(progress.waitOut),
    sumWinNumber: sumOf(progress.waitIn),
    handler: staffName(order.handlerId),
    businessTime,
    remark,
  }
}

export function factoryLine({ materialSkuId, number }: { materialSkuId: number; number: number }) {
  // The specs are taken out of the facts so that they appear only under the name the line type
  // expects.
  const { specs: materialSkuPropertyList, ...facts } = materialFacts(materialSkuId)
  return { ...facts, materialSkuPropertyList, number } satisfies FactoryOrderLine
}

/** What has become of each line. */
function movesOf({ ordersSn, state }: Readonly<FactoryOrder>) {
  // Progress and pending are read once per order; the function returned only looks up a SKU, so a
  // long order costs no further reads.
  const { waitOut, waitIn } = materialRecords.progress(ordersSn)
  // In other states, such as a draft, pending is not asked and the terminated numbers are counted
  // from an empty list.
  const isKnown = state === SUBMITTED || state === REVOKED
  const givenUp = (side: Side) => countsOf(isKnown ? materialRecords.pending(side, ordersSn).givenUp : [])
  const [out, into, endedOut, endedIn] = [countsOf(waitOut), countsOf(waitIn), givenUp('out'), givenUp('in')]
  return (skuId: number) => ({
    woutNumber: out.of(skuId),
    winNumber: into.of(skuId),
    terminateOutNumber: endedOut.of(skuId),
    terminateInNumber: endedIn.of(skuId),
  })
}

export function factoryOrderDetail(order: Readonly<FactoryOrder>): FactoryOrderDetail {
  const { businessSn, kind, isOut, isIn, isRecycle, isPick, outStorehouseId, inStorehouseId } = order
  // Without a matching production order this is undefined, which is why the batch and style
  // numbers below use optional access.
  const [produced] = orders.where({ ordersSn: businessSn })
  const moves = movesOf(order)
  // Only an issue with a known production order has uses to look up; a recovery hands an empty map
  // to preCutNumber.
  const uses =
    produced && kind === SOURCE.ISSUE ? materialUses(materialPerPiece(produced.ordersSn)) : new Map()
  return {
    order: {
      ...factoryOrderRow(order),
      businessSn,
      produceBatchSn: produced?.produceBatchSn,
      goodsSn: styles.find(produced?.goodsId)?.goodsSn,
      isOut,
      isIn,
      isRecycle,
      isPick,
      outStorehouseId,
      inStorehouseId,
      orderType: 1,
      rejectCause: order.rejectCause,
      createTime: order.createTime,
      lastHandler: staffName(order.lastHandlerId),
      updateTime: order.updateTime,
    },
    orderMaterialList: order.lines.map(line => ({
      ...factoryLine(line),
      ...moves(line.materialSkuId),
      issuedPreCutNumber: preCutNumber(uses, line.materialSkuId, line.number),
    })),
    orderDeliveryInfo: order.orderDeliveryInfo,
    attachmentList: order.attachmentList,
  }
}

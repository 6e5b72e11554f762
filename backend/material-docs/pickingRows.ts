/*
 * Builds what is shown of pickings and returns: rows, details, print figures and the materials to
 * choose from. A picking is measured against the needs of its production order, a return against
 * what its picking took and has not yet got back. The direction of the document decides which
 * waiting lines count and which numbers a detail line carries.
 */
import type {
  MaterialSkuFacts,
  NeededMaterial,
  PickingDetail,
  PickingHead,
  PickingRow,
  TakenMaterial,
} from '@/areas/material-docs'
import { materialUses, preCutNumber } from '@/areas/material-docs/precut/preCut'
import { accSub } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { countsOf, sumOf } from '../books/lines'
import { SUBMITTED } from '../books/Documents'
import { oneWayState } from '../books/progress'
import { styles } from '../goods/styles'
import { materialSkus } from '../material/materials'
import { pickedSku } from '../material/rows'
import { staffName } from '../organisation/staff'
import { orders } from '../production/orders'
import { materialPerPiece } from '../production/perPiece'
import { orderMaterials } from '../production/record'
import { storehouses } from '../warehouses/storehouses'
import { pickings, pickingSide, produceSnOf, type Picking } from './pickings'

function produceOrder(picking: Picking) {
  const [order] = orders.where({ ordersSn: produceSnOf(picking) })
  // With no production order this gives undefined, and spreading that into a row simply adds
  // nothing.
  return order && { produceBatchSn: order.produceBatchSn, goodsSn: styles.find(order.goodsId)?.goodsSn }
}

/**
 * A picking waits to go out, a return to come in, so just one side of the progress matters.
 */
const waitingOf = (picking: Picking) =>
  materialRecords.progress(picking.ordersSn)[pickingSide(picking) === 'out' ? 'waitOut' : 'waitIn']

/**
 * The stored state stops at submitted; how far the goods have moved since is read from the
 * progress.
 */
const stateOf = ({ state, ordersSn }: Picking) =>
  state === SUBMITTED ? oneWayState(3, 4)(materialRecords.progress(ordersSn)) : state

export function pickingRow(picking: Picking): PickingRow {
  const { ordersSn, businessSn, storehouseId, lines, businessTime } = picking
  return {
    ordersSn,
    businessSn,
    businessTime,
    state: stateOf(picking),
    storehouseName: storehouses.get(storehouseId).name,
    sumPickNumber: sumOf(lines),
    sumStoreWaitNumber: sumOf(waitingOf(picking)),
    ...produceOrder(picking),
  }
}

/** What printing tells of it. */
export function pickingFigures(sn: string) {
  const picking = pickings.bySn(sn)
  return { ...pickingRow(picking), remark: picking.remark }
}

function skuFacts(materialSkuId: number): MaterialSkuFacts {
  const sku = pickedSku(materialSkus.get(materialSkuId))
  // The property list is repeated under the name that the facts use.
  return { ...sku, materialSkuId, materialSkuPropertyList: sku.materialSkuRelationPropertyDTOList }
}

/**
 * The SKU facts are spread last and win over fields of the same name in the line.
 */
export const neededMaterials = (produceOrdersSn: string): NeededMaterial[] =>
  orderMaterials(produceOrdersSn).map(line => ({ ...line, ...skuFacts(line.materialSkuId) }))

/** What production has not used, as far as this picking brought it and nobody has given it back. */
export function takenMaterials(ordersSn: string): TakenMaterial[] {
  const picking = pickings.bySn(ordersSn)
  // Only submitted returns count, so a draft reserves nothing and a revoked return frees its
  // amount again.
  const returned = countsOf(
    pickings
      .where({ businessSn: ordersSn, state: SUBMITTED })
      .flatMap(({ lines }) => lines.map(({ materialSkuId: skuId, number }) => ({ skuId, number }))),
  )
  // A picking without a production order has no needs, and only its returns limit what can still
  // come back.
  const needs = picking.businessSn ? orderMaterials(picking.businessSn) : []
  return picking.lines.map(({ materialSkuId, number }) => {
    const need = needs.find(line => line.materialSkuId === materialSkuId)
    // Plain subtraction would leave binary remainders in decimal amounts, as 0.3 - 0.1 gives
    // 0.19999999999999998.
    const rest = accSub(number, returned.of(materialSkuId))
    // The smaller limit wins. Of 100 picked and 30 returned, 70 remain; if production has a
    // surplus of only 50, the result is 50. Without a matching need, rest stands in for it and the
    // result is 70.
    const surplusPickNumber = Math.min(rest, need?.surplusPickNumber ?? rest)
    return { ...skuFacts(materialSkuId), number, surplusPickNumber }
  })
}

function pickingHead(picking: Picking): PickingHead {
  const { orderType, storehouseId, remark, createTime, updateTime } = picking
  return {
    ...pickingRow(picking),
    orderType,
    storehouseId,
    remark,
    createTime,
    updateTime,
    produceOrdersSn: produceSnOf(picking),
    handler: staffName(picking.handlerId),
    lastHandler: staffName(picking.lastHandlerId),
  }
}

export function pickingDetail(picking: Picking): PickingDetail {
  const { businessSn, lines, attachmentList } = picking
  const isPicking = pickingSide(picking) === 'out'
  const waiting = countsOf(waitingOf(picking))
  // The production order of a draft may have been deleted.
  const isNeeded = isPicking && businessSn && orders.where({ ordersSn: businessSn }).length > 0
  // Needs and uses are looked up only while the production order exists; otherwise the lines are
  // shown without a needed number.
  const needs = isNeeded ? orderMaterials(businessSn) : []
  const uses = isNeeded ? materialUses(materialPerPiece(businessSn)) : new Map()
  // The businessSn of a return names its picking. Once submitted, the return itself is among those
  // deducted: with 30 given back out of 100, at most 70 is shown as left.
  const taken = !isPicking && businessSn ? takenMaterials(businessSn) : []
  const orderMaterialList = lines.map(line => {
    const { materialSkuId: id, number } = line
    // The line comes last, so what was saved with it overrides the current facts of the SKU.
    const facts = { ...skuFacts(id), ...line }
    const waits = waiting.of(id)
    const isSame = ({ materialSkuId }: { materialSkuId: number }) => materialSkuId === id
    if (isPicking)
      return {
        ...facts,
        woutNumber: waits,
        needNumber: needs.find(isSame)?.number,
        pickedPreCutNumber: preCutNumber(uses, id, number),
      }
    const source = taken.find(isSame)
    // If the picking has no line for this SKU, both numbers stay undefined instead of failing.
    const { number: pickNumber, surplusPickNumber } = source ?? {}
    return { ...facts, winNumber: waits, pickNumber, surplusPickNumber }
  })
  return { order: pickingHead(picking), orderMaterialList, attachmentList }
}

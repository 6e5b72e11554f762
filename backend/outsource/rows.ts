/*
 * Turns stored outward orders into what lists and the detail page show. Sums are not stored but
 * added up from the recoveries at each call, apart for passed and waiting ones, while rejected
 * ones do not count in them. The detail contains the list row and adds figures for each SKU and
 * each material. Names of suppliers, accounts, colours and units are looked up by id at the same
 * time, so a renamed one shows its present name.
 */
import {
  OUTWARD_TYPE,
  RECOVER_STATE,
  type OutwardDetail,
  type OutwardMaterial,
  type OutwardOrder,
  type OutwardSku,
} from '@/areas/outsource/outward'
import { accSub, accSum } from '@/common/decimals'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { numbersOf } from '../books/lines'
import { colors, sizes } from '../colorsAndSizes'
import { units } from '../dictionaries'
import { accounts } from '../finance/accounts'
import { skus, styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { named } from '../production/excess'
import { orderNodes, orders } from '../production/orders'
import type { Pieces } from '../production/reports'
import { materialFacts } from '../warehouse-docs/materialFacts'
import { feeOf, outwards, sentNumber, type StoredOutward } from './outwards'
import {
  faultyOf,
  goodLines,
  goodNumber,
  inspectionsOf,
  materialNumber,
  recoveriesOf,
  type StoredRecovery,
} from './recovered'
import { mendedOf } from './repairs'

const { WAIT_AUDIT, PASS, REJECT } = RECOVER_AUDIT_STATE

/** What the lists say of the production order. */
export function origin(produceOrdersSn: string) {
  // The state of the production order is given as status, so that it does not overwrite the state
  // of the outward order when both are spread into one row.
  const { goodsId, produceBatchSn, state: status } = orders.bySn(produceOrdersSn)
  const { name: goodsName, goodsSn, goodsImgUrl } = styles.get(goodsId)
  return { produceOrdersSn, produceBatchSn, status, goodsId, goodsName, goodsSn, goodsImgUrl }
}

/**
 * Adds good pieces over recoveries, so faulty ones are in neither the recovered numbers nor the
 * prices.
 */
const sumOf = (found: readonly StoredRecovery[]) => accSum(found.map(goodNumber))
const materialsOf = (found: readonly StoredRecovery[]) => accSum(found.map(materialNumber))

/**
 * Progress is rounded down and stops at 100: 70 of 200 give 35, and 199 of 200 give 99, so 100
 * means that all is back. Without a sent number there is no share to work out, and the row shows
 * 100 once the order has ended and 0 before.
 */
export function outwardRow(outward: StoredOutward): OutwardOrder {
  const back = recoveriesOf(outward.ordersSn)
  const passed = back.filter(({ auditState }) => auditState === PASS)
  const waiting = back.filter(({ auditState }) => auditState === WAIT_AUDIT)
  // The node of a revoked order may be gone; it then has an empty name but still counts in
  // workProcessNumber.
  const names = outward.processes.map(one => orderNodes.find(one.workProcessId)?.workProcessName ?? '')
  const sumNumber = sentNumber(outward)
  const sumRecoverNumber = sumOf(passed)
  // Takes the long lists and the delivery off, so that the spread below carries just the head of
  // the order.
  const { lines: _, materials: __, processes: ___, attachmentList: ____, delivery, ...head } = outward
  return {
    ...head,
    ...origin(outward.produceOrdersSn),
    supplierName: suppliers.find(outward.supplierId)?.supplierName,
    accountName: accounts.find(outward.accountId)?.name,
    workProcessNames: names,
    workProcessNameStr: names.join('、'),
    workProcessNumber: names.length,
    sumNumber,
    price: feeOf(outward, sumNumber, materialNumber(outward)),
    sumRecoverNumber,
    recoverPrice: feeOf(outward, sumRecoverNumber, materialsOf(passed)),
    sumRecoverWaitAuditNumber: sumOf(waiting),
    waitAuditRecoverPrice: feeOf(outward, sumOf(waiting), materialsOf(waiting)),
    outWardProgress: sumNumber
      ? Math.min(100, Math.floor((sumRecoverNumber * 100) / sumNumber))
      : Number(outward.recoverState === RECOVER_STATE.ENDED) * 100,
    deliveryType: delivery.deliveryType,
    handler: staffName(outward.handlerId),
    lastHandler: staffName(outward.lastHandlerId),
  }
}

/** A line with its colour, size and code. */
export function skuLine<Line extends Pieces>(line: Line): Line & OutwardSku {
  // Works on any line that has a SKU and a number, and keeps the line's other fields.
  const { skuBarCode, colorId, sizeId } = skus.get(line.skuId)
  const colorShowOrder = Number(colors.find(colorId)?.showOrder)
  return { ...named(line), skuBarCode, colorShowOrder, sizeShowOrder: Number(sizes.find(sizeId)?.showOrder) }
}

export function materialNames(materialSkuId: number) {
  const {
    materialId,
    materialName,
    materialSn,
    colorName,
    propertyValueList = [],
  } = materialFacts(materialSkuId)
  const skuProperties = propertyValueList.map(propertyValue => ({ propertyValue }))
  return { materialId, materialSkuId, materialName, materialSn, colorName, skuProperties }
}

export function outwardDetail(ordersSn: string): OutwardDetail {
  const outward = outwards.bySn(ordersSn)
  const back = recoveriesOf(ordersSn)
  // Waiting and passed recoveries together; what was rejected counts as not having come back.
  const standing = back.filter(({ auditState }) => auditState !== REJECT)
  const numbersIn = (state: number) =>
    numbersOf(back.filter(({ auditState }) => auditState === state).flatMap(goodLines))
  const [passed, waiting] = [numbersIn(PASS), numbersIn(WAIT_AUDIT)]
  // Faults come from inspections of recoveries, not from those of repairs, so pieces that are
  // still faulty after mending are not counted twice. With 5 faulty and 3 mended,
  // repairDeductNumber is 2.
  const faulty = faultyOf(standing.flatMap(inspectionsOf).map(inspection => inspection.ordersSn))
  const mended = mendedOf(standing.map(({ id }) => id))
  // A whole order is not counted by SKU, so its list of goods stays empty.
  const isWhole = outward.outwardType === OUTWARD_TYPE.WHOLE
  return {
    order: outwardRow(outward),
    workProcessList: outward.processes.flatMap(({ workProcessId, price }) => {
      const node = orderNodes.find(workProcessId)
      // What was revoked outlives its nodes.
      return node
        ? { ...node, workProcessId, price, materialUnitName: units.find(node.materialUnitId)?.name }
        : []
    }),
    orderGoodsList: isWhole
      ? []
      : outward.lines.map(line => ({
          ...skuLine(line),
          recoverNumberConsent: passed.of(line.skuId),
          recoverNumberWaitAudit: waiting.of(line.skuId),
          repairDeductNumber: accSub(faulty.of(line.skuId), mended.of(line.skuId)),
        })),
    produceOrderGoodSkus: orders
      .bySn(outward.produceOrdersSn)
      .content.orderGoodsList.map(({ skuId, number }) => skuLine({ skuId, number })),
    materials: outward.materials.map(({ materialSkuId, number: sumNumber }): OutwardMaterial => {
      // Materials of a waiting recovery count as returned already. Of 50 sent and 20 brought back,
      // 30 can still come; more than was sent gives 0 instead of a negative number.
      const lines = standing.flatMap(({ materials }) => materials)
      const recoverNumber = accSum(
        lines.flatMap(line => (line.materialSkuId === materialSkuId ? line.number : [])),
      )
      const canRecoverNumber = Math.max(0, accSub(sumNumber, recoverNumber))
      return { ...materialNames(materialSkuId), sumNumber, recoverNumber, canRecoverNumber }
    }),
    recoverGoodsList: back.flatMap(recovery =>
      goodLines(recovery).map(line => ({ ...line, auditState: recovery.auditState })),
    ),
    attachmentList: outward.attachmentList,
    orderDelivery: outward.delivery,
  }
}

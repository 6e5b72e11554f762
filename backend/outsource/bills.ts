/*
 * Puts what a recovery has earned the factory into the supplier bills and takes it out again. bill
 * books one charge for all the pieces and then a deduction for each inspection that found faults,
 * so the debt is what remains; deduct also serves alone when an inspection comes later. The charge
 * is filed under a key made of the recovery's id, a deduction under the inspection's number, and
 * unbill relies on the same keys.
 */
import { accSum } from '@/common/decimals'
import { supplierBills } from '../books/books'
import { styles } from '../goods/styles'
import { orderNodes, orders } from '../production/orders'
import { feeOf, outwards } from './outwards'
import { faultyOf, inspectionsOf, materialNumber, type StoredRecovery } from './recovered'

const DEDUCTION = -4
const bookedAs = ({ id }: StoredRecovery) => `recover:${id}`

function entryOf({ ordersSn, businessTime }: StoredRecovery) {
  const { supplierId, produceOrdersSn, processes } = outwards.bySn(ordersSn)
  const { goodsId, produceBatchSn } = orders.bySn(produceOrdersSn)
  const { goodsSn, name: goodsName } = styles.get(goodsId)
  return {
    supplierId,
    businessTime,
    realAmount: 0,
    discountAmount: 0,
    goodsSn,
    goodsName,
    processNameList: processes.map(
      ({ workProcessId }) => orderNodes.find(workProcessId)?.workProcessName ?? '',
    ),
    produceBatchSnList: [{ ordersSn: produceOrdersSn, produceBatchSn, goodsSn }],
  }
}

/** Pieces that have a fault are not paid for. */
export function deduct(recovery: StoredRecovery, inspectionSn: string) {
  // With 10 pieces back at 2.5 the charge is 25; 3 faulty ones give a fee of 7.5, booked as -7.5,
  // which leaves 17.5.
  const number = accSum(faultyOf([inspectionSn]).values())
  const fee = feeOf(outwards.bySn(recovery.ordersSn), number, 0)
  if (!fee) return
  supplierBills.add({
    ...entryOf(recovery),
    sn: inspectionSn,
    businessItem: DEDUCTION,
    businessItemName: '工序外发次品',
    needAmount: -fee,
    recoverNumber: -number,
    processCost: -fee,
  })
}

/** The factory has earned what passed. */
export function bill(recovery: StoredRecovery) {
  // Faulty pieces are included, because deduct takes them off afterwards; a number already without
  // them would charge the factory twice.
  const recoverNumber = accSum([recovery.wholeNumber, ...recovery.lines.map(({ number }) => number)])
  const fee = feeOf(outwards.bySn(recovery.ordersSn), recoverNumber, materialNumber(recovery))
  if (fee)
    supplierBills.add({
      ...entryOf(recovery),
      sn: bookedAs(recovery),
      businessSn: recovery.ordersSn,
      businessItem: 1,
      needAmount: fee,
      recoverNumber,
      processCost: fee,
      businessSnRemark: recovery.remark,
    })
  // Stands outside the if, so deductions are tried even when there was no charge.
  for (const { ordersSn } of inspectionsOf(recovery)) deduct(recovery, ordersSn)
}

export function unbill(recovery: StoredRecovery) {
  supplierBills.revoke(bookedAs(recovery))
  // An inspection without faults has no entry, so revoke must put up with a number that was never
  // booked.
  for (const { ordersSn } of inspectionsOf(recovery)) supplierBills.revoke(ordersSn)
}

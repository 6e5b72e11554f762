/*
 * Plays the outward work through the same requests that the pages use: pieces are sent, recovered,
 * audited, inspected, mended and revoked. After a step, standing reads the figures back from the
 * order, the node and the supplier's bills, so a step that updates one of them and forgets another
 * makes a test fail.
 */
import { expect, it } from 'vitest'
import {
  auditRecovery,
  deleteRecovery,
  queryOrderRecoveries,
  saveRecoveries,
  saveRecovery,
} from '@/areas/outsource/recovery.api'
import { OUTWARD_REVOKED } from '@/areas/outsource/outward'
import { getOutward, revokeOutward, submitOutward } from '@/areas/outsource/outward.api'
import { selectWorkProcessList } from '@/areas/nodes/record/nodes.api'
import { queryOutwardRepairs, reportRepairResult } from '@/areas/outsource/repair/outwardRepairs.api'
import { revokeInspection } from '@/areas/quality/inspections/inspections.api'
import { querySupplierRecordList } from '@/areas/finance/statement/statement.api'
import { accSum } from '@/common/decimals'
import { replaceOrderNodes } from '../nodes/orderNodes'
import { nodesOf } from '../production/orders'
import { useBackend } from '../testing'

// The rights that the requests below ask for, such as outwardOrderRecoverSave for saveRecovery. A
// request that needs another right must have it added here.
useBackend(
  'outwardOrderSubmit',
  'outwardOrderDestroy',
  'outwardOrderRecoverSave',
  'outwardOrderRecoverAudit',
  'outwardOrderRecoverDelete',
  'inspectionDestroy',
  'outwardRepairFinish',
)

const ORDER = 'SC260306'
const FACTORY = 6
const sku = { skuId: 1, goodsId: 1, colorId: 1, sizeId: 1 }

/**
 * Asks anew at each call, because the node's counts change during a test. A missing node throws
 * its name at once, which is easier to trace than an undefined id later.
 */
async function nodeOf(name: string) {
  const { data } = await selectWorkProcessList({ query: { ordersSn: ORDER } })
  const node = data.find(({ workProcessName }) => workProcessName === name)
  if (!node) throw new Error(name)
  return node
}

/**
 * The price of 2.5 a piece is behind the amounts expected below: 7 pieces make 17.5 and 10 make
 * 25.
 */
async function send(number: number) {
  const node = await nodeOf('上领')
  const { data } = await submitOutward({
    body: {
      order: {
        produceOrdersSn: ORDER,
        supplierId: FACTORY,
        accountId: 1,
        outwardType: 2,
        materialOutStorehouseId: '',
        deliveryTime: Date.now(),
        businessTime: new Date(),
        remark: '',
      },
      orderDelivery: { deliveryType: 1 },
      workProcessList: [{ ...node, workProcessId: node.id, price: 2.5 }],
      attachmentList: [],
      orderGoodsList: [{ ...sku, number, ordersSn: ORDER }],
    },
  })
  return data.order.ordersSn
}

/**
 * One shape serves the single request and the batch; the mending test spreads it and adds an
 * inspection.
 */
const receipt = (ordersSn: string, number: number) => ({
  continueReport: true,
  recoverState: 1,
  recover: { ordersSn, businessTime: new Date(), remark: '' },
  recoverGoodsList: [{ ...sku, number }],
  attachmentList: [],
})

/** Sent, passed, waiting and faulty pieces, the node's own count, and what we owe the factory. */
async function standing(ordersSn: string) {
  const { order, orderGoodsList } = (await getOutward({ query: { ordersSn } })).data
  // These are the bills of the whole factory and not of this order, so a test must compare with
  // what was owed before. The sum covers 100 entries at most.
  const bills = (await querySupplierRecordList({ body: { supplierId: FACTORY }, query: { limit: 100 } })).data
  return [
    order.sumNumber,
    order.sumRecoverNumber,
    order.sumRecoverWaitAuditNumber,
    orderGoodsList[0]?.repairDeductNumber,
    (await nodeOf('上领')).recoverNumber,
    accSum(bills.list.map(({ needAmount }) => needAmount)),
  ]
}

it('owes a factory what has passed, whatever is found of it or taken back', async () => {
  const sn = await send(50)
  // Skips five figures and keeps the debt before anything came back, the base for the amounts that
  // follow.
  const [, , , , , owed = 0] = await standing(sn)
  await saveRecovery({ body: receipt(sn, 10) })
  // Pieces that wait for audit change neither the node's count nor the debt.
  expect(await standing(sn)).toEqual([50, 0, 10, 0, 0, owed])

  const recoveries = async () => (await queryOrderRecoveries({ query: { ordersSn: sn } })).data ?? []
  const [{ id: recoverId } = { id: 0 }] = await recoveries()
  // Type 1 stands for good pieces and type 2 for faulty ones, as the figures after the audit show.
  const found = (type: 1 | 2, number: number) => ({ ...sku, type, number, workProcessList: [] })
  await auditRecovery({
    body: {
      continueReport: true,
      recoverId,
      auditResult: 5,
      recoverState: 1,
      remark: '',
      attachments: [],
      isCreateInspectionOrder: true,
      inspectionOrderDts: [found(1, 7), found(2, 3)],
    },
  })
  // Of the 10 pieces back, 7 count as good and 3 go to repair. The bill is 10 × 2.5 = 25 less 3 ×
  // 2.5 = 7.5, which makes 17.5.
  expect(await standing(sn)).toEqual([50, 7, 0, 3, 7, owed + 17.5])
  const [recovery] = await recoveries()
  expect(recovery).toMatchObject({ recoverRepairNumber: 3, recoverRepairState: 3, defectiveNumber: 3 })

  // The numbers are joined by commas, so with a single inspection the string is its number.
  await revokeInspection({ query: { ordersSn: recovery?.inspectionOrdersSnsStr ?? '' } })
  // Without the inspection there are no faults: all 10 pieces are good again, and the full 25 is
  // owed.
  expect(await standing(sn)).toEqual([50, 10, 0, 0, 10, owed + 25])
  await deleteRecovery({ query: { recoverId } })
  // Deleting an audited recovery must bring each figure back to where it began, the debt included.
  expect(await standing(sn)).toEqual([50, 0, 0, 0, 0, owed])
})

it('books the orders of a batch that are not refused', async () => {
  const [good, revoked] = [await send(5), await send(5)]
  await revokeOutward({ query: { ordersSn: revoked } })
  // The refused receipt stands first, which proves that the loop goes on after a refusal.
  const outWardOrderRecoverSaveDTOList = [receipt(revoked, 5), receipt(good, 5)]
  const { data } = await saveRecoveries({ body: { outWardOrderRecoverSaveDTOList } })
  expect(data).toMatchObject({ errorCount: 1, errorInfoList: [{ outWardOrdersSn: revoked }] })
  // The 5 pieces are booked but not audited, so they show as waiting and not as recovered.
  expect((await standing(good)).slice(0, 3)).toEqual([5, 0, 5])
})

it('deducts no more what the factory has mended', async () => {
  const sn = await send(10)
  const found = (type: 1 | 2, number: number) => ({ ...sku, type, number, workProcessList: [] })
  const inspectionOrderDts = [found(1, 7), found(2, 3)]
  await saveRecovery({ body: { ...receipt(sn, 7), isCreateInspectionOrder: true, inspectionOrderDts } })
  // Relies on the new repair being the first in the list.
  const [repair] = (await queryOutwardRepairs({ body: {}, query: {} })).data.list
  await reportRepairResult({
    body: {
      continueReport: true,
      outwardRepairOrdersSn: repair?.ordersSn ?? '',
      recover: { ordersSn: sn, remark: '' },
      inspectionOrderDts: [found(1, 2), found(2, 1)],
      recoverGoodsList: [{ ...sku, number: 2 }],
      attachmentList: [],
    },
  })
  // The 7 good pieces and the 2 mended ones make 9 waiting for audit, and only the 1 that failed
  // again is still deducted.
  expect((await standing(sn)).slice(0, 4)).toEqual([10, 0, 9, 1])
})

it('revokes what was sent out of a node that is deleted', async () => {
  const sn = await send(10)
  const { id } = await nodeOf('上领')
  // The list is the complete new set of nodes, so leaving one out deletes it, and the order sent
  // out of it has to be revoked along with it.
  replaceOrderNodes(
    ORDER,
    nodesOf(ORDER).filter(node => node.id !== id),
  )
  const { order } = (await getOutward({ query: { ordersSn: sn } })).data
  expect(order.state).toBe(OUTWARD_REVOKED)
})

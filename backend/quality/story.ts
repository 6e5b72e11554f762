/*
 * Fills the sample history with three inspections of production orders and one repair. Each scene
 * runs inspect or repair, which look up the order or inspection by its number, build the full body
 * with its lines and pass it to makeInspection or keepRepair. The scenes depend on each other: the
 * repair reads inspection ZJ260302, so the scene that carries this number has to stand before it.
 */
import { CHECK_IN, INSPECTED } from '@/areas/quality/inspections/inspection'
import { ORDER_TYPE } from '@/areas/quality/repairs/repair'
import { RESULT } from '@/areas/quality/results/counts'
import { DAY } from '@/common/dates'
import { now, userId } from '../company'
import { nodesOf, orders, type OrderNode } from '../production/orders'
import { scene } from '../story'
import { defectsOf, inspections, makeInspection } from './inspections'
import { keepRepair } from './repairs'

const INSPECTOR = 'xuwenjing'
const processOf = ({ id, workProcessName }: OrderNode) => ({
  workProcessId: id,
  workProcessName,
  workProcessItem: 2,
})

/** So many good, defective and scrapped pieces of each SKU; the bad ones are blamed on a process. */
function inspect(
  businessSn: string,
  [good, defective, scrap]: [number, number, number],
  { type, process, problemId }: { type: number; process: string; problemId: number },
) {
  const order = orders.bySn(businessSn)
  // Matched by name within the order: if no process is called that, the bad pieces are recorded
  // with nobody to blame, and if several are, all of them are blamed.
  const blamed = nodesOf(businessSn).filter(({ workProcessName }) => workProcessName === process)
  const found = [
    [RESULT.GOOD, good],
    [RESULT.DEFECT, defective],
    [RESULT.SCRAP, scrap],
  ] as const
  // The three counts hold for each SKU, not for the whole order. With [40, 3, 1] an order of 6
  // SKUs gets 18 lines with 240 good, 18 defective and 6 scrapped pieces. A count of 0 gives no
  // line.
  makeInspection({
    order: {
      businessItem: INSPECTED.PRODUCE_ORDER,
      businessSn,
      businessId: order.id,
      goodsId: order.goodsId,
      type,
      rounds: 2,
      reportType: CHECK_IN.BY_HAND,
      businessTime: now(),
      remark: '',
    },
    orderGoodsList: order.content.orderGoodsList.flatMap(({ skuId, goodsId }) =>
      found
        .filter(([, number]) => number)
        .map(([result, number]) => ({
          goodsId,
          skuId,
          type: result,
          number,
          createTime: now(),
          ...(result !== RESULT.GOOD && { problemId }),
          workProcessList:
            result === RESULT.GOOD ? [] : blamed.map(node => ({ ...processOf(node), type: 0 as const })),
        })),
    ),
    attachmentList: [],
  })
}

/** Its defects go to the workers, who have done a part of them. */
function repair(inspectionSn: string, process: string, repairUserId: number) {
  const { id, businessSn, goodsId } = inspections.bySn(inspectionSn)
  // The inspection's businessSn is the production order here, since inspect made it so. If no
  // process has the name, the repair is still kept, with an empty list of processes.
  const node = nodesOf(businessSn).find(({ workProcessName }) => workProcessName === process)
  const defects = defectsOf(inspectionSn)
  // The index added to the time keeps the ticket numbers apart when several lines are made within
  // one millisecond.
  keepRepair({
    order: {
      businessItem: ORDER_TYPE.GOODS_INSPECT,
      businessSn: inspectionSn,
      businessId: id,
      goodsId,
      deliveryTime: now() + 4 * DAY,
      businessTime: now(),
      remark: '请优先处理，客户月底验货',
    },
    orderGoodsList: defects.map((line, index) => ({
      repairTicketSn: `${userId()}${now() + index}`,
      goodsId,
      skuId: line.skuId,
      number: line.number,
      problemId: line.problemId,
      remark: '',
      isDeduction: 0,
      inspectionDtId: line.id,
      workProcessRepairList: node ? [{ ...processOf(node), repairUserId }] : [],
      attachmentList: [],
    })),
    attachmentList: [],
  })
}

// Of each colour and size one piece is lost before it is ironed.
scene(
  -57,
  INSPECTOR,
  () => inspect('SC260303', [59, 0, 1], { type: 3, process: '车缝', problemId: 5 }),
  'ZJ260301',
)
scene(
  -9,
  INSPECTOR,
  () => inspect('SC260311', [40, 3, 1], { type: 1, process: '埋夹', problemId: 1 }),
  'ZJ260302',
)
scene(-5, INSPECTOR, () => repair('ZJ260302', '埋夹', 17), 'FX260301')
scene(
  -3,
  INSPECTOR,
  () => inspect('SC260310', [28, 2, 0], { type: 3, process: '上领', problemId: 3 }),
  'ZJ260303',
)

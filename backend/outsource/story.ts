/*
 * Plays one embroidery job through four scenes: a node is added to the production order, 100
 * pieces per sku are sent out, then 60 and later 25 per sku come back. The scenes depend on each
 * other's results: the sending looks up the node by the name it was inserted under, and both
 * returns refer to the number in `SENT`.
 */
import { OUTWARD_TYPE, RECOVER_STATE } from '@/areas/outsource/outward'
import { REPORT_TYPE } from '@/areas/nodes/record/workProcessNode'
import { RECOVER_AUDIT_STATE } from '@/common/states/outwardStates'
import { now } from '../company'
import { skusOf } from '../goods/styles'
import { nodesOf, orderNodes, orders } from '../production/orders'
import { scene, storyDay } from '../story'
import { send } from './outwards'
import { audit, receive } from './recoveries'

const EMBROIDERY = '绣花'
const ORDER = 'SC260310'
const SENT = 'WF260307'
/**
 * The number applies to each sku and is not shared out: for a style with 6 skus, `linesOf(100)`
 * makes 600 pieces.
 */
const linesOf = (number: number) =>
  skusOf(orders.bySn(ORDER).goodsId).map(({ id: skuId, goodsId, colorId, sizeId }) => ({
    skuId,
    goodsId,
    colorId,
    sizeId,
    number,
    ordersSn: ORDER,
  }))

scene(-19, 'hexiaolin', () => {
  const [cutting, ...others] = nodesOf(ORDER)
  if (!cutting) return
  // Frees the place right after the first node: orders 1, 2, 3 become 1, 3, 4 and the new node
  // takes 2. `Number` keeps a textual order from being joined to the 1 as text.
  for (const { id, showOrder } of others) orderNodes.update(id, { showOrder: Number(showOrder) + 1 })
  orderNodes.insert({
    ...cutting,
    workProcessName: EMBROIDERY,
    price: 1.5,
    core: 1,
    showOrder: Number(cutting.showOrder) + 1,
    reportType: REPORT_TYPE.BY_SKU,
    excessType: 'cutBedNumber',
    isOutward: 1,
    workTicketState: 0,
    state: 1,
  })
})

scene(
  -18,
  'hexiaolin',
  () => {
    const sent = nodesOf(ORDER).filter(({ workProcessName }) => workProcessName === EMBROIDERY)
    send({
      order: {
        produceOrdersSn: ORDER,
        supplierId: 1,
        accountId: 1,
        outwardType: OUTWARD_TYPE.BY_SKU,
        materialOutStorehouseId: '',
        deliveryTime: storyDay(2),
        businessTime: new Date(now()),
        remark: '前幅绣花，按样衣配线',
      },
      orderDelivery: { deliveryType: 1 },
      workProcessList: sent.map(node => ({ ...node, workProcessId: node.id })),
      attachmentList: [],
      orderGoodsList: linesOf(100),
    })
  },
  SENT,
)

const comeBack = (number: number) =>
  receive({
    continueReport: false,
    recoverState: RECOVER_STATE.OPEN,
    recover: { ordersSn: SENT, businessTime: new Date(now()), remark: '' },
    recoverGoodsList: linesOf(number),
    attachmentList: [],
  })

scene(-12, 'hexiaolin', () => {
  const recoverId = comeBack(60)
  audit({
    continueReport: false,
    recoverId,
    auditResult: RECOVER_AUDIT_STATE.PASS,
    recoverState: RECOVER_STATE.OPEN,
    remark: '',
    attachments: [],
  })
})
// This return gets no audit here. With the 60 before it, 85 of the 100 pieces per sku are back.
scene(-1, 'hexiaolin', () => comeBack(25))

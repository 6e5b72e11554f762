/*
 * Fills the sample company with production orders by calling the same functions as the entry does,
 * so that nodes, states and listeners come about as usual. `order` builds the body, `placed`
 * submits it in a scene and may begin it in another, and the calls below tell the story order by
 * order. Later scenes refer to orders by the numbers given here, so an order has to be placed
 * before it is finished, revoked or changed.
 */
import { orderMaterials } from '@/areas/goods/editor/orderMaterials'
import type { ConvertedOrder, ProduceOrderSave } from '@/areas/production/record/produceOrderSave'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { now } from '../company'
import { keep } from '../companyConfig'
import { materialLinks } from '../goods/records'
import { skusOf, styles } from '../goods/styles'
import { scene, storyDay } from '../story'
import { nodesOf, orderNodes, orders } from './orders'
import { begin, finish, revokeOrder, saveDraft, submit } from './saving'

const LARGE = 1
const URGENT = 2
const SAMPLE = 3

/**
 * `plan` is no field of the order: `order` takes it out and sends it as the list of plans.
 */
type Fields = Partial<ProduceOrderSave['order']> & { plan?: string }

/** An order of so many pieces of each SKU, as the entry sends it. */
function order(goodsId: number, number: number, due: number, { plan, ...fields }: Fields): ConvertedOrder {
  // The number holds for each SKU: 50 for a style with six SKUs makes 300 pieces.
  const lines = skusOf(goodsId).map(({ id: skuId }) => ({ skuId, goodsId, number }))
  // The values before `...fields` are defaults, so a call names only what differs, such as URGENT
  // or a supplier.
  return {
    order: {
      type: 1,
      orderType: LARGE,
      storehouseId: 2,
      materialStorehouseId: 1,
      followerId: styles.get(goodsId).followerId,
      deliveryTime: storyDay(due),
      businessTime: now(),
      ...fields,
    },
    orderGoodsList: lines,
    attachmentList: [],
    producePlanOrdersSnList: plan ? [plan] : undefined,
    ...orderMaterials(materialLinks(goodsId), lines),
  }
}

const MERCHANDISER = 'zhoumin'

/** An order as it was placed, and when it went into production. */
function placed(
  day: number,
  sn: string,
  [goodsId, number, due]: [goodsId: number, piecesOfEachSku: number, due: number],
  fields: Fields,
  begun?: number,
) {
  // The body is built inside the callback, so `now()` is asked within the scene and not before it.
  scene(day, MERCHANDISER, () => submit(order(goodsId, number, due, fields)), sn)
  // Compared with undefined, so that day 0 would count as a day too.
  if (begun !== undefined) scene(begun, MERCHANDISER, () => begin(sn))
}

// Reads as: on day -85, 60 pieces of each SKU of style 24, due on day -45, for client 2 from plan
// JH260334; production began on day -71.
placed(-85, 'SC260303', [24, 60, -45], { clientId: 2, plan: 'JH260334' }, -71)
placed(-80, 'SC260304', [6, 50, -45], { clientId: 1 }, -70)
placed(-50, 'SC260306', [1, 50, -5], { clientId: 1 }, -40)
placed(-40, 'SC260307', [51, 500, 10], { clientId: 5, type: 4, supplierId: 14, purchasePrice: 9.8 }, -20)
const remark = '领口罗纹加弹力线，先做产前样确认再裁大货'
placed(-40, 'SC260315', [37, 100, 1], { clientId: 4, type: 3, supplierId: 15, remark }, -30)
placed(-35, 'SC260308', [38, 100, 4], { clientId: 4, type: 2 }, -30)
// Without a last number the order is never begun and stays as `submit` left it.
placed(-33, 'SC260309', [30, 50, -2], { clientId: 3, type: 3, supplierId: 11 })
placed(-32, 'SC260311', [2, 160, -1], { clientId: 1, plan: 'JH260333' }, -25)
placed(-28, 'SC260305', [10, 40, 3], { clientId: 1, type: 3, supplierId: 2 }, -22)
placed(-26, 'SC260310', [17, 100, 8], { clientId: 1, type: 2 }, -20)
placed(-20, 'SC260312', [40, 75, 12], { clientId: 4, type: 3, supplierId: 15 })
placed(-18, 'SC260313', [3, 40, 9], { clientId: 1 }, -10)
placed(-16, 'SC260322', [5, 80, 6], { clientId: 1, orderType: URGENT }, -9)
placed(-15, 'SC260314', [4, 12, 20], { clientId: 8, orderType: URGENT })
placed(-8, 'SC260316', [48, 320, 30], { clientId: 5, type: 3, supplierId: 10 })
placed(-5, 'SC260318', [1, 100, 18], { clientId: 1, type: 3, supplierId: 2 })
placed(-3, 'SC260321', [20, 1, 5], { clientId: 2, orderType: SAMPLE })
// Only a draft: it skips the quantity check, and no plan or request hears of it.
scene(-3, MERCHANDISER, () => saveDraft(order(19, 60, 28, { clientId: 2 })), 'SC260320')

// Both were begun before day -45, on days -71 and -70.
for (const sn of ['SC260303', 'SC260304']) scene(-45, MERCHANDISER, () => finish(sn))
scene(-30, MERCHANDISER, () => revokeOrder('SC260309'))

/** Factories were asked to accept these orders. */
function askedFor(...[day, ...order]: Parameters<typeof placed>) {
  const ask = (enable: number) => () =>
    keep({ configKey: 'factoryAffirmProduce', configValue: enable, enable, name: '工厂确认生产单' })
  // `submit` reads the switch while it saves, so it has to be on before the order is placed. It
  // goes off again afterwards, so that outsourced orders placed later do not wait for a factory.
  scene(day, 'owner', ask(1))
  placed(day, ...order)
  scene(day, 'owner', ask(0))
}
askedFor(-6, 'SC260317', [46, 320, 30], { clientId: 5, type: 3, supplierId: 12 })
askedFor(-4, 'SC260319', [22, 30, 25], { clientId: 2, type: 3, supplierId: 11 })
scene(-3, MERCHANDISER, () => {
  const produceOrderAcceptInfo = { remark: '西装车位已排满，月底前交不了', attachments: [] }
  // The content is taken along, so that the refusal is added beside the goods and materials
  // instead of replacing them.
  const { content } = orders.bySn('SC260319')
  orders.change('SC260319', {
    state: ORDER_STATUS.REJECTACCEPT,
    content: { ...content, produceOrderAcceptInfo },
  })
})

// What is pressed must have been cut: here the rule does not only warn.
scene(-1, MERCHANDISER, () => {
  const pressing = nodesOf('SC260308').find(({ workProcessName }) => workProcessName === '整烫')
  // The node belongs to this order alone; other orders of the style keep theirs. Without a node of
  // that name nothing changes.
  if (pressing) orderNodes.update(pressing.id, { excessLimit: 0, excessHandle: 'ban' })
})

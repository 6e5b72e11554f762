/*
 * Keeps the orders that move material to factories and back, and drives their effect on the stock.
 * fieldsOf checks and shapes what was sent, and save stores it in the given state. takeEffect
 * marks an order as submitted and enters it in materialRecords, going on to post it out, in and to
 * picking as far as its flags say; revoke undoes that. On loading, the module also registers how
 * production orders count these movements and how stock documents describe their source.
 */
import type { FactoryLineSave, FactoryOrderSave } from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { materialRecords } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { refuse } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { describeSource } from '../warehouse-docs/sources'
import { countForOrders } from './orderFigures'
import { makePicking } from './pickings'

type Head = FactoryOrderSave['order']

export interface FactoryOrder extends Document, Omit<Head, 'ordersSn' | 'businessTime'> {
  /** Of `SOURCE`. */
  kind: number
  /**
   * In milliseconds; fieldsOf converts it from what the editor sends.
   */
  businessTime: number
  lines: FactoryLineSave[]
  orderDeliveryInfo: FactoryOrderSave['orderDeliveryInfo']
  attachmentList: FactoryOrderSave['attachmentList']
  rejectCause?: string
}

/** Material for factories, and what comes back from them. */
export const factoryOrders = new Documents<FactoryOrder>('发回料单')

const PREFIX: Record<number, string> = { [SOURCE.ISSUE]: 'WLFL', [SOURCE.RECOVERY]: 'WLHL' }

export const linesOf = (lines: FactoryLineSave[]) =>
  lines.map(({ materialSkuId: skuId, number }) => ({ skuId, number }))

/**
 * Runs for drafts as well as submitted orders, so a draft must already name fitting warehouses. An
 * issue has to end in a factory's warehouse; a recovery has to start in one and end outside.
 */
export function fieldsOf({ order, orderMaterialList: lines, ...rest }: FactoryOrderSave, kind: number) {
  const isFactory = (id: number) => Boolean(storehouses.get(id).isVirtualStorehouse)
  const goesToFactory = isFactory(order.inStorehouseId)
  if (order.outStorehouseId === order.inStorehouseId) refuse('发料仓库和收料仓库不能相同！')
  if (kind === SOURCE.ISSUE && !goesToFactory) refuse('收料仓库必须是加工厂仓库！')
  if (kind === SOURCE.RECOVERY && goesToFactory) refuse('收料仓库不能是加工厂仓库！')
  if (kind === SOURCE.RECOVERY && !isFactory(order.outStorehouseId)) refuse('发料仓库必须是加工厂仓库！')
  // Written as a negation so that NaN and a missing number are refused too, which number <= 0
  // would let through.
  if (lines.some(({ number }) => !(number > 0))) refuse('物料数量必须大于0')
  // A draft can have lost its production order.
  const { businessSn } = order
  return { ...order, ...rest, businessSn, kind, lines, businessTime: Number(new Date(order.businessTime)) }
}

export const save = (kind: number, state: number, body: FactoryOrderSave) =>
  factoryOrders.save(PREFIX[kind] ?? '', state, fieldsOf(body, kind))

export const saveDraft = (kind: number, body: FactoryOrderSave) => save(kind, DRAFT, body).ordersSn

/** Its material waits to leave; each further step follows only on the one before. */
export function takeEffect({ ordersSn: businessSn, ...order }: Readonly<FactoryOrder>) {
  // Mind the two numbers: businessSn here is this order's own number, under which the stock
  // records file it, while order.businessSn is the production order.
  const { kind: businessItem, outStorehouseId: from, inStorehouseId: into } = order
  const { businessTime, remark, attachmentList } = order
  const lines = linesOf(order.lines)
  factoryOrders.change(businessSn, { state: SUBMITTED })
  materialRecords.submit({
    businessSn,
    businessItem,
    from,
    into,
    lines,
    businessTime,
    remark,
    attachmentList,
  })
  // Each return ends the chain. With isOut and isIn but no isPick, the material leaves and arrives
  // but no picking is made. isRecycle counts as arrival just like isIn, and picking also needs a
  // production order.
  if (!order.isOut) return
  materialRecords.post('out', businessSn)
  if (!order.isIn && !order.isRecycle) return
  const { ordersSn: storeInSn } = materialRecords.post('in', businessSn)
  if (!order.isPick || !order.businessSn) return
  makePicking({ type: 'LL', businessSn: order.businessSn, storehouseId: into, lines, post: true, storeInSn })
}

export function revoke(sn: string) {
  // The state is checked before the stock is touched, so an order that isn't submitted changes
  // nothing.
  factoryOrders.mustBe(sn, SUBMITTED)
  materialRecords.revokeSource(sn)
  factoryOrders.change(sn, { state: REVOKED })
}

/**
 * Looks up by number and kind, so an order of the other kind gives undefined and isn't counted
 * here.
 */
const orderOf = (kind: number) => (sn: string) => factoryOrders.where({ ordersSn: sn, kind })[0]?.businessSn
// What was issued includes what still waits to leave: 30 gone and 20 waiting make 50 issued, 20 of
// them waiting.
countForOrders(orderOf(SOURCE.ISSUE), ({ out, waitOut, in: into, waitIn }) => ({
  issueNumber: [...out, ...waitOut],
  issueWoutNumber: waitOut,
  issueWinNumber: waitIn,
  issueInNumber: into,
}))
countForOrders(orderOf(SOURCE.RECOVERY), ({ out, waitOut, waitIn }) => ({
  recoveryNumber: [...out, ...waitOut],
  recoveryWoutNumber: waitOut,
  recoveryWinNumber: waitIn,
}))

for (const kind of [SOURCE.ISSUE, SOURCE.RECOVERY]) {
  describeSource(kind, sn => {
    const { businessSn: produceSn, orderDeliveryInfo } = factoryOrders.bySn(sn)
    // Without a delivery type there is nothing to show, so the whole delivery entry is left
    // undefined.
    const deliveryInfo = orderDeliveryInfo.deliveryType ? orderDeliveryInfo : undefined
    return { produceSn, deliveryInfo }
  })
}

/*
 * Holds the design orders and builds what is shown of them. Giving an order stores it first and
 * then hands its plan to startNodes, which adds the steps and raises the first task. Lines and
 * names are not stored but worked out from the design, the SKUs and the partners each time they
 * are read.
 */
import type { DesignOrder, DesignOrderLine } from '@/areas/design/orders/designOrder'
import { DESIGN_ORDER_STATUS } from '@/areas/design/orders/designOrder'
import { nextSn } from '../books/Documents'
import { Collection } from '../collection'
import { colors, sizes } from '../colorsAndSizes'
import { now, userId } from '../company'
import { staffName } from '../organisation/staff'
import { clients } from '../partner/clients'
import { designRow, designs, skusOfDesign } from './designs'
import { nodeRow, nodesOfOrder, startNodes, type PlannedNode } from './orderNodes'

/**
 * The state is not only set at the start: follow in the order nodes rewrites it whenever a step is
 * reported, reopened or rejected.
 */
export interface StoredDesignOrder {
  id: number
  designOrderSn: string
  state: number
  type: number
  designOrderMode: number
  serialId: number
  designId: number
  /** Samples of each SKU. */
  pieces: number
  businessTime: number
  finishTime: number
  deliveryTime: number
  createTime: number
  clientId?: number
  supplierId?: number
  followUserId: number
  handlerId: number
  remark?: string
  abolishExplain?: string
}

export const designOrders = new Collection<StoredDesignOrder>('版单')

const named = (id: number, name: string) => ({ id, name })
export const serials = new Collection(
  '版次',
  ['头版', '二版', '三版', '产前版'].map((name, index) => named(index + 1, name)),
)

/**
 * Leaves out what giveDesignOrder fills in itself. The state remains the caller's choice, so an
 * order can also start outside the open states.
 */
type Wanted = Omit<StoredDesignOrder, 'id' | 'designOrderSn' | 'handlerId' | 'createTime' | 'businessTime'>

/** Gives a sample to the design room, with the steps that it goes through. */
export function giveDesignOrder(wanted: Wanted, planned: readonly PlannedNode[]) {
  // The order has to be stored before its nodes, because startNodes reads its state and number by
  // id.
  const { id } = designOrders.insert({
    ...wanted,
    designOrderSn: nextSn('BD'),
    handlerId: userId(),
    createTime: now(),
    businessTime: now(),
  })
  startNodes(id, planned)
  return id
}

const { DIDNTSTART, PROCESSING } = DESIGN_ORDER_STATUS
/** Whether the design room works on it, or will. */
export const isOpen = ({ state }: Pick<StoredDesignOrder, 'state'>) =>
  state === DIDNTSTART || state === PROCESSING

/**
 * One line per SKU of the design, each with the same number: six SKUs with 10 pieces make six
 * lines of 10. Both designSkuId and skuId carry the id of the SKU.
 */
export function linesOf({ designId, pieces }: StoredDesignOrder): DesignOrderLine[] {
  return skusOfDesign(designId).map(({ id, colorId, sizeId }) => ({
    designId,
    designSkuId: id,
    skuId: id,
    colorId,
    colorName: colors.get(colorId).name,
    sizeId,
    sizeName: sizes.get(sizeId).name,
    number: pieces,
  }))
}

export function designOrderRow(order: StoredDesignOrder): StoredDesignOrder & DesignOrder {
  // The design has to exist, whereas an order may have no client, and then its client name stays
  // undefined.
  const design = designRow(designs.get(order.designId))
  return {
    ...order,
    designOrderSerialName: serials.find(order.serialId)?.name,
    designOrderImgUrl: design.imgUrl,
    designName: design.name,
    designGoodsSn: design.goodsSn,
    designDesignerName: design.designDesignerName,
    designBrandName: design.designBrandName,
    designSeasonName: design.designSeasonName,
    designRangesName: design.designRangesName,
    clientName: clients.find(order.clientId)?.clientName,
    followUserName: staffName(order.followUserId),
    designNodeList: nodesOfOrder(order.id).map(nodeRow),
  }
}

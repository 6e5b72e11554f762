import { NODE_CORE, type WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import type { ProduceOrderEdit } from '@/areas/production/record/orderEdits.api'
import type { ProduceOrderRecord } from '@/areas/production/record/produceOrderRecord'
import type { ConvertedOrder, ProduceOrderSave } from '@/areas/production/record/produceOrderSave'
import type { AttachmentRecord } from '@/common/attachments'
import { startOfDay } from '@/common/dates'
import { accSum } from '@/common/decimals'
import { Documents, type Document } from '../books/Documents'
import { Collection } from '../collection'
import { userId } from '../company'
import { inOrder } from '../nodes/lists'

type Header = Omit<
  ProduceOrderSave['order'],
  'ordersSn' | 'deliveryTime' | 'contractTime' | 'payTime' | 'businessTime'
>

export interface StoredOrder extends Document, Header {
  /** What the order consists of, from its lines to its files. */
  content: Omit<ProduceOrderSave, 'order'> &
    Pick<ProduceOrderEdit, 'produceOrderSampleSave'> &
    Pick<ProduceOrderRecord, 'produceOrderAcceptInfo'> &
    Pick<ConvertedOrder, 'requestOrdersSn' | 'producePlanOrdersSnList'>
  goodsId: number
  deliveryTime: number | ''
  contractTime: number | ''
  payTime: number | ''
  businessTime: number
  /** 1 while nobody may change what it needs. */
  bomState?: number
  /** Of an outsourced order: 0 to be submitted, 1 in audit, 5 agreed, 9 refused. */
  feeState?: number
  /** What belongs to its nodes. */
  nodeFiles?: AttachmentRecord[]
}

export const NODE_FINISHED = 2

/** A node of an order: at first that of its style, and then its own. */
export interface OrderNode extends WorkProcessNode {
  id: number
  ordersSn: string
  /** 1 open, else `NODE_FINISHED`. */
  state: number
}

export const orders = new Documents<StoredOrder>('生产单')
export const orderNodes = new Collection<OrderNode>('生产节点')

/** Of an order, as they follow each other. */
export const nodesOf = (ordersSn: string) => inOrder(orderNodes.where({ ordersSn }))

export const isCutting = ({ core }: OrderNode) => core === NODE_CORE.CUTTING

/** Once a node has leaders, nobody else reports on it. */
export const mayReport = ({ leaders = [] }: OrderNode) =>
  !leaders.length || leaders.some(({ leaderId }) => leaderId === userId())

/** Its day of delivery is over. */
export const isLate = ({ deliveryTime }: StoredOrder) =>
  Boolean(deliveryTime) && Number(deliveryTime) < startOfDay()

export const sumNumber = ({ content }: StoredOrder) =>
  accSum(content.orderGoodsList.map(({ number }) => number))

export const hasSku = ({ content }: StoredOrder, skuId: number) =>
  content.orderGoodsList.some(line => line.skuId === skuId)

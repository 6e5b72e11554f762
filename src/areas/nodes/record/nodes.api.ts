import { command, endpoint, listEndpoint } from '@/api/endpoint'
import type { AttachmentRecord } from '@/common/attachments'
import type { OrderNode, WorkProcessNode, WorkProcessNodeBody } from './workProcessNode'

/** Where nodes belong, as the price look-up calls it. */
export type NodeModel = 'goods' | 'produceOrder' | 'workTemplate'

/** Wages of single nodes, also of those that lists hide from the user. */
export const getWorkProcessPrice = listEndpoint<
  { id: number; price: number },
  { workProcessIds: string[]; modelName: NodeModel }
>('workProcess/getPrice')

/** The nodes of an order with all that was reported and sent out. */
export const selectWorkProcessList = listEndpoint<OrderNode, void, { ordersSn: string }>(
  'order/produce/selectWorkProcessList',
)
/** All nodes of an order, as they are to be. */
export interface OrderNodesBody {
  ordersSn: string
  workProcessList: (WorkProcessNodeBody & { ordersSn: string; state: number })[]
  workProcessAttachmentList: AttachmentRecord[]
  /** 1 writes the new wages into what was reported before. */
  isSynReport: 0 | 1
}
/** With the edit audit on, this waits for the consent. */
export const saveWorkProcess = command<OrderNodesBody>('order/produce/saveWorkProcess')

/** Without figures, to choose among. */
export const listGoodsWorkProcess = endpoint<
  { workProcesses?: WorkProcessNode[] },
  void,
  { goodsId: number }
>('goods/listWorkProcess')
export const listOrderWorkProcess = endpoint<
  { workProcesses?: WorkProcessNode[] },
  void,
  { ordersSn: string }
>('order/produce/listWorkProcess')

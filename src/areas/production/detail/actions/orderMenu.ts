import { ORDER_STATUS } from '@/common/states/productionStates'
import type { ProduceOrderHead } from '../../record/orderParts'
import { PRODUCE_TYPE } from '../../record/produceOrder'

const { PROCESSING, WAITPROCESS, COMPLETE, REJECTACCEPT } = ORDER_STATUS

export type MenuEntry =
  '发料' | '回料' | '质检单' | '生产出库' | '扫菲计件' | '打印审版' | '结束生产' | '恢复生产' | '撤销'

/** By state; no other one has any. */
const ENTRIES: Record<number, MenuEntry[]> = {
  [PROCESSING]: ['生产出库', '扫菲计件', '结束生产', '撤销'],
  [WAITPROCESS]: ['生产出库', '扫菲计件', '结束生产', '撤销'],
  [COMPLETE]: ['生产出库', '恢复生产', '撤销'],
  [REJECTACCEPT]: ['撤销'],
}

/** Whether material of such an order is issued to a factory. */
export const isIssuedTo = ({ type }: Pick<ProduceOrderHead, 'type'>) =>
  type !== PRODUCE_TYPE.OWN && type !== PRODUCE_TYPE.BOUGHT

export const isSample = ({ orderTypeName }: Pick<ProduceOrderHead, 'orderTypeName'>) =>
  orderTypeName === '产前样'

/** What can be done with an order, beside what stands at the foot of its page. */
export function menuOf(
  order: Pick<ProduceOrderHead, 'state' | 'type' | 'orderTypeName'>,
  { issues, inspects }: { issues: boolean; inspects: boolean },
) {
  const isOpen = order.state === PROCESSING || order.state === WAITPROCESS
  const entries = [...(ENTRIES[order.state] ?? [])]
  if (isOpen && issues && isIssuedTo(order)) entries.unshift('发料', '回料')
  if (isSample(order)) entries.splice(-2, 0, '打印审版')
  if (inspects && order.state !== REJECTACCEPT) entries.splice(2, 0, '质检单')
  return entries
}

import { PRODUCE_TYPE } from '@/areas/production/record/produceOrder'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { orders, type StoredOrder } from './orders'
import { orderMaterials } from './record'

const { SINGLE_PROCESS, OUTSOURCED } = PRODUCE_TYPE
const { WAITPROCESS, PROCESSING } = ORDER_STATUS

/** The materials that a factory still waits for; what we make ourselves, or buy, needs none there. */
export function issuingOf({ ordersSn, type, state }: Pick<StoredOrder, 'ordersSn' | 'type' | 'state'>) {
  const isOpen = state === WAITPROCESS || state === PROCESSING
  if (!isOpen || (type !== SINGLE_PROCESS && type !== OUTSOURCED)) return []
  return orderMaterials(ordersSn).filter(({ issueState }) => issueState === 1)
}

/** Of all orders, a line for each material SKU. */
export const issuing = () => orders.all().flatMap(issuingOf)
export const ordersWaitingFor = (materialId: number) =>
  orders.all().filter(order => issuingOf(order).some(line => line.materialId === materialId))
export const isAble = ({ ableIssueNumber = 0 }: { ableIssueNumber?: number }) => ableIssueNumber > 0

/*
 * Tells whether one more order may join a choice, as a message for the user or undefined when it
 * may. The checks run in a fixed order and the first that fails gives the message: the order
 * itself, rules of the purpose, state, type, and last the limit.
 */
import { ORDER_STATUS, orderStatus, PRODUCE_TYPE_OPTIONS } from '@/common/states/productionStates'
import { PRODUCE_TYPE, type ChosenOrder } from '../record/produceOrder'

/** What orders are picked for, where not all will do. */
export type OrderPurpose =
  | 'selectOrder'
  | 'productionDetailOut'
  | 'syncProcess'
  | 'picking'
  | 'issue'
  | 'storeIn'
  | 'inboundOrder'
  | 'purchaseGroup'
  | 'addRework'
  | 'addFinishedInspection'

const { DRAFT, WITHDRAW, WAITPROCESS, PROCESSING, COMPLETE } = ORDER_STATUS

/**
 * A purpose that is missing here accepts orders in any state, unless orderRefusal treats it
 * separately.
 */
const ALLOWED: { [Purpose in OrderPurpose]?: number[] } = {
  productionDetailOut: [WAITPROCESS, PROCESSING, COMPLETE],
  syncProcess: [WAITPROCESS, PROCESSING],
  picking: [WAITPROCESS, PROCESSING],
  issue: [WAITPROCESS, PROCESSING],
  storeIn: [WAITPROCESS, PROCESSING],
  inboundOrder: [PROCESSING],
  addRework: [WAITPROCESS, PROCESSING, COMPLETE],
}

/** No factory needs our material for these. */
const WITHOUT_FACTORY: readonly number[] = [PRODUCE_TYPE.OWN, PRODUCE_TYPE.BOUGHT]

interface Choice {
  source?: OrderPurpose
  limit?: number
  disabledOrdersSn?: readonly string[]
  /** So far, as far as they are known by more than their numbers. */
  chosen: readonly ChosenOrder[]
  /**
   * Counted apart from the rows, as some may be known by number only.
   */
  count: number
}

/** Why the order cannot be chosen, too. */
export function orderRefusal(order: ChosenOrder, { source, limit, disabledOrdersSn, chosen, count }: Choice) {
  const { ordersSn, state = 0, type = 0, goodsSn } = order
  if (disabledOrdersSn?.includes(ordersSn)) return '请勿选择自身单据'
  // Returns in either case, so the checks below do not apply to this purpose.
  if (source === 'addFinishedInspection')
    return state === DRAFT || state === WITHDRAW ? '请勿选择草稿或已撤销的单据！' : undefined
  // Chosen rows without a goodsSn are passed over and cannot cause a clash.
  if (source === 'inboundOrder' && chosen.some(other => other.goodsSn && other.goodsSn !== goodsSn))
    return '请选择同商品生产单！'
  const allowed = source && ALLOWED[source]
  const isBarred = allowed ? !allowed.includes(state) : source === 'selectOrder' && state === WITHDRAW
  if (isBarred) return `请勿选择${orderStatus(state) || '该'}单据`
  if (source === 'issue' && WITHOUT_FACTORY.includes(type))
    return `请勿选择${PRODUCE_TYPE_OPTIONS.find(({ code }) => code === type)?.name}单据`
  // No limit, or 0, means unlimited; with a limit of 5 the fifth order still passes, at a count of
  // 4.
  return limit && count >= limit ? `最多只能选择${limit}个生产单` : undefined
}

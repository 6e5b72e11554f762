import { accAdd, accDiv, accMul, accSub, accSum } from '@/common/decimals'

/** One outward order that has sent pieces of a SKU. */
export interface Share {
  ordersSn: string
  /** Sent. */
  issued: number
  deliveryTime?: number
  createTime: number
}

export const RULE = { BY_WEIGHT: 1, BY_DELIVERY: 2, BY_CREATION: 3 } as const
export const ALLOCATION_RULES = [
  { value: RULE.BY_WEIGHT, text: '外发权重分配' },
  { value: RULE.BY_DELIVERY, text: '交货时间优先' },
  { value: RULE.BY_CREATION, text: '创建时间优先' },
]
export const RULES_EXPLAINED = `本次回收数量和生产单的数量分配关系
外发权重分配：按外发数量占比分配
交货时间优先：按外发单交货时间从早到晚分配，直到外发数量分配满
创建时间优先：按外发单创建时间从早到晚分配，直到外发数量分配满`

type Allocation = Map<string, number>

const inOrder = (shares: readonly Share[], rule: number) => {
  if (rule === RULE.BY_WEIGHT) return [...shares]
  const byCreation = (a: Share, b: Share) => a.createTime - b.createTime
  return shares.toSorted((a, b) => {
    const byDelivery =
      rule === RULE.BY_DELIVERY ? Number(a.deliveryTime ?? 0) - Number(b.deliveryTime ?? 0) : 0
    return byDelivery || byCreation(a, b)
  })
}

/** Whole pieces by what each order has sent; gives what rounding leaves over. */
function byWeight(shares: readonly Share[], number: number, into: Allocation) {
  const all = accSum(shares.map(({ issued }) => issued))
  let left = number
  for (const { ordersSn, issued } of shares) {
    const share = Math.round(accMul(accDiv(issued, all), number)) || 0
    const taken = Math.min(share, left)
    into.set(ordersSn, taken)
    left = accSub(left, taken)
  }
  return left
}

/** Fills one order after the other; there is never more than they have sent. */
function inTurn(shares: readonly Share[], number: number, into: Allocation) {
  let left = number
  for (const { ordersSn, issued } of shares) {
    const taken = Math.min(issued, left)
    into.set(ordersSn, taken)
    left = accSub(left, taken)
  }
  return left
}

/**
 * Spreads pieces of a SKU over the orders that have sent it. The preferred order is served first, and takes what is too
 * much; without one that falls to the last.
 */
export function allocate(
  shares: readonly Share[],
  number: number,
  rule: number,
  preferred?: string,
): Allocation {
  const into: Allocation = new Map(shares.map(({ ordersSn }) => [ordersSn, 0]))
  if (number <= 0 || !shares.length) return into
  const isFull = number >= accSum(shares.map(({ issued }) => issued))
  const ordered = inOrder(shares, isFull ? RULE.BY_WEIGHT : rule)
  const first = ordered.find(({ ordersSn }) => ordersSn === preferred)
  const others = ordered.filter(share => share !== first)

  let left = number
  if (first) {
    if (isFull) {
      for (const { ordersSn, issued } of others) into.set(ordersSn, issued)
      into.set(first.ordersSn, accSub(number, accSum(others.map(({ issued }) => issued))))
      return into
    }
    into.set(first.ordersSn, Math.min(first.issued, number))
    left = accSub(number, Math.min(first.issued, number))
  }
  if (!left) return into
  const spread = isFull || rule === RULE.BY_WEIGHT ? byWeight : inTurn
  const rest = spread(others, left, into)
  const last = first ?? others.at(-1)
  if (rest && last) into.set(last.ordersSn, accAdd(into.get(last.ordersSn) ?? 0, rest))
  return into
}

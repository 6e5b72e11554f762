import { accAdd, accDiv, accMul, accSub, accSum } from '@/common/decimals'
import { ALLOCATION_RULES, type AllocationRule } from '../columns/allocationRules'

const [BY_PURCHASE, BY_NEED] = ALLOCATION_RULES

/** A production order that waits for part of what has come; all in one unit. */
export interface Taker {
  produceOrdersSn: string
  /** Bought for it. */
  purchaseNumber: number
  /** What it needs. */
  number: number
  waiting: number
  produceOrderContractTime?: number
  produceOrderCreateTime?: number
}

interface Arrival {
  number: number
  waiting: number
}

/** Orders without a date come last. */
const timeOf = (taker: Taker, field: NonNullable<AllocationRule['sortProp']>) => taker[field] || Infinity

function byTime(takers: Taker[], { sortProp }: AllocationRule) {
  if (!sortProp) return takers
  const compare = (field: typeof sortProp) => (a: Taker, b: Taker) =>
    timeOf(a, field) === timeOf(b, field) ? 0 : timeOf(a, field) - timeOf(b, field)
  const [main, created] = [compare(sortProp), compare('produceOrderCreateTime')]
  return takers.toSorted((a, b) => main(a, b) || created(a, b))
}

/** What each gets, in their order. One of them can be served first. */
export function allocate(
  { number, waiting }: Arrival,
  takers: readonly Taker[],
  rule: AllocationRule,
  firstSn = '',
): number[] {
  const shares = new Map<Taker, number>()
  const excess = Math.max(0, accSub(number, waiting))
  const first = takers.find(({ produceOrdersSn }) => produceOrdersSn === firstSn)
  const others = takers.filter(taker => taker !== first)
  // Where all others were taken out, nothing is left for them.
  if (first) shares.set(first, others.length ? Math.min(accAdd(first.waiting, excess), number) : number)

  const rest = accSub(number, first ? shares.get(first) : 0)
  // Whatever the rule, more than was expected goes by what was bought.
  const isByPurchase = excess > 0 || rule.code === BY_PURCHASE.code
  const weightOf = (taker: Taker) => (isByPurchase ? taker.purchaseNumber : taker.number)
  const weights = accSum(others.map(weightOf))

  let left = rest
  function shareOf(taker: Taker) {
    if (!isByPurchase && rule.code !== BY_NEED.code) return Math.max(0, Math.min(taker.waiting, left))
    return weights ? accDiv(accMul(rest, weightOf(taker)), weights, 4) : 0
  }
  const visited = excess && !first ? others : byTime(others, rule)
  for (const taker of visited) {
    const share = shareOf(taker)
    shares.set(taker, share)
    left = accSub(left, share)
  }
  // The last one takes what rounding has left over, or too little.
  const last = visited.at(-1)
  if (last) shares.set(last, accAdd(shares.get(last), left))
  return takers.map(taker => shares.get(taker) ?? 0)
}

import { accSum } from '@/common/decimals'
import { wholeShares } from '@/common/shares'
import type { StoreInLine } from './storeInLines'

/** How pieces are shared among the orders that made them. */
export const SHARING = { ORDERED: 1, CUT: 2, CONTRACT: 3, CREATED: 4 } as const
export const allocateRules = [
  { value: SHARING.ORDERED, text: '下单权重分配' },
  { value: SHARING.CUT, text: '裁床权重分配' },
  { value: SHARING.CONTRACT, text: '合同时间优先' },
  { value: SHARING.CREATED, text: '创建时间优先' },
]

export interface Sharing {
  /** See `SHARING`; 0 for none, which shares by what was cut. */
  rule: number
  /** The order that is filled first. */
  first?: string
  /** No order has cut anything: what was ordered decides. */
  isUncut: boolean
  /** As long as all have room, no order gets more than it has cut. */
  isLimited?: boolean
}

type Order = Pick<
  StoreInLine,
  'ordersSn' | 'ordered' | 'cutBedNumber' | 'available' | 'contractTime' | 'createTime'
>

/** Orders without a date come last. */
const NEVER = 4_102_358_400_000

function inTurn(lines: readonly Order[], rule: number) {
  if (rule === SHARING.ORDERED || rule === SHARING.CUT) return lines
  const dueOf = ({ contractTime = NEVER }: Order) => (rule === SHARING.CONTRACT ? contractTime : 0)
  return lines.toSorted((a, b) => dueOf(a) - dueOf(b) || a.createTime - b.createTime)
}

/** What an order has not cut goes to the others. */
function withinCut(shares: readonly number[], lines: readonly Order[]) {
  const room = lines.map(({ available }, index) => available - (shares[index] ?? 0))
  let rest = accSum(room.map(left => Math.max(0, -left)))
  return shares.map((share, index) => {
    const more = Math.min(rest, room[index] ?? 0)
    if (more > 0) rest -= more
    return share + more
  })
}

/** The pieces of one SKU for each of its orders: never a piece more or less than there are. */
export function shareOut(
  total: number,
  lines: readonly Order[],
  { rule, first, isUncut, isLimited }: Sharing,
) {
  const excess = Math.max(0, total - accSum(lines.map(({ available }) => available)))
  const preferred = lines.find(({ ordersSn }) => ordersSn === first)
  const own = preferred ? Math.min(preferred.available + excess, total) : 0
  const others = lines.filter(line => line !== preferred)
  const pool = excess && !preferred ? others : inTurn(others, rule)
  const rest = total - own

  function weightOf({ ordered, cutBedNumber, available }: Order) {
    if (rule === SHARING.ORDERED || isUncut) return ordered
    return excess && preferred ? available : cutBedNumber
  }
  const weights = accSum(pool.map(weightOf))
  const inOrder = !isUncut && !excess && (rule === SHARING.CONTRACT || rule === SHARING.CREATED)
  const raw = pool.map(line => (inOrder ? line.available : weights ? (rest * weightOf(line)) / weights : 0))
  const shares = new Map(wholeShares(rest, raw).map((share, index) => [pool[index], share]))
  const all = lines.map(line => (line === preferred ? own : (shares.get(line) ?? 0)))
  return isLimited && !excess ? withinCut(all, lines) : all
}

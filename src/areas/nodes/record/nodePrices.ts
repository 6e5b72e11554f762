import { accSum } from '@/common/decimals'
import { numberToCurrency } from '@/common/numberText'
import { useUserStore } from '@/store/user'
import type { WorkProcessNode } from './workProcessNode'

type PricedNode = Pick<WorkProcessNode, 'isHidePrice' | 'leaders'>

/** Whether the user may see what is paid at a node: of all nodes, or of those that he leads. */
export function canViewWorkProcessPrice({ isHidePrice, leaders }: PricedNode) {
  const { permissions, userLoginInfo } = useUserStore()
  const may = (right: string) => permissions.includes(right)
  if (isHidePrice && !may('workProcessAllowLook')) return false
  if (may('workProcessPriceScopeALL')) return true
  const leads = leaders?.some(({ leaderId }) => leaderId && String(leaderId) === String(userLoginInfo.id))
  return may('workProcessPriceScopeSelf') && Boolean(leads)
}

/** What is paid for a piece, to the last digit: ￥0.085 is not ￥0.09. */
export const piecePriceText = (price?: number) =>
  numberToCurrency(price, false, Number.isInteger(price) ? 2 : 4)

/** What a piece costs at all nodes whose price the user may see. */
export function workProcessTotalText(nodes: readonly (PricedNode & { price?: number | '' })[]) {
  const seen = nodes.filter(canViewWorkProcessPrice)
  return seen.length > 0 ? `${accSum(seen.map(({ price }) => price || 0))} 元` : '-'
}

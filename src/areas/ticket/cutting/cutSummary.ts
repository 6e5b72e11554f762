import type { ProduceOrderHead } from '@/areas/production'
import { useUserStore } from '@/store/user'

/** What the page of a cut shows of its order; it travels in the address. */
export interface CutSummary {
  ordersSn: string
  goodsName?: string
  goodsSn?: string
  sumNumber?: number
  createTime?: number
}

export function cutSummary(order: ProduceOrderHead) {
  const { ordersSn, produceBatchSn, goodsName, goodsSn, sumNumber, createTime } = order
  const shownSn = (useUserStore().hasProduceBatch && produceBatchSn) || ordersSn
  return JSON.stringify({ ordersSn: shownSn, goodsName, goodsSn, sumNumber, createTime } satisfies CutSummary)
}

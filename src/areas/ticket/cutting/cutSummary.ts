import type { ProduceOrderHead } from '@/areas/production'
import { getProduceOrdersSn } from '@/store/produceOrderSn'

/** What the page of a cut shows of its order; it travels in the address. */
export interface CutSummary {
  ordersSn: string
  goodsName?: string
  goodsSn?: string
  sumNumber?: number
  createTime?: number
}

export function cutSummary(order: ProduceOrderHead) {
  const { goodsName, goodsSn, sumNumber, createTime } = order
  const ordersSn = getProduceOrdersSn(order)
  return JSON.stringify({ ordersSn, goodsName, goodsSn, sumNumber, createTime } satisfies CutSummary)
}

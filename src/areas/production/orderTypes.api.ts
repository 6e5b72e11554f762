import type { Entry } from '@/kit/dictionary/dictionary'

/** What the company calls its kinds of production orders. */
export interface ProduceOrderType extends Entry {
  /** 1 when the list of orders has a tab for it. */
  category: number
  /** 1 enabled, 0 disabled. */
  state: number
}

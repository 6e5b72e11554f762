import { groupBy } from '@/common/lists'
import type { ProduceRelation } from './purchases.api'

/** A group is linked once for each of its purchases, which are mostly made for the same production orders. */
export const eachOrderOnce = (relations: readonly ProduceRelation[] = []) =>
  [...groupBy(relations, ({ produceOrdersSn }) => produceOrdersSn).values()].flatMap(([first]) => first ?? [])

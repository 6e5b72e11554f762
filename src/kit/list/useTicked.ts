import { computed, shallowRef } from 'vue'
import { accSum } from '@/common/decimals'

/** Documents that are ticked in a list, to go on with them together; they stay ticked while the list changes. */
export function useTicked<Row extends { ordersSn: string }>(
  numberOf: (row: Row) => number | undefined,
  canTick: (row: Row) => boolean,
) {
  const ticked = shallowRef<ReadonlyMap<string, Row>>(new Map())
  return {
    /** Their numbers, in the order in which they were ticked. */
    numbers: computed(() => [...ticked.value.keys()]),
    sum: computed(() => accSum([...ticked.value.values()].map(numberOf))),
    isTicked: ({ ordersSn }: Row) => ticked.value.has(ordersSn),
    canTick,
    tick(row: Row) {
      if (!canTick(row)) return
      const next = new Map(ticked.value)
      if (!next.delete(row.ordersSn)) next.set(row.ordersSn, row)
      ticked.value = next
    },
    clear: () => void (ticked.value = new Map()),
  }
}

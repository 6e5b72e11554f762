import { shallowRef, watch } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'

/**
 * A number of each SKU in a document that depends on another choice there, such as its stock in the chosen warehouse.
 * That of a former choice is nothing to go by, should the answer be late or lost.
 */
export function useSkuNumbers<Choice extends number | string>(
  choice: () => Choice,
  skuIds: () => number[],
  ask: (choice: Choice, skuIds: number[]) => Promise<ReadonlyMap<number, number>>,
) {
  const numbers = shallowRef<ReadonlyMap<number, number>>(new Map())
  const load = latestOnly(ask, answer => (numbers.value = answer))
  const refresh = () => load(choice(), skuIds())
  watch(
    [choice, () => skuIds().join()],
    ([now], [before]) => {
      if (now !== before) numbers.value = new Map()
      return refresh()
    },
    { immediate: true },
  )
  return { numbers, refresh }
}

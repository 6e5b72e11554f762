/*
 * Follows the numbers through a change of SKUs and then of warehouse: the first keeps the former
 * answer, the second empties it at once.
 */
import { expect, it, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { useSkuNumbers } from './useSkuNumbers'

it('keeps what is known as SKUs come and go, and forgets it with the warehouse', async () => {
  const storehouseId = ref(1)
  const skuIds = ref([7])
  // Requests after the first stay unanswered, so the 40 below can only be the former answer.
  const ask = vi.fn(() => new Promise<Map<number, number>>(() => {}))
  ask.mockResolvedValueOnce(new Map([[7, 40]]))
  const { numbers } = useSkuNumbers(
    () => storehouseId.value,
    () => skuIds.value,
    ask,
  )
  await nextTick()
  skuIds.value = [7, 8]
  await nextTick()
  expect(numbers.value.get(7)).toBe(40)
  storehouseId.value = 2
  await nextTick()
  expect(numbers.value.size).toBe(0)
  expect(ask).toHaveBeenLastCalledWith(2, [7, 8])
})

/*
 * Keeps the quantities of one style while they are entered, one colour at a time. The chosen
 * colour decides which sizes are shown and which ones a fill reaches; sums by colour and in total
 * follow from the same reactive SKUs. Quantities are written through enter(), whether for one size
 * or for all.
 */
import { computed, reactive, ref } from 'vue'
import { accAdd, accSum } from '@/common/decimals'
import { uniqueIdNamePairs } from '@/common/lists'
import type { PickedSku } from './pickedGoods'

/** The quantities of one style, entered colour by colour. */
export function useSkuQuantities(given: readonly PickedSku[], allowMinus = false) {
  // Copies, so that the given SKUs stay as they were and hasChanged can compare with them by
  // position; the order must therefore not change.
  const skus = reactive(given.map(sku => ({ ...sku })))
  const sumOf = (some: readonly PickedSku[]) => accSum(some.map(({ num }) => num))

  const colors = computed(() =>
    uniqueIdNamePairs(skus, 'colorId', 'colorName').map(({ id, name }) => {
      const own = skus.filter(({ colorId }) => colorId === id)
      return { id, name, num: sumOf(own), isShowZero: own.some(({ isShowZero }) => isShowZero) }
    }),
  )
  const colorId = ref(skus[0]?.colorId ?? 0)
  const sizes = computed(() => skus.filter(sku => sku.colorId === colorId.value))

  /** Of each colour what was last filled in for all its sizes. */
  const fills = reactive(new Map<number, number>())
  // This does not look at the sizes: with 0, 1, 2 entered singly, it is still 0.
  const fill = computed(() => fills.get(colorId.value) ?? 0)

  // The SKU must come from this object's own lists, as writing to a given one would not update the
  // sums.
  function enter(sku: PickedSku, num: number) {
    sku.num = num
    if (allowMinus) sku.isShowZero = true
  }

  return {
    skus,
    colors,
    colorId,
    sizes,
    fill,
    enter,
    // Overwrites what was entered singly, but only for the chosen colour.
    fillWith(num: number) {
      fills.set(colorId.value, num)
      for (const sku of sizes.value) enter(sku, num)
    },
    /** Moves each size from where it stands; none goes below 0 unless it may. */
    fillBy(step: number) {
      fills.set(colorId.value, accAdd(fill.value, step))
      for (const sku of sizes.value) {
        // With a step of -1, sizes at 1, 0, 7 come to 0, 0, 6, or to 0, -1, 6 where minus is
        // allowed.
        const num = accAdd(sku.num, step)
        enter(sku, allowMinus ? num : Math.max(0, num))
      }
    },
    total: computed(() => sumOf(skus)),
    hasChanged: computed(() =>
      skus.some(
        ({ num, isShowZero }, index) => num !== given[index]?.num || isShowZero !== given[index].isShowZero,
      ),
    ),
  }
}

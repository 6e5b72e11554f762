import { computed, ref, watch } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { selectMaterialStoredList, type NewMaterialLine } from '@/areas/material'
import type { ProduceOrderRecord } from '@/areas/production'
import { withMaterial, type DraftLine } from '@/areas/warehouse-docs'
import { latestOnly } from '@/common/requests/latestOnly'

type Entered = DraftLine | NewMaterialLine

/** Material that travels with the work. */
export function useSentMaterials(
  order: () => ProduceOrderRecord | undefined,
  storehouse: () => Storehouse | undefined,
) {
  const lines = ref<readonly DraftLine[]>([])
  const stock = ref(new Map<number, number>())
  const skuIds = computed(() => lines.value.map(({ materialSkuId }) => materialSkuId))
  const loadStock = latestOnly(
    (materialSkuIds: number[], storehouseId: number) =>
      selectMaterialStoredList({ body: { materialSkuIds, storehouseId }, hideLoading: true }),
    ({ data }) =>
      (stock.value = new Map(data.map(row => [row.materialSkuId, row.storehouseAvailableNumber]))),
  )
  watch([() => skuIds.value.join(), () => storehouse()?.id], ([, id]) => {
    if (skuIds.value.length && id) loadStock(skuIds.value, id).catch(() => {})
  })

  const needed = computed(
    () => new Map(order()?.materialList.map(({ materialSkuId, number }) => [materialSkuId, Number(number)])),
  )

  /** Only a scanned label brings in what the order does not need. */
  function enter(materialId: number, entered: readonly Entered[]) {
    const allowed = entered.filter(line => !('sku' in line) || needed.value.has(line.materialSkuId))
    lines.value = withMaterial(lines.value, materialId, allowed)
  }
  function enterAll(entered: readonly Entered[]) {
    for (const id of new Set(entered.map(({ materialId }) => materialId)))
      enter(
        id,
        entered.filter(({ materialId }) => materialId === id),
      )
  }
  const fillNeeded = () =>
    (lines.value = lines.value.map(line => ({
      ...line,
      number: needed.value.get(line.materialSkuId) ?? line.number,
    })))

  return { lines, stock, enter, enterAll, fillNeeded }
}
export type SentMaterials = ReturnType<typeof useSentMaterials>

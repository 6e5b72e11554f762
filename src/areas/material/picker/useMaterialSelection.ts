import { computed, onScopeDispose, shallowRef } from 'vue'
import { watchChanges } from '@/api/changes'
import { accAdd, accSum } from '@/common/decimals'
import { loadMaterialInfo } from '../records/loadMaterial'
import type { MaterialInfo } from '../records/lookUps.api'
import { newLine, type MaterialLine, type NewMaterialLine } from './enteredMaterials'

/** The lines of a document while materials are picked for it: those of one material together, in order of choice. */
export function useMaterialSelection<Line extends MaterialLine>(
  given: readonly Line[],
  storehouseId: () => number | undefined,
) {
  type Picked = Line | NewMaterialLine
  const wasThere = new Set(given.map(({ materialSkuId }) => materialSkuId))

  const byMaterial = shallowRef(new Map<number, readonly Picked[]>())
  for (const line of given) byMaterial.value.set(line.materialId, [...linesOf(line.materialId), line])

  function linesOf(materialId: number) {
    return byMaterial.value.get(materialId) ?? []
  }

  const isChanged = shallowRef(false)
  function enter(materialId: number, lines: readonly Picked[]) {
    const kept = lines.filter(({ number, materialSkuId }) => number || wasThere.has(materialSkuId))
    byMaterial.value = new Map(byMaterial.value).set(materialId, kept)
    isChanged.value = true
  }

  const infos = new Map<number, Promise<MaterialInfo>>()
  // A material can be edited from the list: it may have another colour then.
  onScopeDispose(watchChanges(() => infos.clear()))

  /** Loaded once, however often somebody taps. */
  function infoOf(id: number) {
    const body = { id, state: 1, storehouseId: storehouseId() || undefined }
    const info = infos.get(id) ?? loadMaterialInfo({ body, hideLoading: true })
    infos.set(id, info)
    info.catch(() => infos.delete(id))
    return info
  }

  /** One more of a material that has a single SKU; false when there is something to choose. */
  async function addOne(materialId: number) {
    const material = await infoOf(materialId)
    const [sku, another] = material.materialSkuDTOList
    if (!sku || another || material.materialRelationPropertyDTOList.length) return false
    const lines = linesOf(materialId)
    const isPicked = lines.some(({ materialSkuId }) => materialSkuId === sku.id)
    enter(
      materialId,
      isPicked
        ? lines.map(line =>
            line.materialSkuId === sku.id ? { ...line, number: accAdd(line.number, 1) } : line,
          )
        : [...lines, newLine(material, sku, 1)],
    )
    return true
  }

  const lines = computed(() => [...byMaterial.value.values()].flat())
  return {
    lines,
    linesOf,
    enter,
    addOne,
    isChanged,
    sumOf: (materialId: number) => accSum(linesOf(materialId).map(({ number }) => number)),
    total: computed(() => accSum(lines.value.map(({ number }) => number))),
  }
}

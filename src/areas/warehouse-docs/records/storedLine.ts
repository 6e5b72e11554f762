import { fabricTypeName } from '@/common/fabric'
import { specText } from '@/common/specText'
import type { SpecValue, StoredMaterialFacts } from './storeRecord'

/** What all lines show of their material. */
export function lineFacts(material: Omit<StoredMaterialFacts, 'unitName'>, specs: SpecValue[] = []) {
  const { materialId, materialSkuId, materialName, materialSn, colorName = '' } = material
  const spec = specText(specs)
  return {
    materialId,
    materialSkuId,
    materialName,
    materialSn,
    materialImgUrl: material.materialImgUrl,
    materialSupplierSn: material.materialSupplierSn,
    materialTypeName: material.materialTypeName,
    fabricTypeName: fabricTypeName(material.fabricType),
    color: colorName,
    spec,
    colorSpec: `${colorName}-${spec}`,
    noSpec: !material.propertyValueList?.length,
  }
}

export type LineFacts = ReturnType<typeof lineFacts>

/** Material by material, each at the place of its first line. */
export function byMaterial<Line extends { materialId: number }>(lines: readonly Line[]) {
  const groups = new Map<number, { first: Line; lines: Line[] }>()
  for (const line of lines) {
    const group = groups.get(line.materialId)
    if (group) group.lines.push(line)
    else groups.set(line.materialId, { first: line, lines: [line] })
  }
  return [...groups.values()]
}

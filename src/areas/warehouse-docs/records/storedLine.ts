/*
 * Shapes what lines of warehouse records show. One function flattens the facts of a material and
 * its specs into display values, another renames measurements to the fields of columns, with ''
 * for a missing one. The last gathers lines by material through `groupBy` and hands out each group
 * with its first line. None of them keeps state or changes its input.
 */
import { fabricTypeName } from '@/common/fabric'
import { groupBy } from '@/common/lists'
import { specText } from '@/common/specText'
import type { ArrivedFabric, SpecValue, StoredMaterialFacts } from './storeRecord'

/** What all lines show of their material. */
export function lineFacts(material: Omit<StoredMaterialFacts, 'unitName'>, specs: SpecValue[] = []) {
  const { materialId, materialSkuId, materialName, materialSn, colorName = '' } = material
  const spec = specText(specs)
  // `colorSpec` keeps its hyphen when a part is empty: no colour name and spec text M give "-M".
  // `noSpec` goes by `propertyValueList`, not by the `specs` passed in.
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

/** What was weighed and measured, under the fields of the columns. */
export const fabricOf = (from: ArrivedFabric = {}) => ({
  horsepowerNumber: from.cloth ?? '',
  paperBucket: from.paperBucket ?? '',
  emptyGap: from.emptyGap ?? '',
  weight: from.weight ?? '',
  fabricWidth: from.fabricWidth ?? '',
  gramWeight: from.gramWeight ?? '',
  qunce: from.qunce ?? '',
  meterOutput: from.meterOutput ?? '',
})

/** Material by material, each at the place of its first line. */
export const byMaterial = <Line extends { materialId: number }>(lines: readonly Line[]) =>
  [...groupBy(lines, ({ materialId }) => materialId).values()].flatMap(own =>
    own[0] ? { first: own[0], lines: own } : [],
  )

import type { MaterialLine, NewMaterialLine, PickedMaterialSku } from '@/areas/material'
import { accAdd } from '@/common/decimals'
import type { TransferDetail } from './transfers.api'

/** One SKU of a transfer while it is written. */
export interface DraftLine extends MaterialLine {
  materialName: string
  materialSn: string
  imgUrl?: string
  colorName?: string
  /** The values of its specs. */
  sizeName: string
}

type Entered = DraftLine | NewMaterialLine

const specText = (specs: readonly { propertyValue?: string }[] = []) =>
  specs.map(({ propertyValue }) => propertyValue).join('-')

const newLine = (sku: PickedMaterialSku, number: number, price?: number): DraftLine => ({
  materialId: sku.materialId,
  materialSkuId: sku.id,
  number,
  price,
  materialName: sku.materialName,
  materialSn: sku.materialSn,
  imgUrl: sku.imgUrl,
  colorName: sku.colorName,
  sizeName: specText(sku.materialSkuRelationPropertyDTOList),
})

export const loadedLines = ({ orderMaterialList }: TransferDetail): DraftLine[] =>
  orderMaterialList.map(({ materialSkuPropertyList, ...line }) => ({
    ...line,
    sizeName: specText(materialSkuPropertyList),
  }))

/** All that was picked, material by material; picking nothing leaves everything as it was. */
export const pickedLines = (lines: readonly DraftLine[], picked: readonly Entered[]): readonly DraftLine[] =>
  picked.length
    ? picked
        .map(line => ('sku' in line ? newLine(line.sku, line.number, line.price) : line))
        .toSorted((a, b) => a.materialId - b.materialId)
    : lines

/** With what was entered of one material, in the place of what it had. */
export function withMaterial(
  lines: readonly DraftLine[],
  materialId: number,
  entered: readonly Entered[],
): readonly DraftLine[] {
  const own = entered.flatMap(line => {
    if (!('sku' in line)) return line
    return line.number ? newLine(line.sku, line.number) : []
  })
  const first = lines.find(line => line.materialId === materialId)
  if (!first) return [...lines, ...own]
  return lines.flatMap(line => (line === first ? own : line.materialId === materialId ? [] : line))
}

export function withOneMore(lines: readonly DraftLine[], sku: PickedMaterialSku): readonly DraftLine[] {
  const own = lines.filter(({ materialId }) => materialId === sku.materialId)
  const isThere = own.some(({ materialSkuId }) => materialSkuId === sku.id)
  const raised = own.map(line =>
    line.materialSkuId === sku.id ? { ...line, number: accAdd(line.number, 1) } : line,
  )
  return withMaterial(lines, sku.materialId, isThere ? raised : [...own, newLine(sku, 1)])
}

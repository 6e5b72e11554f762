import type { MaterialLine, NewMaterialLine, PickedMaterialSku } from '@/areas/material'
import { withMaterial, withOneMore } from '@/common/materialLines'
import type { TransferDetail } from './materialTransfers.api'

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

const drafted = (entered: readonly Entered[]): readonly DraftLine[] =>
  entered.map(line => ('sku' in line ? newLine(line.sku, line.number) : line))

/** With what was entered of one material; what was there before stays, also at 0. */
export const withEntered = (lines: readonly DraftLine[], materialId: number, entered: readonly Entered[]) =>
  drafted(
    withMaterial(
      lines,
      materialId,
      entered.filter(line => line.number || !('sku' in line)),
    ),
  )

export const withScanned = (lines: readonly DraftLine[], sku: PickedMaterialSku) =>
  drafted(withOneMore(lines, sku))

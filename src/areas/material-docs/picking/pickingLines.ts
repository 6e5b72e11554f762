import type { NewMaterialLine } from '@/areas/material'
import type { ProduceOrderRecord } from '@/areas/production'
import { addedLine, documentLine, type DocumentLine } from '../lines/documentLine'
import type { NeededMaterial, PickingLine, TakenMaterial } from './picking.api'

/** A line of a picking, or of what is given back, with what it is measured by. */
export interface PickingEntryLine extends DocumentLine {
  /** What the production order needs: by what was ordered, and by what was cut. */
  needNumber?: number
  predictNumber?: number
  lackPickNumber?: number
  /** Picked for the order before; of a return, what its picking took. */
  pickNumber?: number
  /** Of a return: what production has left. */
  surplusPickNumber?: number
  /** In percent of the need. */
  multiplyingPower?: number
  roundWay?: number
  woutNumber?: number
  winNumber?: number
  /** Pieces that the quantity is enough for, as the server keeps it. */
  pickedPreCutNumber?: number
}

export const addedPickingLine = (added: NewMaterialLine): PickingEntryLine => addedLine(added)

/** The server writes what it does not know as -1. */
const known = (value?: number) => (value !== undefined && value >= 0 ? value : undefined)

export const savedLine = (line: PickingLine): PickingEntryLine => ({
  ...documentLine(line, line.number),
  needNumber: known(line.needNumber),
  pickNumber: known(line.pickNumber),
  surplusPickNumber: line.surplusPickNumber,
  pickedPreCutNumber: line.pickedPreCutNumber,
  woutNumber: line.woutNumber ?? 0,
  winNumber: line.winNumber ?? 0,
})

export const neededLine = (line: NeededMaterial): PickingEntryLine => ({
  ...documentLine(line, 0),
  needNumber: line.number,
})

export const takenLine = (line: TakenMaterial): PickingEntryLine => ({
  ...documentLine(line, 0),
  pickNumber: line.number,
  surplusPickNumber: line.surplusPickNumber,
})

/** What the order says about each line now; a material that it does not know is picked in tens. */
export function withNeeds(
  lines: readonly PickingEntryLine[],
  { materialList }: Pick<ProduceOrderRecord, 'materialList'>,
): PickingEntryLine[] {
  const needs = new Map(materialList.map(need => [need.materialSkuId, need]))
  return lines.map(line => {
    const need = needs.get(line.materialSkuId)
    return {
      ...line,
      predictNumber: need?.predictNumber ?? 0,
      lackPickNumber: need?.lackPickNumber ?? 0,
      pickNumber: need?.pickNumber ?? 0,
      materialTypeName: need?.materialTypeName ?? line.materialTypeName,
      multiplyingPower: need?.multiplyingPower ?? 100,
      roundWay: need?.roundWay ?? 1,
    }
  })
}

export function withSurplus(
  lines: readonly PickingEntryLine[],
  taken: readonly TakenMaterial[],
): PickingEntryLine[] {
  const surplus = new Map(taken.map(line => [line.materialSkuId, line.surplusPickNumber]))
  return lines.map(line => ({
    ...line,
    surplusPickNumber: surplus.get(line.materialSkuId) ?? line.surplusPickNumber,
  }))
}

/*
 * Describes materials in table columns and works out how much of them a factory still has. The
 * columns for returned material extend the shared ones with a quantity, whose title carries the
 * unit found among the processes.
 */
import { accSub } from '@/common/decimals'
import { specText } from '@/common/specText'
import type { TableColumn } from '@/kit/table/types'
import type { OutwardMaterial, OutwardProcess } from '../outward'

type Named = Pick<OutwardMaterial, 'materialName' | 'materialSn' | 'colorName' | 'skuProperties'>

/** What material is: name, colour and spec. */
export const MATERIAL_COLUMNS: TableColumn<Named>[] = [
  {
    field: 'material',
    title: '物料',
    width: 110,
    fixed: 'left',
    renderBodyCell: ({ row }) => `${row.materialName}（${row.materialSn}）`,
  },
  { field: 'colorName', title: '颜色', width: 60 },
  {
    field: 'spec',
    title: '规格',
    width: 70,
    renderBodyCell: ({ row }) => specText(row.skuProperties),
  },
]

/** The unit in which a process counts its material, behind a title. */
export function inMaterialUnit(
  title: string,
  processes: readonly Pick<OutwardProcess, 'isOutwardMaterial' | 'materialUnitName'>[],
) {
  // The first process that takes material decides, even if it has no unit and a later one does;
  // the title then stays bare. With the unit 米, 回收数 becomes 回收数(米).
  const unit = processes.find(({ isOutwardMaterial }) => isOutwardMaterial === 1)?.materialUnitName
  return unit ? `${title}(${unit})` : title
}

/** More than went out cannot come back. */
export const stillOut = ({
  sumNumber,
  recoverNumber,
}: Pick<OutwardMaterial, 'sumNumber' | 'recoverNumber'>) => Math.max(0, accSub(sumNumber, recoverNumber))

/**
 * Rows must bring their own `number`, which the material itself does not have.
 */
export const returnedColumns = (
  processes: readonly OutwardProcess[],
): TableColumn<Named & { number: number }>[] => [
  ...MATERIAL_COLUMNS,
  { field: 'number', title: inMaterialUnit('回收数', processes), align: 'right' },
]

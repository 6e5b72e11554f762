import { FABRIC_TYPE, fabricTypeName } from '@/common/fabric'
import { valueOf } from '@/kit/table/rows/gridRows'
import type { TableColumn } from '@/kit/table/types'
import { isEmptyValue } from '@/common/values'

const KNIT = [fabricTypeName(FABRIC_TYPE.KNIT)]
const WOVEN = [fabricTypeName(FABRIC_TYPE.WOVEN)]
const ANY = [...KNIT, ...WOVEN]

const FIGURES: { field: string; title: string; places?: number; kinds: string[] }[] = [
  { field: 'horsepowerNumber', title: '匹数', kinds: KNIT },
  { field: 'paperBucket', title: '纸筒（kg）', places: 2, kinds: KNIT },
  { field: 'emptyGap', title: '空差（kg）', places: 2, kinds: KNIT },
  { field: 'weight', title: '净重（kg）', places: 4, kinds: KNIT },
  { field: 'fabricWidth', title: '幅宽（cm）', places: 2, kinds: ANY },
  { field: 'gramWeight', title: '克重', places: 2, kinds: ANY },
  { field: 'qunce', title: '安数', places: 1, kinds: WOVEN },
  { field: 'meterOutput', title: '出米数', places: 2, kinds: KNIT },
]

/** Whether a figure of such a material can be typed: that of a fabric only where its kind has it. */
export function hasFigure(fabricTypeName: string, field: string) {
  const figure = FIGURES.find(one => one.field === field)
  return !figure || figure.kinds.includes(fabricTypeName)
}

/** What was weighed and measured of a fabric; "-" where a material has no such figure. */
export const fabricColumns = (isEdited?: boolean): TableColumn[] =>
  FIGURES.map(({ kinds, ...column }) => ({
    ...column,
    isDetail: true,
    editType: 'number',
    renderBodyCell({ row }: { row: object }) {
      const value = valueOf(row, column.field)
      // Any material can have a width, though only that of a fabric is typed.
      const isWidth = column.field === 'fabricWidth'
      const hasIt = isWidth || kinds.includes(String(valueOf(row, 'fabricTypeName')))
      const isBlank = isEmptyValue(value) && (!isEdited || isWidth)
      return hasIt && !isBlank ? String(value ?? '') : '-'
    },
  }))

/** The figures of fabrics are shown on demand. */
export const shownColumns = (columns: readonly TableColumn[], showDetail: boolean) =>
  columns.filter(({ isDetail }) => showDetail || !isDetail)

import { showToast } from 'vant'
import { TOTAL_COLUMN } from '@/common/colorSizeGrid'
import type { TableColumn } from '@/kit/table/types'

const MOST = 999_999

/** Some colours do not come in all sizes. */
function isThere({ field }: TableColumn, _row: number, isHeader: boolean, row?: object) {
  const exists = isHeader || !row || field === TOTAL_COLUMN.field || field in row
  if (!exists) showToast('该单品未外发，无需填写')
  return exists
}

/** What can be typed as a quantity: into a field or a column, and into a table by colour and size. */
export const PIECES = { places: 2, max: MOST }
export const SKU_PIECES = {
  places: PIECES.places,
  pipeEditFn: (text: string) => (Number(text) > MOST ? MOST : text),
  onBeforeEdit: isThere,
}

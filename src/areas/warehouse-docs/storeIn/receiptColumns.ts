import type { TableColumn } from '@/kit/table/types'

const MATERIAL = ['materialInfo', 'materialImgUrl', 'materialSupplierSn']

/** The same columns for the colours of one material, which stands over the table. */
export function byColor(columns: readonly TableColumn[]): TableColumn[] {
  const [operation, ...others] = columns.filter(({ field }) => !MATERIAL.includes(field))
  const color: TableColumn = { field: 'colorSpec', title: '颜色/规格', fixed: 'left' }
  return operation?.field === 'operation'
    ? [operation, color, ...others]
    : [color, ...(operation ? [operation] : []), ...others]
}

export const givenUpTitles = (columns: readonly TableColumn[], givenUp: boolean) =>
  columns.map(column =>
    givenUp && ['purchaseInNumber', 'inNumber'].includes(column.field)
      ? { ...column, title: `放弃${column.title}` }
      : column,
  )

/*
 * Adapts the receipt's table columns to two views, returning new arrays and leaving the given
 * columns as they are.
 */
import { COLOR_SPEC } from '../columns/storeInColumns'
import type { TableColumn } from '@/kit/table/types'

const MATERIAL = ['materialInfo', 'materialImgUrl', 'materialSupplierSn']

/** The same columns for the colours of one material, which stands over the table. */
export function byColor(columns: readonly TableColumn[]): TableColumn[] {
  // Only a leading `operation` column stays in front of the colour. With no columns left, the
  // colour stands alone.
  const [operation, ...others] = columns.filter(({ field }) => !MATERIAL.includes(field))
  return operation?.field === 'operation'
    ? [operation, COLOR_SPEC, ...others]
    : [COLOR_SPEC, ...(operation ? [operation] : []), ...others]
}

/**
 * Just the titles and a flag change; the fields stay, so the cells show the same quantities.
 */
export const givenUpTitles = (columns: readonly TableColumn[], givenUp: boolean) =>
  columns.map(column =>
    givenUp && ['purchaseInNumber', 'inNumber'].includes(column.field)
      ? { ...column, title: `放弃${column.title}`, isGivenUp: true }
      : column,
  )

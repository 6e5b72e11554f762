import { valueOf } from '../rows/gridRows'

/** Columns of the specs of materials, under all their names. */
export const SPEC_FIELDS = ['matSpec', 'skuPropertyName', 'skuProptertyName', 'materialSpec', 'specList']

/** Rows that say nothing about specs have none. */
export function isWithoutSpecs(rows: readonly object[]) {
  return rows.every(row => !('noSpec' in row) || valueOf(row, 'noSpec') === true)
}

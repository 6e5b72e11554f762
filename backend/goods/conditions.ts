import { branchOf } from '../dictionaries/Dictionary'
import { categories } from './categories'

/** Conditions that a style or design meets when its own field is the same. */
const EXACT = [
  'id',
  'goodsSn',
  'barCode',
  'blandId',
  'year',
  'sex',
  'seasonId',
  'rangesId',
  'designer',
  'followerId',
  'clientId',
  'planId',
  'sampleSource',
  'silhouette',
] as const

type Field = (typeof EXACT)[number]

interface Conditions extends Partial<Record<Field, string | number>> {
  categoryId?: number
  /** Null asks for all. */
  isOnSale?: number | null
  remark?: string
}

export function isWanted(query: Conditions) {
  const { categoryId, isOnSale, remark = '' } = query
  const branch = categoryId ? branchOf(categories, categoryId) : []
  return (row: { [Name in Field]?: unknown } & Pick<Conditions, 'categoryId' | 'isOnSale' | 'remark'>) =>
    EXACT.every(field => !query[field] || row[field] === query[field]) &&
    (!categoryId || branch.includes(row.categoryId ?? 0)) &&
    (isOnSale == null || row.isOnSale === isOnSale) &&
    (row.remark ?? '').includes(remark)
}

/** Whether there is as much of it as the filter asks for. */
export const hasWantedStock =
  (showZero?: number, lowest: number | '' = '', highest: number | '' = '') =>
  (number = 0) =>
    (showZero !== 0 || number !== 0) &&
    (lowest === '' || number >= lowest) &&
    (highest === '' || number <= highest)

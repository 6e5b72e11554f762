import type { Paging } from '@/api/reply'

/** As lists send it: the field and its order, both empty for none. */
export type SortRecord = Required<Pick<Paging, 'sidx' | 'sord'>>

export interface SortColumn {
  /** The sort field. */
  key: string
  /** Its label. */
  value: string
  hidden?: boolean
}

/** The sort after a tap on a column. */
export function nextSort({ sidx, sord }: SortRecord, key: string, required: boolean): SortRecord {
  if (sidx !== key) return { sidx: key, sord: 'asc' }
  if (sord === 'asc') return { sidx, sord: 'desc' }
  if (sord === 'desc') return required ? { sidx, sord: 'asc' } : { sidx: '', sord: '' }
  return { sidx, sord }
}

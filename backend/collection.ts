import type { PagedList, Paging } from '@/api/reply'
import { ofEachCompany } from './company'
import { refuse } from './serve'

interface Row {
  id: number
}

/** A table in memory: what was saved is what is read back, by the same company. */
export class Collection<T extends Row> {
  private readonly rows = ofEachCompany(() => new Map(this.builtIn.map(row => [row.id, row])))
  private builtIn: T[] = []
  private lastId = 0

  constructor(
    /** How a refusal calls one of them. */
    protected readonly noun: string,
    seed: T[] = [],
    /** What a new company has from the start. */
    isBuiltIn: (row: T) => boolean = () => false,
  ) {
    for (const row of seed) this.put(row)
    this.builtIn = seed.filter(isBuiltIn)
  }

  all(): T[] {
    return [...this.rows().values()]
  }

  find(id: number | undefined): T | undefined {
    return this.rows().get(Number(id))
  }

  get(id: number | undefined): T {
    return this.find(id) ?? refuse(`${this.noun}不存在或已删除`)
  }

  put(row: T): T {
    this.lastId = Math.max(this.lastId, row.id)
    this.rows().set(row.id, row)
    return row
  }

  insert(fields: Omit<T, 'id'>): T {
    return this.put({ ...fields, id: this.lastId + 1 } as T)
  }

  update(id: number | undefined, fields: Partial<T>): T {
    const row = this.get(id)
    return this.put({ ...row, ...fields, id: row.id })
  }

  delete(id: number | undefined) {
    this.rows().delete(this.get(id).id)
  }

  /** Refuses a second one with the same value. */
  refuseTwin(field: keyof T, value: unknown, label: string, except?: number) {
    if (this.all().some(row => row[field] === value && row.id !== except))
      refuse(`${label}「${String(value)}」已存在`)
  }
}

/** Rows in which some field holds the text, as people search. */
export function search<T extends object>(rows: T[], text: string | undefined, ...fields: (keyof T)[]): T[] {
  const wanted = text?.trim().toLowerCase()
  if (!wanted) return rows
  return rows.filter(row =>
    fields.some(field =>
      String(row[field] ?? '')
        .toLowerCase()
        .includes(wanted),
    ),
  )
}

/** The order of dictionaries: by sort number, then as they were entered. */
export function inShownOrder<T extends { showOrder?: number | string }>(rows: T[]): T[] {
  const place = ({ showOrder = '' }: T) => (showOrder === '' ? 100 : Number(showOrder))
  return rows.toSorted((a, b) => place(a) - place(b))
}

function compare(a: unknown, b: unknown) {
  if (typeof a === 'number' && typeof b === 'number') return a - b
  return String(a ?? '').localeCompare(String(b ?? ''), 'zh')
}

/** One page of the rows, sorted as the request asks. */
export function page<T extends object, Extra = unknown>(
  rows: T[],
  paging: Paging = {},
  extra?: Extra,
): PagedList<T, Extra> {
  const { sidx, sord } = paging
  const number = Math.max(1, Number(paging.page ?? 1))
  const limit = Math.max(1, Number(paging.limit ?? paging.pageSize ?? 20))
  const sorted = sidx
    ? rows.toSorted((a, b) => compare(a[sidx as keyof T], b[sidx as keyof T]) * (sord === 'desc' ? -1 : 1))
    : rows
  return {
    list: sorted.slice((number - 1) * limit, number * limit),
    pager: {
      page: number,
      pageNo: number,
      limit,
      pageCount: Math.ceil(rows.length / limit),
      totalCount: rows.length,
    },
    ...(extra === undefined ? {} : { extra }),
  }
}

import type { PagedList, Paging } from '@/api/reply'
import { ofEachCompany, onRefusal } from './company'
import { refuse } from './serve'

interface Row {
  id: number
}

function enter(index: Map<unknown, Set<number>>, value: unknown, id: number) {
  const ids = index.get(value)
  if (ids) ids.add(id)
  else index.set(value, new Set([id]))
}

/** A table in memory: what was saved is what is read back, by the same company. */
export class Collection<T extends Row> {
  private readonly table = ofEachCompany(() => ({
    rows: new Map(this.builtIn.map(row => [row.id, row])),
    /** Ids by the values of a field, for the fields that were asked for. */
    indexes: new Map<keyof T, Map<unknown, Set<number>>>(),
  }))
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

  all(): Readonly<T>[] {
    return [...this.table().rows.values()]
  }

  /** Rows with just these values, quick by the first of them. */
  where(match: Partial<T>): Readonly<T>[] {
    const [first, ...others] = Object.keys(match) as (keyof T)[]
    if (first === undefined) return this.all()
    const { rows } = this.table()
    const ids = [...(this.indexOf(first).get(match[first]) ?? [])]
    return ids
      .flatMap(id => rows.get(id) ?? [])
      .filter(row => others.every(field => row[field] === match[field]))
  }

  private indexOf(field: keyof T) {
    const { rows, indexes } = this.table()
    const index = indexes.get(field) ?? new Map<unknown, Set<number>>()
    if (!indexes.has(field)) for (const row of rows.values()) enter(index, row[field], row.id)
    indexes.set(field, index)
    return index
  }

  find(id: number | undefined): Readonly<T> | undefined {
    return this.table().rows.get(Number(id))
  }

  get(id: number | undefined): Readonly<T> {
    return this.find(id) ?? refuse(`${this.noun}不存在或已删除`)
  }

  put(row: T): Readonly<T> {
    const { rows, indexes } = this.table()
    const old = rows.get(row.id)
    this.lastId = Math.max(this.lastId, row.id)
    rows.set(row.id, row)
    for (const [field, index] of indexes) {
      if (!old) enter(index, row[field], row.id)
      else if (old[field] !== row[field]) indexes.delete(field)
    }
    onRefusal(() => {
      indexes.clear()
      if (old) rows.set(row.id, old)
      else rows.delete(row.id)
    })
    return row
  }

  insert(fields: Omit<T, 'id'>): Readonly<T> {
    // Adding fields to a spread takes twenty times as long, which thousands of rows would feel.
    return this.put(Object.assign({}, fields, { id: this.lastId + 1 }) as unknown as T)
  }

  update(id: number | undefined, fields: Partial<T>): Readonly<T> {
    const row = this.get(id)
    return this.put(Object.assign({}, row, fields, { id: row.id }))
  }

  delete(id: number | undefined) {
    const row = this.get(id)
    const { rows, indexes } = this.table()
    const place = [...rows.keys()].indexOf(row.id)
    rows.delete(row.id)
    for (const [field, index] of indexes) index.get(row[field])?.delete(row.id)
    onRefusal(() => {
      const others = [...rows]
      indexes.clear()
      rows.clear()
      for (const entry of others.toSpliced(place, 0, [row.id, row])) rows.set(...entry)
    })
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

/** Whether a row has what a query asks for in these fields; what it leaves out may be anything. */
export const fits = <Field extends string>(
  row: { [Name in Field]?: unknown },
  query: { [Name in Field]?: unknown },
  ...fields: readonly Field[]
) => fields.every(field => (query[field] ?? '') === '' || row[field] === query[field])

export type Bound = Date | number | string | null | undefined

/** Whether a time lies between two days of a filter, which arrive as text; an open bound allows all. */
export const between = (time: number, begin?: Bound, end?: Bound) =>
  time >= new Date(begin || 0).getTime() && (!end || time <= new Date(end).getTime())

interface Dated {
  id: number
  businessTime: number
}
/** Sorts documents as their lists show them. */
export const newestFirst = (a: Dated, b: Dated) => b.businessTime - a.businessTime || b.id - a.id

/** The order of dictionaries: by sort number, then as they were entered. */
export function inShownOrder<T extends { showOrder?: number | string }>(rows: T[]): T[] {
  const place = ({ showOrder = '' }: T) => (showOrder === '' ? 100 : Number(showOrder))
  return rows.toSorted((a, b) => place(a) - place(b))
}

function compare(a: unknown, b: unknown) {
  if (typeof a === 'number' && typeof b === 'number') return a - b
  return String(a ?? '').localeCompare(String(b ?? ''), 'zh')
}

/** Some lists write the same wishes otherwise. */
type AnyPaging = Omit<Paging, 'sord'> & { sord?: string; PageSize?: number }

/** One page of the rows, sorted as the request asks. */
export function page<T extends object, Extra = unknown>(
  rows: T[],
  paging: AnyPaging = {},
  extra?: Extra,
): PagedList<T, Extra> {
  const { sidx, sord } = paging
  const number = Math.max(1, Number(paging.page ?? 1))
  const limit = Math.max(1, Number(paging.limit ?? paging.pageSize ?? paging.PageSize ?? 20))
  const sorted = sidx
    ? rows.toSorted(
        (a, b) => compare(a[sidx as keyof T], b[sidx as keyof T]) * (sord?.toLowerCase() === 'desc' ? -1 : 1),
      )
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

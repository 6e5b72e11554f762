import { isRecord } from './values'

/**
 * What somebody has changed of a record, put on the record as it is `now`: others may have saved it since he has opened
 * it. Of what both have changed his counts. Rows go by their ids; once he has changed one, his list says which there are.
 */
export function withChanges<Value>(now: Value, before: unknown, his: Value): Value
export function withChanges(now: unknown, before: unknown, his: unknown): unknown {
  if (JSON.stringify(his) === JSON.stringify(before)) return now
  if (isRecord(now) && isRecord(before) && isRecord(his)) {
    const names = Object.keys({ ...now, ...before, ...his })
    return Object.fromEntries(names.map(name => [name, withChanges(now[name], before[name], his[name])]))
  }
  if (!Array.isArray(now) || !Array.isArray(before) || !Array.isArray(his)) return his
  const find = (rows: unknown[], id: unknown) => rows.find(row => isRecord(row) && row.id === id)
  return his.map((row: unknown) => {
    const [theirs, old] = isRecord(row) && row.id ? [find(now, row.id), find(before, row.id)] : []
    return theirs && old ? withChanges(theirs, old, row) : row
  })
}

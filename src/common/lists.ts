export function uniqueArray<Item>(list: Iterable<Item>) {
  return [...new Set(list)]
}

/** One pair for each id, with the name of its first line. */
export function uniqueIdNamePairs<Line, Id extends keyof Line, Name extends keyof Line>(
  lines: readonly Line[],
  idField: Id,
  nameField: Name,
) {
  const names = new Map<Line[Id], Line[Name]>()
  for (const line of lines) {
    if (!names.has(line[idField])) names.set(line[idField], line[nameField])
  }
  return Array.from(names, ([id, name]) => ({ id, name }))
}

/** The row for a picker, of a record that holds only its id and its name; nothing without an id. */
export const named = (id: number | undefined, name = '') => (id ? { id, name } : undefined)

export function findByField<Item, Field extends keyof Item>(
  list: readonly Item[],
  field: Field,
  value: Item[Field],
) {
  return list.find(item => item[field] === value)
}

export function setNestedValue<Inner, Key extends PropertyKey, InnerKey extends keyof Inner>(
  record: Record<Key, Inner>,
  key: Key,
  innerKey: InnerKey,
  value: Inner[InnerKey],
) {
  record[key][innerKey] = value
}

/** For rows that the server does not know yet. */
export function createUniqueId() {
  return `id-${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 9)}`
}

/** Rows with an equal key together, in the order in which the keys first come. */
export function groupBy<Row, Key>(rows: readonly Row[], keyOf: (row: Row) => Key): Map<Key, Row[]> {
  const groups = new Map<Key, Row[]>()
  for (const row of rows) {
    const key = keyOf(row)
    const group = groups.get(key)
    if (group) group.push(row)
    else groups.set(key, [row])
  }
  return groups
}

/** The ids for a condition; nothing as long as no row is chosen. */
export const chosenIds = (rows: readonly { id: number }[]) =>
  rows.length ? rows.map(({ id }) => id) : undefined

/** The first two by name, and how many there are: "周敏、何晓琳等5个人". */
export function sumUpNames(names: readonly string[], unit: string) {
  return names.length > 2 ? `${names.slice(0, 2).join('、')}等${names.length}${unit}` : names.join('、')
}

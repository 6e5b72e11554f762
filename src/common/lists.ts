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

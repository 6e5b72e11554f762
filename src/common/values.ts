/** Also true for NaN. */
export function isNumber(value: unknown): value is number {
  return typeof value === 'number'
}

/**
 * Stricter than isNumber: NaN and both infinities fail. Numeric text fails too, as Number.isFinite
 * converts nothing.
 */
export function isFiniteNumber(value: unknown): value is number {
  return Number.isFinite(value)
}

/** A record or a list. */
export function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null
}

/**
 * Instances of classes, such as a Date, pass as well.
 */
export function isRecord(value: unknown): value is Record<string, unknown> {
  return isObject(value) && !Array.isArray(value)
}

/**
 * 0, false and NaN do not count as empty.
 */
export function isEmptyValue(value: unknown): value is '' | null | undefined {
  return value === undefined || value === null || value === ''
}

/**
 * False for NaN, null and ''.
 */
export function isZeroOrTruthy(value: unknown) {
  return value === 0 || Boolean(value)
}

/**
 * Inherited keys do not count.
 */
export function hasOwn<Key extends PropertyKey>(record: object, key: Key): record is Record<Key, unknown> {
  return Object.hasOwn(record, key)
}

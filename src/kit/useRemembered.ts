import { shallowRef, watch, type ShallowRef } from 'vue'

/** One value for all screens, by its key. */
const values = new Map<string, ShallowRef<unknown>>()

/**
 * A switch or choice that this phone keeps under the key until the login ends, for every screen that names it. A
 * list or record is replaced as a whole.
 */
export function useRemembered<Value extends number | boolean | string | object>(key: string, initial: Value) {
  function read(): Value {
    try {
      const stored: unknown = JSON.parse(localStorage.getItem(key) ?? '')
      const isSameKind = typeof stored === typeof initial && Array.isArray(stored) === Array.isArray(initial)
      return isSameKind && stored !== null ? (stored as Value) : initial
    } catch {
      return initial
    }
  }

  const value = (values.get(key) ?? shallowRef()) as ShallowRef<Value>
  values.set(key, value)
  // The last login may have ended since.
  value.value = read()
  // At once: what is drawn with the change reads it again.
  watch(value, chosen => localStorage.setItem(key, JSON.stringify(chosen)), { flush: 'sync' })
  return value
}

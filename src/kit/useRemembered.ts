import { onActivated, shallowRef, watch, type ShallowRef } from 'vue'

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

  const value = shallowRef(read()) as ShallowRef<Value>
  watch(value, chosen => localStorage.setItem(key, JSON.stringify(chosen)))
  // Another screen may have changed it meanwhile.
  onActivated(() => (value.value = read()))
  return value
}

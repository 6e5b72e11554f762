import type { Pinia } from 'pinia'
import { watch } from 'vue'
import { parseJson } from '@/common/requests/parseJson'
import { isRecord } from '@/common/values'

const KEY = 'vuex'

/** The stored copy wins over the initial state, member by member; what is of another kind does not count. */
function merge(initial: unknown, stored: unknown): unknown {
  if (isRecord(initial) && isRecord(stored)) {
    const merged: Record<string, unknown> = { ...initial }
    for (const [name, value] of Object.entries(stored)) {
      merged[name] = name in initial ? merge(initial[name], value) : value
    }
    return merged
  }
  const sameKind = typeof initial === typeof stored && Array.isArray(initial) === Array.isArray(stored)
  return sameKind && stored !== null ? stored : initial
}

function readStored(): Record<string, unknown> {
  const stored = parseJson(localStorage.getItem(KEY) ?? undefined)
  return isRecord(stored) ? stored : {}
}

const WRITE_PAUSE = 100

/** Keeps every store in local storage: read back at its first use, written soon after each change. */
export function persist(pinia: Pinia) {
  const stored = readStored()
  pinia.use(({ store }) => {
    const copy = stored[store.$id]
    if (!isRecord(copy)) return
    store.$patch(state => {
      // Only what the store knows: no logout would clear away the rest that an earlier version has kept.
      for (const field of Object.keys(state))
        if (field in copy) state[field] = merge(state[field], copy[field])
    })
  })

  let waiting = 0
  function write() {
    if (!waiting) return
    clearTimeout(waiting)
    waiting = 0
    // A store not used yet in this run keeps its stored copy.
    localStorage.setItem(KEY, JSON.stringify({ ...stored, ...pinia.state.value }))
  }
  watch(pinia.state, () => (waiting ||= window.setTimeout(write, WRITE_PAUSE)), { deep: true })
  addEventListener('pagehide', write)
}

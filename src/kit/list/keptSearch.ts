import { inject, provide, type InjectionKey } from 'vue'

const KEPT: InjectionKey<Map<string, unknown>> = Symbol('searches')

/** For what opens lists: each may go on where its last opening has ended. */
export const keepSearches = () => provide(KEPT, new Map())

/** The search that was left under this name, or a new one. */
export function keptSearch<Search>(name: string, begin: () => Search): Search {
  const kept = inject(KEPT, undefined)
  if (!kept?.has(name)) kept?.set(name, begin())
  return kept ? (kept.get(name) as Search) : begin()
}

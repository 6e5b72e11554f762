import { computed, ref, shallowRef } from 'vue'
import { latestOnly } from '@/common/requests/latestOnly'
import type { ValueType } from './colorsAndSizes.api'
import { loadGroups, type ValueGroup } from './valueTypes'

/** The colours or the sizes of the company: all of them, and what a search leaves. */
export function useValueGroups(type: ValueType) {
  const all = shallowRef<ValueGroup[]>()
  const found = shallowRef<ValueGroup[]>()
  const searchText = ref('')
  const failed = ref(false)

  const loadAll = latestOnly(
    () => loadGroups(type, ''),
    groups => (all.value = groups),
  )
  const find = latestOnly(
    async (text: string) => (text ? loadGroups(type, text) : undefined),
    groups => (found.value = groups?.filter(({ values }) => values.length > 0)),
  )
  function search(text: string) {
    searchText.value = text
    return find(text)
  }

  /** The group that a value stands in, and its place among all values. */
  const places = computed(() => {
    // Another phone may have added what a search has found.
    const groups = [...(found.value ?? []), ...(all.value ?? [])]
    const values = groups.flatMap(group => group.values.map(value => ({ group, value })))
    return new Map(values.map(({ group, value }, place) => [value.id, { group, value, place }]))
  })

  return {
    type,
    all,
    shown: computed(() => found.value ?? all.value),
    searchText,
    failed,
    placeOf: (id: number) => places.value.get(id),
    loadAll,
    search,

    async reload() {
      failed.value = false
      try {
        await Promise.all([loadAll(), search(searchText.value)])
      } catch {
        // The HTTP client has shown why.
        failed.value = true
      }
    },
  }
}

export type ValueGroups = ReturnType<typeof useValueGroups>

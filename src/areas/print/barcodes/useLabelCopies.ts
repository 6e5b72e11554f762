import { computed, ref } from 'vue'
import type { BarcodePrintItem } from '@/common/printTypes'
import type { Labelled } from './labelled'

/**
 * What gets labels, and how many. Both belong to the record: it keeps them while a search hides it, and only what is
 * in sight is printed.
 */
export function useLabelCopies(rows: () => readonly Labelled[]) {
  const chosen = ref(new Set<number>())
  const copies = ref(new Map<number, number>())

  const coded = computed(() => rows().filter(({ barcode }) => barcode))
  const isChosen = ({ id }: Labelled) => chosen.value.has(id)
  const copiesOf = ({ id }: Labelled) => copies.value.get(id) ?? 1
  const items = computed(() =>
    coded.value.filter(isChosen).map((row): BarcodePrintItem => ({ times: copiesOf(row), ...row.ids })),
  )

  return {
    isChosen,
    copiesOf,
    /** Somebody has said how many of some record. */
    hasTyped: computed(() => copies.value.size > 0),
    setCopies: ({ id }: Labelled, number: number) => void copies.value.set(id, number),
    tap(row: Labelled) {
      if (!row.barcode) return
      if (!chosen.value.delete(row.id)) chosen.value.add(row.id)
    },
    hasAll: computed(() => coded.value.length > 0 && coded.value.every(isChosen)),
    /** All that is in sight, or nothing at all. */
    chooseAll(all: boolean) {
      chosen.value = new Set(all ? [...chosen.value, ...coded.value.map(({ id }) => id)] : [])
    },
    clear() {
      chosen.value = new Set()
      copies.value = new Map()
    },
    items,
    count: computed(() => items.value.reduce((sum, { times }) => sum + times, 0)),
  }
}

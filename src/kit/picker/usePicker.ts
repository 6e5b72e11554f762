import { computed, shallowRef, watch } from 'vue'
import { isObject } from '@/common/values'

type Key = number | string

interface Options<Row> {
  /** The rows loaded so far. */
  rows: () => readonly Row[]
  /** The id unless told otherwise. */
  keyOf?: (row: Row) => Key
  /** What the caller has chosen before: whole rows, or their keys. */
  chosen: () => readonly (Row | Key)[]
  multiple?: () => boolean
  canChoose?: (row: Row) => boolean
  /** Once all are ticked, rows that load later are ticked too, until one is taken out. */
  allGrows?: boolean
}

/**
 * What is ticked in a list that is also a picker. Whole rows are handed back, also those that a search has taken
 * out of the list since; of what was given as a key alone, those that are loaded.
 */
export function usePicker<Row extends object>(options: Options<Row>) {
  const { rows, chosen, multiple = () => false, canChoose = () => true, allGrows = false } = options
  const keyOf = options.keyOf ?? (row => (row as { id?: Key }).id ?? 0)
  const ticked = shallowRef(new Map<Key, Row | undefined>())
  watch(
    chosen,
    given => {
      ticked.value = new Map(given.map(one => (isObject(one) ? [keyOf(one), one] : [one, undefined])))
    },
    { immediate: true, deep: true },
  )

  const choosable = computed(() => rows().filter(canChoose))
  const isChosen = (row: Row) => ticked.value.has(keyOf(row))

  function tickAll() {
    ticked.value = new Map([...ticked.value, ...choosable.value.map(row => [keyOf(row), row] as const)])
  }
  let isGrowing = false
  watch(choosable, () => isGrowing && tickAll())

  return {
    keys: computed(() => [...ticked.value.keys()]),
    isChosen,
    canChoose,
    chosenRows: computed(() => {
      const loaded = new Map(rows().map(row => [keyOf(row), row]))
      return [...ticked.value].flatMap(([key, row]) => loaded.get(key) ?? row ?? [])
    }),
    allChosen: computed(() => choosable.value.length > 0 && choosable.value.every(isChosen)),

    /** A tap: with one choice the last tapped row alone, or none when it was the chosen one. */
    toggle(row: Row) {
      const next = new Map(multiple() ? ticked.value : [])
      if (isChosen(row)) next.delete(keyOf(row))
      else next.set(keyOf(row), row)
      isGrowing &&= next.has(keyOf(row))
      ticked.value = next
    },
    toggleAll(all: boolean) {
      isGrowing = all && allGrows
      if (all) tickAll()
      else ticked.value = new Map()
    },
  }
}

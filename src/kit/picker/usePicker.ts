import { computed, ref, watch } from 'vue'

type Key = number | string

interface Options<Row> {
  /** The rows loaded so far. */
  rows: () => readonly Row[]
  keyOf?: (row: Row) => Key
  /** What the caller has chosen before. */
  chosen: () => readonly Key[]
  multiple?: () => boolean
  canChoose?: (row: Row) => boolean
}

/** What is ticked in a list that is also a picker. Whole rows are handed back, those of them that are loaded. */
export function usePicker<Row extends { id?: Key }>(options: Options<Row>) {
  const { rows, chosen, multiple = () => false, canChoose = () => true } = options
  const keyOf = options.keyOf ?? (row => row.id ?? 0)
  const keys = ref<Key[]>([])
  watch(chosen, given => (keys.value = [...given]), { immediate: true, deep: true })

  const choosable = computed(() => rows().filter(canChoose))
  const isChosen = (row: Row) => keys.value.includes(keyOf(row))

  return {
    keys,
    isChosen,
    canChoose,
    chosenRows: computed(() => rows().filter(isChosen)),
    allChosen: computed(() => choosable.value.length > 0 && choosable.value.every(isChosen)),

    /** A tap: with one choice the last tapped row alone, or none when it was the chosen one. */
    toggle(row: Row) {
      const key = keyOf(row)
      const others = multiple() ? keys.value.filter(other => other !== key) : []
      keys.value = isChosen(row) ? others : [...others, key]
    },
    toggleAll(all: boolean) {
      keys.value = all ? choosable.value.map(keyOf) : []
    },
  }
}

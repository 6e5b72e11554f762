import { showToast } from 'vant'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { isObject } from '@/common/values'
import type { RowKey } from '../list/usePagedList'
import { useOnce } from '../useOnce'

interface Options<Row> {
  /** Of the rows loaded so far; without one, rows come back as they were ticked. */
  list?: {
    readonly rows: readonly Row[]
    readonly beginnings: number
    readonly finished?: boolean
    readonly stale?: boolean
    loadRest?(): Promise<boolean>
    keyOf(row: Row): RowKey
  }
  /** What the caller has chosen before: whole rows, or their keys. */
  chosen: () => readonly (Row | RowKey)[]
  multiple?: () => boolean | undefined
  /** Whole rows; none when a tap took the single choice back. */
  confirm?: (rows: Row[]) => void

  /** What may not be chosen is greyed, and dropped where it was chosen before. */
  canChoose?: (row: Row) => boolean
  /** Why this one cannot be chosen, told on a tap. */
  check?: (row: Row) => string | undefined
  /** A tap on the single choice keeps it. */
  keepsChoice?: () => boolean | undefined
  /** A single choice waits for a button at the foot. */
  waits?: () => boolean | undefined
  /**
   * Once all are ticked, rows that load later are ticked too, until one is taken out or the list begins anew, as for
   * another search. With `whole` the pages that are left are loaded before all are handed back.
   */
  allGrows?: 'seen' | 'whole'
  /** All in sight join what was chosen before, and leave it again; else they are the choice. */
  allAdds?: boolean
  /**
   * One row as it is now. With it, those of several that are not on the first page are looked up: who has left the
   * list since, such as disabled staff, would else stay chosen and never be seen.
   */
  loadRow?(key: RowKey): Promise<Row | undefined>
}

export interface Picker<Row> {
  readonly count: number
  readonly chosenRows: Row[]
  /** All are ticked, also those that have not been loaded. */
  readonly hasAll: boolean
  isChosen(row: Row): boolean
  canChoose(row: Row): boolean
  /** Ticks a row or takes it back; a single choice is confirmed at once. */
  tap(row: Row): void
  /** Chooses what was added on the spot. */
  add(row: Row): void
  confirm(): void
  /** For `ChosenFoot`. */
  readonly foot: {
    count: number
    all: boolean
    'onUpdate:all': (all: boolean) => void
    onConfirm: () => void
  }
}

/**
 * What is ticked in a list that is also a picker. Whole rows are handed back, also those that a search has taken
 * out of the list since; of what was given as a key alone, those that are loaded.
 */
export function usePicker<Row extends object>(options: Options<Row>): Picker<Row> {
  const { list, chosen, multiple = () => false, canChoose = () => true, loadRow } = options
  const keyOf = (row: Row) => list?.keyOf(row) ?? (row as { id: RowKey }).id
  const byKey = (one: Row | RowKey): [RowKey, Row | undefined] =>
    isObject(one) ? [keyOf(one), one] : [one, undefined]

  const ticked = shallowRef(new Map<RowKey, Row | undefined>())
  watch(
    // An equal choice in another list leaves the ticks as they are.
    () => JSON.stringify(chosen().map(one => byKey(one)[0])),
    () => (ticked.value = new Map(chosen().map(byKey))),
    { immediate: true },
  )

  const loaded = computed(() => new Map(list?.rows.map(row => [keyOf(row), row])))
  const choosable = computed(() => [...loaded.value.values()].filter(canChoose))
  const kept = computed(() => {
    const rows = [...ticked.value].map(([key, row]) => [key, loaded.value.get(key) ?? row] as const)
    return new Map(rows.filter(([key, row]) => !row || !loaded.value.has(key) || canChoose(row)))
  })
  const chosenRows = computed(() => [...kept.value.values()].flatMap(row => row ?? []))
  const isChosen = (row: Row) => kept.value.has(keyOf(row))
  const allChosen = computed(() => choosable.value.length > 0 && choosable.value.every(isChosen))
  /** Nobody sees who else is chosen: a tap on "all" then leaves those in sight. */
  const isAll = computed(
    () => allChosen.value && (options.allAdds || kept.value.size === choosable.value.length),
  )

  function tick(rows: readonly Row[], chosen: boolean) {
    const next = new Map(ticked.value)
    for (const row of rows) {
      if (chosen) next.set(keyOf(row), row)
      else next.delete(keyOf(row))
    }
    ticked.value = next
  }

  const isGrowing = ref(false)
  watch([choosable, () => list?.beginnings], ([rows, began], [, before]) => {
    isGrowing.value &&= began === before
    if (isGrowing.value) tick(rows, true)
  })
  /** All that there are, and not only those of a search that the user has left. */
  const isWhole = computed(() => isGrowing.value && options.allGrows === 'whole' && !list?.stale)

  async function lookUp(load: NonNullable<typeof loadRow>) {
    for (const key of kept.value.keys()) {
      if (loaded.value.has(key)) continue
      const row = await load(key)
      // Somebody may have taken it back meanwhile.
      if (!ticked.value.has(key)) continue
      const next = new Map(ticked.value)
      if (row && canChoose(row)) next.set(key, row)
      else next.delete(key)
      ticked.value = next
    }
  }
  if (list && loadRow) {
    watch(
      () => list.beginnings,
      () => multiple() && void lookUp(loadRow),
      { once: true },
    )
  }

  const confirm = () => options.confirm?.(chosenRows.value)
  const { once } = useOnce()
  const confirmAll = () =>
    once(async () => {
      if (isWhole.value) {
        if (list?.loadRest && !(await list.loadRest())) return
        tick(choosable.value, true)
      }
      confirm()
    })
  const choose = (row: Row, chosen: boolean) => {
    if (!multiple()) ticked.value = new Map()
    isGrowing.value &&= chosen
    tick([row], chosen)
    if (!multiple() && !options.waits?.()) confirm()
  }

  return reactive({
    count: computed(() => kept.value.size),
    chosenRows,
    hasAll: computed(() => allChosen.value && (isWhole.value || Boolean(list?.finished))),
    isChosen,
    canChoose,
    confirm,
    tap(row: Row) {
      if (!canChoose(row)) return
      const chosen = !isChosen(row) || Boolean(options.keepsChoice?.())
      const refusal = chosen && options.check?.(row)
      if (refusal) showToast(refusal)
      else choose(row, chosen)
    },
    add: (row: Row) => choose(row, true),
    foot: computed(() => ({
      count: kept.value.size,
      all: isAll.value,
      onConfirm: () => void confirmAll(),
      'onUpdate:all': (all: boolean) => {
        // Those in sight are about to go.
        if (list?.stale) return
        isGrowing.value = all && Boolean(options.allGrows)
        if (!options.allAdds) ticked.value = new Map()
        tick(choosable.value, all)
      },
    })),
  }) as Picker<Row>
}

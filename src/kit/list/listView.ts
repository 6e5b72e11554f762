import { reactive, shallowRef, toRefs, computed, watch } from 'vue'
import type { PagedListState } from './usePagedList'

export type ListView = 'default' | 'bigPic' | 'grid'

export interface ListViewOption {
  value: ListView
  text: string
}

const DEFAULT: ListViewOption = { value: 'default', text: '默认' }
const BIG_PICTURE: ListViewOption = { value: 'bigPic', text: '大图' }
const GRID: ListViewOption = { value: 'grid', text: '九宫格' }

export const LIST_VIEWS = [DEFAULT, BIG_PICTURE, GRID]
/** Of a picker, whose rows need room for a tick. */
export const PICKER_VIEWS = [DEFAULT, BIG_PICTURE]

/** How the user wants to see the rows, as this phone keeps it for the lists of one kind. */
export function useListView(key: string, views: readonly ListViewOption[] = LIST_VIEWS) {
  const stored = localStorage.getItem(key)
  const view = shallowRef<ListView>(views.find(({ value }) => value === stored)?.value ?? 'default')
  watch(view, chosen => localStorage.setItem(key, chosen))
  return view
}

/** The same list with several rows side by side. */
export function inLines<Row extends object>(list: PagedListState<Row>, size: number): PagedListState<Row[]> {
  const rows = computed(() =>
    Array.from({ length: Math.ceil(list.rows.length / size) }, (_, line) =>
      list.rows.slice(line * size, (line + 1) * size),
    ),
  )
  const keyOf = ([first]: Row[]) => (first ? list.keyOf(first) : '')
  return reactive({ ...toRefs(list), rows, keyOf }) as unknown as PagedListState<Row[]>
}

import { onActivated } from 'vue'
import { useRefreshOrderStore, type RefreshList } from '@/store/refreshOrder'

interface Options<Row, Key> {
  list: {
    reload(): Promise<void>
    replaceRow(isRow: (row: Row) => boolean, row: Row | undefined): void
  }
  /** Set by editors when the whole list is out of date. */
  flag?: RefreshList
  keyOf(row: Row): Key
  /** Asks for that one row, quietly; nothing means that it no longer belongs to the list. */
  loadRow(key: Key): Promise<Row | undefined>
  /** The user comes from elsewhere, such as the menu, and may expect the list as it was at first. */
  visited?(): void
}

/**
 * A list that stayed alive is shown again: it reloads when an editor asked for it, else only the row that was
 * opened is brought up to date. Call `open` before leaving: with the row, or without one for a new record.
 */
export function useListReturn<Row, Key>({ list, flag, keyOf, loadRow, visited }: Options<Row, Key>) {
  const refreshOrder = useRefreshOrderStore()
  let opened: Key | undefined
  let isReturn = true

  async function refreshOpened() {
    if (opened === undefined) return
    const key = opened
    opened = undefined
    try {
      const row = await loadRow(key)
      list.replaceRow(old => keyOf(old) === key, row)
    } catch {
      // The old row stays; the list itself has not failed.
    }
  }

  onActivated(() => {
    if (flag && refreshOrder[flag].refresh) {
      refreshOrder[flag].refresh = false
      opened = undefined
      void list.reload()
    } else if (isReturn) void refreshOpened()
    else visited?.()
    isReturn = false
  })

  return {
    open(row?: Row) {
      isReturn = true
      opened = row && keyOf(row)
    },
  }
}

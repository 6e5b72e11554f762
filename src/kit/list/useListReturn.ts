import { onActivated, onDeactivated } from 'vue'
import { afterChanges, watchChanges } from '@/api/changes'
import { router } from '@/navigation/router'
import { isOpened } from '@/navigation/visits'
import { useRefreshOrderStore, type RefreshList } from '@/store/refreshOrder'
import type { RowKey } from './usePagedList'

interface Options<Key extends RowKey> {
  list: { reload(): Promise<void> }
  /** Brings one row up to date, as `useSearchedList` does. */
  refresh(key?: Key): unknown
  /** Set by editors when the whole list is out of date. */
  flag?: RefreshList
  /** The user comes from elsewhere, such as the menu, and may expect the list as it was at first. */
  visited?(): void
}

/**
 * A list that stayed alive is shown again: it reloads when an editor asked for it, else only the row that was
 * opened is brought up to date. Call `open` before leaving: with the row's key, or without one for a new record.
 */
export function useListReturn<Key extends RowKey>({ list, refresh, flag, visited }: Options<Key>) {
  const refreshOrder = useRefreshOrderStore()
  let opened: Key | undefined
  let isReturn = true
  let wasShown = false
  let isShown = false
  let changes = watchChanges()

  onDeactivated(() => {
    isShown = false
    changes = watchChanges()
  })
  onActivated(() => {
    isShown = true
    // Left before its answer, a change appears as soon as that has come.
    afterChanges(() => isShown && void list.reload())
    // Whoever was refused a row has not left by it.
    if (wasShown && isOpened(router.currentRoute.value)) isReturn = false
    wasShown = true
    const isOutdated = flag && refreshOrder[flag].refresh
    if (isOutdated || changes.inDoubt()) {
      if (flag) refreshOrder[flag].refresh = false
      void list.reload()
    } else if (visited && !isReturn) visited()
    else if (opened !== undefined) refresh(opened)
    opened = undefined
    isReturn = false
  })

  return {
    open(key?: Key) {
      isReturn = true
      opened = key
    },
  }
}

import { onActivated, onDeactivated } from 'vue'
import { router } from '@/navigation/router'
import { isOpened, position } from '@/navigation/visits'
import { useRefreshOrderStore, type RefreshList } from '@/store/refreshOrder'
import { useChangesAway } from '../page/useChangesAway'
import type { RowKey } from './usePagedList'

interface Options<Key extends RowKey> {
  list: { reload(): Promise<void> }
  /** Brings one row up to date, as `useSearchedList` does. */
  refresh(key?: Key): unknown
  /** Set by editors when the whole list is out of date. */
  flag?: RefreshList
  /** The user comes from elsewhere, such as the menu, and may expect the list as it was at first. Loads it anew. */
  visited?(): void
}

/**
 * A list that stayed alive is shown again: it reloads when an editor asked for it, or something was changed elsewhere,
 * else only the row that was opened is brought up to date. Call `open` before leaving: with the row's key, or without one
 * for a new record.
 */
export function useListReturn<Key extends RowKey>({ list, refresh, flag, visited }: Options<Key>) {
  const refreshOrder = useRefreshOrderStore()
  let opened: Key | undefined
  /** Where it stands in the browser's history. */
  let place = position()
  /** Some lists are made when their screen is there already, and so begin without being shown. */
  let hasLeft = false
  /** What was sent elsewhere is about some row or other, or may have been done, though no answer says so. */
  let isInDoubt = false

  useChangesAway((isBack, failure) => {
    // Whoever is back before the answer sees what it has brought, also if he has gone on to the next row by then.
    if (isBack) void list.reload()
    else if (failure ? failure.isLost : opened === undefined) isInDoubt = true
  })
  onDeactivated(() => (hasLeft = true))
  onActivated(() => {
    // A link or a message may have led him away: he, too, finds what he was looking for.
    const isReturn = position() === place && !isOpened(router.currentRoute.value)
    place = position()
    const isOutdated = isInDoubt || (flag && refreshOrder[flag].refresh)
    if (flag) refreshOrder[flag].refresh = false
    isInDoubt = false
    // What was looked for the last time is no answer to whoever looks for something else now.
    if (visited && hasLeft && !isReturn) visited()
    else if (isOutdated) void list.reload()
    else if (opened !== undefined) refresh(opened)
    opened = undefined
  })

  return { open: (key?: Key) => void (opened = key) }
}

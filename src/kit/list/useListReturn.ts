import { onActivated, onDeactivated } from 'vue'
import { router } from '@/navigation/router'
import { isOpened, position } from '@/navigation/visits'
import { useRefreshOrderStore, type RefreshList } from '@/store/refreshOrder'
import { useChangesAway } from '../page/useChangesAway'
import { useInSight } from '../page/useInSight'
import type { PagedListState, RowKey } from './usePagedList'

interface Options<Key extends RowKey> {
  list: Pick<PagedListState<object>, 'reload' | 'refresh'>
  /**
   * Brings one row up to date, as `useSearchedList` does, where the server can tell of it alone. Where a change of it
   * may concern others, it learns whether there was one.
   */
  refresh?(key?: Key, hasChanged?: boolean): unknown
  /** What is changed on the screens behind the opened one, such as a count of several materials, may concern any row. */
  sharesDocuments?: boolean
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
export function useListReturn<Key extends RowKey>({
  list,
  refresh,
  sharesDocuments = false,
  flag,
  visited,
}: Options<Key>) {
  const refreshOrder = useRefreshOrderStore()
  let opened: Key | undefined
  /** Where it stands in the browser's history. */
  let place = position()
  /** Some lists are made when their screen is there already, and so begin without being shown. */
  let hasLeft = false
  /** Something was sent elsewhere. Without an answer, it may have made another row, such as a copy. */
  let hasChanged = false
  let concernsAny = false

  const isInSight = useInSight()
  useChangesAway((isBack, failure) => {
    // A list in sight follows late answers by itself. Whoever has gone on to the next row by then finds them there, too.
    if (isBack) return void (isInSight() || list.refresh())
    if (failure && !failure.isLost) return
    hasChanged = true
    concernsAny ||= Boolean(failure) || (sharesDocuments && position() > place + 1)
  })
  function renew(key: Key) {
    if (concernsAny || (hasChanged && !refresh)) void list.refresh()
    else if (refresh) refresh(key, hasChanged)
    else void list.refresh(key)
  }
  onDeactivated(() => (hasLeft = true))
  onActivated(() => {
    // A link or a message may have led him away: he, too, finds what he was looking for.
    const isReturn = position() === place && !isOpened(router.currentRoute.value)
    place = position()
    const isOutdated = (hasChanged && opened === undefined) || (flag && refreshOrder[flag].refresh)
    if (flag) refreshOrder[flag].refresh = false
    // What was looked for the last time is no answer to whoever looks for something else now.
    if (visited && hasLeft && !isReturn) visited()
    else if (isOutdated) void list.reload()
    else if (opened !== undefined) renew(opened)
    opened = undefined
    hasChanged = concernsAny = false
  })

  return { open: (key?: Key) => void (opened = key) }
}

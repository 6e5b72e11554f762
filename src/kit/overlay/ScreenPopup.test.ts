/*
 * Checks how `ScreenPopup` and `useOpening` work together: the opening holds what was given, and
 * the popup hands that on when it closes or when a change was sent. A list inside it shows that a
 * kept search outlives the closing.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { noteChange } from '@/api/changes'
import { backButtonManager } from '@/platform/backButtonManager'
import { useSearchedList } from '../list/useSearchedList'
import { wholeList } from '../list/wholeList'
import ScreenPopup from './ScreenPopup.vue'
import { useOpening } from './useOpening'

it('tells what it was opened for once the back key closes it, and finds the search of the last opening', async () => {
  const closed = vi.fn()
  const opening = useOpening<number>()
  const searches: { searchKey: { value: string } }[] = []
  const List = defineComponent(() => {
    searches.push(
      useSearchedList(
        () => ({}),
        async () => wholeList<{ id: number }>([]),
        { keptAs: 'orders' },
      ),
    )
    return () => null
  })
  // The list is set up anew at each opening, so `searches` gets two entries.
  mount(() => h(ScreenPopup<number>, { opening, onClose: closed }, { default: () => h(List) }))
  for (const id of [7, 8]) {
    opening.open(id)
    await flushPromises()
    const search = searches.at(-1)
    // The first opening makes '' into '7', the second finds '7' and makes it '78'. Both entries
    // read '78' in the end because they share what is kept as `orders`.
    if (search) search.searchKey.value += id
    backButtonManager.popHandler()
    await expect.poll(() => document.querySelector('.van-popup:not(.van-toast)')).toBeNull()
  }
  expect(closed.mock.calls).toEqual([[7], [8]])
  expect(searches.map(({ searchKey }) => searchKey.value)).toEqual(['78', '78'])
})

it('keeps what it was opened for when the answer to a former tap comes late', () => {
  const opening = useOpening<number>()
  opening.open(7)
  // The popup is still shown, so this second call returns before it touches `given`.
  opening.open(8)
  expect(opening.given).toBe(7)
})

it('tells of changes also where it is open from the beginning', async () => {
  const changed = vi.fn()
  const opening = useOpening<number>()
  // Opened before the popup is mounted, so the popup sees no change of `shown` that could start
  // its listening.
  opening.open(7)
  const popup = mount(() => h(ScreenPopup<number>, { opening, onChanged: changed }))
  noteChange(Promise.resolve())
  await flushPromises()
  expect(changed.mock.calls).toEqual([[7]])
  popup.unmount()
})

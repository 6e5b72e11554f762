/*
 * Mounts `PagedList` with lists from `usePagedList` whose loader answers from memory, and checks
 * what the user gets after a reload, a failure and a late answer. `flushPromises` stands between
 * the steps, since loading and drawing end later than the call that starts them.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { noteChange } from '@/api/changes'
import { RequestError } from '@/api/client'
import ZdPage from '../page/ZdPage.vue'
import PagedList from './PagedList.vue'
import { usePagedList } from './usePagedList'
import { wholeList } from './wholeList'

it('shows a new search from its first row', async () => {
  const list = usePagedList(async () => wholeList([{ id: 1 }]))
  const screen = mount(
    defineComponent(() => () => h(ZdPage, () => h(PagedList, { list }))),
    { attachTo: document.body },
  )
  await flushPromises()
  // The page's `main` does the scrolling, not the list, which is why the list is mounted inside a
  // `ZdPage`.
  const scroller = screen.get('main').element
  scroller.scrollTop = 300
  await list.reload()
  await flushPromises()
  expect(scroller.scrollTop).toBe(0)
})

it('tells over the old rows that a new search has failed', async () => {
  const load = vi.fn(async () => wholeList([{ id: 1 }]))
  const list = usePagedList(load)
  const screen = mount(PagedList<{ id: number }>, { props: { list }, slots: { default: () => '云汀里' } })
  await flushPromises()
  // Fails for one call only, so the click on retry below reaches the working loader again.
  load.mockRejectedValueOnce(new RequestError('网络异常'))
  await list.reload()
  expect(screen.text()).toBe('加载失败，点击重试云汀里')
  await screen.get('button').trigger('click')
  await flushPromises()
  expect(screen.text()).toMatch(/^云汀里/)
})

it('loads anew for an answer that comes after the list has', async () => {
  let answer = () => {}
  noteChange(new Promise<void>(resolve => (answer = resolve)))
  const load = vi.fn(async () => wholeList([{ id: 1 }]))
  mount(PagedList, { props: { list: usePagedList(load) } })
  await flushPromises()
  // Counted here, so that the test doesn't depend on how many calls the first loading takes.
  const before = load.mock.calls.length
  answer()
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(before + 1))
})

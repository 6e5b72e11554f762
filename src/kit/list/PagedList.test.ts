import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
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
  const scroller = screen.get('main').element
  scroller.scrollTop = 300
  await list.reload()
  await flushPromises()
  expect(scroller.scrollTop).toBe(0)
})

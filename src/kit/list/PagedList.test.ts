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

it('shows a row once that has moved on to the next page meanwhile', async () => {
  const pages = [
    ['LL3', 'LL2'],
    ['LL2', 'LL1'],
  ].map(sns => wholeList(sns.map(ordersSn => ({ ordersSn }))))
  const list = usePagedList(async page => {
    const { data } = pages[page - 1] ?? wholeList([])
    return { data: { ...data, pager: { ...data.pager, pageCount: 2 } } }
  })
  await list.loadMore()
  await list.loadMore()
  const shown = mount(PagedList<{ ordersSn: string }>, {
    props: { list, rowKey: 'ordersSn' },
    slots: { default: ({ row }: { row: { ordersSn: string } }) => `${row.ordersSn} ` },
  })
  expect(shown.get('.van-list').text()).toMatch(/^LL3 LL2 LL1 /)
})

import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h, useModel } from 'vue'
import PagedList from '../list/PagedList.vue'
import { useSearchedList } from '../list/useSearchedList'
import { wholeList } from '../list/wholeList'
import { useHubList } from './hubList'

it('starts a list over once for all that changes together, and when the user turns to another tab', async () => {
  const load = vi.fn(async () => wholeList<{ id: number }>([]))
  const List = defineComponent({
    props: {
      searchKey: { type: String, required: true },
      searches: Number,
      done: Boolean,
      tab: { type: Number, default: 0 },
    },
    emits: ['update:tab'],
    setup(props) {
      const tab = useModel(props, 'tab')
      const searched = useSearchedList(() => ({}), load)
      useHubList(props, searched)
      return () => [h('button', { onClick: () => (tab.value = 9) }), h(PagedList, { list: searched.list })]
    },
  })
  const asked = () => load.mock.calls.map(call => (call as unknown[])[0])
  const list = mount(List, { props: { searchKey: 'CPDCK1', tab: 4 } })
  await flushPromises()
  expect(asked()).toEqual([expect.objectContaining({ searchKey: 'CPDCK1', tab: 4 })])
  await list.setProps({ searchKey: '', tab: 0, done: true })
  await list.setProps({ searches: 1 })
  await list.setProps({ 'onUpdate:tab': (tab: number) => list.setProps({ tab }) })
  load.mockClear()
  await list.get('button').trigger('click')
  expect(asked()).toEqual([expect.objectContaining({ tab: 9 })])
})

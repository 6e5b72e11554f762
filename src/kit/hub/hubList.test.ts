import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h, useModel } from 'vue'
import { useHubList } from './hubList'

it('starts a list over once for all that changes together, and when the user turns to another tab', async () => {
  const reload = vi.fn(async () => {})
  const List = defineComponent({
    props: { searchKey: { type: String, required: true }, done: Boolean, tab: { type: Number, default: 0 } },
    emits: ['update:tab'],
    setup(props) {
      const tab = useModel(props, 'tab')
      useHubList(props, { reload })
      return () => h('button', { onClick: () => (tab.value = 9) })
    },
  })
  const list = mount(List, { props: { searchKey: 'CPDCK1', tab: 4 } })
  await list.setProps({ searchKey: '', tab: 0, done: true })
  expect(reload).toHaveBeenCalledTimes(1)
  await list.setProps({ 'onUpdate:tab': (tab: number) => list.setProps({ tab }) })
  reload.mockClear()
  await list.trigger('click')
  expect(reload).toHaveBeenCalledTimes(1)
})

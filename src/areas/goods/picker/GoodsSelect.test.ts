/*
 * Drives the goods list as a user would, against the test backend: by tapping names and buttons
 * and reading the titles on screen. One test covers choosing several styles, the other the return
 * from the editor, after which the list must show what was edited or added.
 */
import { styles } from '#backend/goods/styles'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { noteChange } from '@/api/changes'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import GoodsSelect from './GoodsSelect.vue'

useBackend()
beforeEach(() => {
  useUserStore().permissions = ['goodsEdit']
})

/**
 * All that the list needs of the editor here is that it can be closed.
 */
const StyleEditor = defineComponent(
  (_, { emit }) =>
    () =>
      h('button', { onClick: () => emit('close') }, '离开'),
  {
    emits: ['close'],
  },
)

async function open(props: InstanceType<typeof GoodsSelect>['$props']) {
  // The toast is looked up in the whole document, so the list has to be attached to it.
  const list = mount(GoodsSelect, { props, attachTo: document.body, global: { stubs: { StyleEditor } } })
  await flushPromises()
  const names = () => list.findAll('h3').map(name => name.text())
  return {
    list,
    names,
    // The position is looked up at each click, as rows may have moved; a name that is not shown
    // clicks nothing.
    choose: (name: string) => list.findAll('h3')[names().indexOf(name)]?.trigger('click'),
  }
}

it('chooses several, but not the one from which they take over', async () => {
  const chosen = [{ id: 59, name: '已停用的款' }]
  const { list, choose } = await open({ multiple: true, chosen, disabledGoodsId: [2] })
  // The first name comes twice, and its second click takes it out again. With style 2 refused, one
  // new style remains beside the one chosen before.
  for (const name of ['女装圆领T恤', '男装翻领短袖', '女装防晒衬衫', '女装圆领T恤']) await choose(name)
  expect(document.querySelector('.van-toast')?.textContent).toBe('请勿选择自身')
  tap('选好了')
  expect(list.emitted('confirm')).toEqual([[[chosen[0], expect.objectContaining({ goodsSn: 'JCXCC007' })]]])
})

it('shows what became of styles that were edited or added on the spot', async () => {
  const { list, names } = await open({})
  tap('编辑')
  await flushPromises()
  styles.update(1, { name: '女装圆领短袖' })
  // The stub saves nothing, so the change is noted by hand before the editor closes.
  noteChange(Promise.resolve())
  tap('离开')
  await flushPromises()
  expect(names()[0]).toBe('女装圆领短袖')
  expect(list.emitted('edited')).toEqual([[1]])

  tap('新增')
  await flushPromises()
  // An update time ahead of now puts the new style on top.
  styles.insert({ ...styles.get(1), name: '新款', updateTime: Date.now() + 1 })
  noteChange(Promise.resolve())
  tap('离开')
  // Polling waits until the new style shows, however many rounds the reload takes.
  await expect.poll(() => names()[0]).toBe('新款')
})

/*
 * Checks how a page and its buttons hold back while something is under way or has failed: loading,
 * sending, and waiting for answers before a save.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { RequestError } from '@/api/client'
import BarButton from './BarButton.vue'
import FootButton from './FootButton.vue'
import SaveButton from './SaveButton.vue'
import ZdPage from './ZdPage.vue'

it('offers another try instead of what would change a record that is not there', async () => {
  // Only the first call fails; the retry falls back to the function that succeeds.
  const load = vi.fn(async () => {}).mockRejectedValueOnce(new RequestError('网络异常'))
  const page = mount(ZdPage, {
    props: { title: '编辑仓库', load },
    slots: {
      default: () => '仓库名称',
      right: () => h(BarButton, () => '删除'),
      footer: () => h(SaveButton),
    },
  })
  await flushPromises()
  // Neither the delete button nor the footer is there until loading has succeeded.
  expect(page.text()).toBe('编辑仓库 加载失败，点击重试')
  await page.get('main button').trigger('click')
  await flushPromises()
  expect(page.text()).toBe('编辑仓库删除仓库名称保存')
})

it('sends once, however often the button is tapped before the reply', async () => {
  let reply = () => {}
  // Each call puts its own `resolve` into `reply`, so the test decides when the sending ends.
  const save = vi.fn(() => new Promise<void>(resolve => (reply = resolve)))
  const button = mount(FootButton, { props: { onClick: save } }).get('button')
  // The first tap sends, the second is dropped, and the third comes after the reply and sends
  // again: two calls.
  for (const answered of [false, false, true]) {
    if (answered) reply()
    await flushPromises()
    await button.trigger('click')
    await flushPromises()
  }
  expect(save).toHaveBeenCalledTimes(2)
})

it('does nothing for who has left before all was there', async () => {
  const save = vi.fn()
  for (const leaves of [true, false]) {
    const button = mount(SaveButton, { props: { onClick: save } })
    // Not awaited, so that the unmounting comes before the button's wait is over.
    void button.get('button').trigger('click')
    if (leaves) button.unmount()
    await flushPromises()
    expect(save).toHaveBeenCalledTimes(leaves ? 0 : 1)
  }
})

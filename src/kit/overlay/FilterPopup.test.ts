/*
 * Opens the filter panel and checks what each way out of it emits. Its buttons are sought in the
 * document, not in the wrapper.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import { backButtonManager } from '@/platform/backButtonManager'
import FilterPopup from './FilterPopup.vue'

it('stays open after its buttons; the arrow and the back key close it', async () => {
  const panel = mount(FilterPopup, { props: { show: true } })
  await nextTick()
  for (const button of document.querySelectorAll('button')) button.click()
  expect(panel.emitted()).toMatchObject({ reset: [[]], confirm: [[]] })
  expect(panel.emitted('update:show')).toBeUndefined()

  document.querySelector<HTMLElement>('.van-nav-bar__left')?.click()
  expect(panel.emitted('update:show')).toEqual([[false]])
  // No parent answers `update:show` here, so the test itself lowers and raises the prop before it
  // tries the back key.
  await panel.setProps({ show: false })
  await panel.setProps({ show: true })
  backButtonManager.popHandler()
  expect(panel.emitted('update:show')).toEqual([[false], [false]])
})

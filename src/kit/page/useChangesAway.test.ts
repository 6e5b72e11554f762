/*
 * Ends a listening component in two ways, then sends a change that neither may hear of.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h, KeepAlive, ref } from 'vue'
import { noteChange } from '@/api/changes'
import { useChangesAway } from './useChangesAway'

it('follows nothing any more once its screen has ended', async () => {
  const ended = vi.fn()
  const list = { setup: () => (useChangesAway(ended), () => null) }
  const isThere = ref(true)
  const tabs = { setup: () => () => isThere.value && h(list) }
  const whole = mount(() => h(KeepAlive, () => h(list)))
  mount(() => h(KeepAlive, () => isThere.value && h(tabs)))
  whole.unmount()
  // This takes the list out of `tabs` while `tabs` itself is only put away by its `KeepAlive`, so
  // being deactivated must not leave the list listening.
  isThere.value = false
  await flushPromises()
  noteChange(Promise.resolve())
  await flushPromises()
  expect(ended).not.toHaveBeenCalled()
})

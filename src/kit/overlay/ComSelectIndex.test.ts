/*
 * Drives the picker with fake timers to check when it emits `search`, and checks which props bring
 * up its confirm button.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import ComSelectIndex from './ComSelectIndex.vue'

it('searches half a second after the last letter, and at once by the search key', async () => {
  vi.useFakeTimers()
  const picker = mount(ComSelectIndex)
  const box = picker.get('input')
  await box.setValue('棉')
  vi.advanceTimersByTime(400)
  await box.setValue('棉布')
  // The second letter starts the wait anew: 899 ms after the first one nothing has been sent, and
  // 1 ms later only the whole word is.
  vi.advanceTimersByTime(499)
  expect(picker.emitted('search')).toBeUndefined()
  vi.advanceTimersByTime(1)
  expect(picker.emitted('search')).toEqual([['棉布']])
  await box.trigger('keypress', { keyCode: 13 })
  expect(picker.emitted('search')).toHaveLength(2)
})

it.each([
  [{}, false],
  [{ choose: true }, true],
  [{ choose: true, noFootBtn: true }, false],
])('%o: confirm button %s', (props, shown) => {
  expect(mount(ComSelectIndex, { props }).text().includes('确定')).toBe(shown)
})

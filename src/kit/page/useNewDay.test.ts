import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h, KeepAlive, nextTick, ref } from 'vue'
import { useNewDay } from './useNewDay'

it('begins anew for whoever comes back on another day, also within a screen that stayed alive', async () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 18), toFake: ['Date'] })
  const begin = vi.fn()
  const list = { setup: () => (useNewDay(begin), () => null) }
  const screen = { render: () => h('main', h(list)) }
  const isShown = ref(true)
  mount(() => h(KeepAlive, () => (isShown.value ? h(screen) : undefined)))

  isShown.value = false
  await nextTick()
  vi.setSystemTime(new Date(2027, 0, 1, 7))
  document.dispatchEvent(new Event('visibilitychange'))
  expect(begin).not.toHaveBeenCalled()
  isShown.value = true
  await nextTick()
  expect(begin).toHaveBeenCalledTimes(1)
})

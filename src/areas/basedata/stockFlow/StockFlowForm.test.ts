/*
 * Checks that the form moves its end date along when the page becomes visible again on a later
 * day.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { useEmptyScreens } from '@/navigation/testing'
import StockFlowForm from './StockFlowForm.vue'

// Has to run before the form is mounted.
useEmptyScreens()

it('asks for the movements until today, though the phone has slept with the form open', async () => {
  // Months count from 0, so 11 is December. Only `Date` is faked, which leaves real timers running
  // for Vue and the test.
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 18), toFake: ['Date'] })
  const form = mount(StockFlowForm, {
    props: {
      title: '库存流水',
      keptAs: 'flow',
      flow: 'StockFlow',
      missing: '请选择商品',
      skusOf: () => ({ axes: [] }),
      paramsOf: () => ({}),
    },
  })
  expect(form.text()).toContain('2026-12-31')
  vi.setSystemTime(new Date(2027, 0, 1, 7))
  document.dispatchEvent(new Event('visibilitychange'))
  await nextTick()
  expect(form.text()).toContain('2027-01-01')
})

/*
 * Mounts the lines of a loan over a backend slowed on purpose, scans a code and taps the next
 * button before the lookup has answered. A ref plays the parent that holds the samples, so what
 * the component emits comes back to it as its model. The test passes when the scanned item shows
 * up after all.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { http } from '@/api/transport'
import { installShell, tap } from '@/platform/testing'
import { DESIGN_LENDING } from './lendingKinds'
import type { LentSample } from './lentSamples'
import LoanLines from './LoanLines.vue'

useBackend('designUserSave')
beforeEach(() => {
  installShell()
})
afterEach(() => window.testShell.remove())

/** Who taps on before a label is looked up must not lose it. */
it.each([
  ['a SKU', '6971234060013', '已选择(1)'],
  ['a sample', '6971234050014', '确认'],
])('shows %s that was scanned a moment ago, whatever is tapped next', async (_, code, shown) => {
  // Taken before the mock is replaced, since the delayed version still hands each call to it.
  const answer = vi.mocked(http.request).getMockImplementation()
  vi.mocked(http.request).mockImplementation(async call => {
    await new Promise(resolve => setTimeout(resolve, 50))
    return answer?.(call)
  })
  const samples = ref<LentSample[]>([])
  // Reads `samples.value` while rendering, so every update from the component renders it again
  // with the new model.
  const lines = () =>
    h(LoanLines, {
      lending: DESIGN_LENDING,
      storehouseId: 4,
      modelValue: samples.value,
      'onUpdate:modelValue': (now: LentSample[]) => (samples.value = now),
    })
  const page = mount(defineComponent({ render: lines }), { attachTo: document.body })
  window.testShell.nextScan(code)
  tap('扫一扫')
  // Once the scanner was called, the label lookup still has its 50 ms to wait, and the next tap
  // falls into that gap.
  await vi.waitFor(() => expect(window.testShell.callsOf('barcodeScanner.scan')).toHaveLength(1))
  tap('添加样衣')
  await vi.waitFor(() => expect(document.body.textContent).toContain(shown), 5000)
  // A count of 0 would mean that the tap went ahead without the scanned SKU.
  expect(document.body.textContent).not.toContain('已选择(0)')
  page.unmount()
})

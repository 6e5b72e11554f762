/*
 * Mounts one popup inside another on a screen under `KeepAlive`, and closes them by back key,
 * button and tap outside. `openBoth` brings each test to the same start, with both open and past
 * the time in which taps are ignored. From there the tests read the shared refs, the overlays in
 * the document and what the back key still finds to do.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { defineComponent, KeepAlive, nextTick, ref } from 'vue'
import { backButtonManager } from '@/platform/backButtonManager'
import ZdPopup from './ZdPopup.vue'

/**
 * These refs and mocks belong to the whole file: the tests steer the screen through them from
 * outside, and what one test leaves in them the next one would find.
 */
const lower = ref(false)
const upper = ref(false)
const beforeOpen = vi.fn()
const finish = vi.fn(() => (upper.value = false))
const isAsked = ref(false)
/**
 * Answers with a promise of false, so a popup that asks it has to stay open.
 */
const mayClose = vi.fn(async () => false)
const Screen = defineComponent({
  name: 'Screen',
  components: { ZdPopup },
  setup: () => ({ lower, upper, finish, beforeOpen, mayClose, isAsked }),
  template: `
    <ZdPopup v-model="lower" :lock-scroll="true" @before-open="beforeOpen">
      <input id="note">
      <ZdPopup v-model="upper" :before-close="isAsked ? mayClose : undefined"><button @click="finish">完成</button></ZdPopup>
    </ZdPopup>`,
})
const place = ref('Screen')
/**
 * `KeepAlive` makes a change of `place` deactivate the screen instead of ending it; only
 * unmounting the client ends it.
 */
const Client = defineComponent({
  components: { Screen, KeepAlive, Other: { template: '<p />' } },
  setup: () => ({ place }),
  template: '<KeepAlive><component :is="place" /></KeepAlive>',
})

afterEach(() => {
  lower.value = upper.value = isAsked.value = false
  place.value = 'Screen'
})

async function openBoth() {
  vi.useFakeTimers()
  beforeOpen.mockClear()
  const client = mount(Client, { attachTo: document.body })
  lower.value = true
  // The lower one is rendered first, so that the upper one is the newest for the back key.
  await nextTick()
  upper.value = true
  await nextTick()
  // Later than a double tap.
  vi.advanceTimersByTime(1000)
  await nextTick()
  return client
}

/**
 * The tests take the first for the overlay of the lower popup and the second for that of the upper
 * one.
 */
const overlays = () => [...document.querySelectorAll<HTMLElement>('.van-overlay')]

it('closes one over the other by the back key, then leaves the key to the screen', async () => {
  await openBoth()
  backButtonManager.popHandler()
  expect([lower.value, upper.value]).toEqual([true, false])
  await nextTick()
  backButtonManager.popHandler()
  expect(lower.value).toBe(false)
  await nextTick()
  // With both closed, no handler is left and the press falls through.
  expect(backButtonManager.popHandler()).toBeUndefined()
})

it('gives the back key up when closed by a button or a tap outside, and keeps what was typed', async () => {
  await openBoth()
  const note = document.querySelector<HTMLInputElement>('#note')
  if (note) note.value = '加急'
  document.querySelector('button')?.click()
  await nextTick()
  overlays()[0]?.click()
  await flushPromises()
  expect([lower.value, upper.value]).toEqual([false, false])
  expect(backButtonManager.popHandler()).toBeUndefined()
  lower.value = true
  await nextTick()
  // The text was set on the element alone and is bound to nothing, so it survives only if closing
  // hides the content and does not remove it.
  expect(document.querySelector<HTMLInputElement>('#note')?.value).toBe('加急')
})

it('takes a double tap on what closes it for one', async () => {
  await openBoth()
  // Calls add up over the tests, and the count below has to start from zero.
  finish.mockClear()
  for (let taps = 0; taps < 2; taps++) {
    // The button can still be found for the second tap, one tick after the first has closed the
    // popup; that tap must not reach `finish`.
    document.querySelector('button')?.click()
    await nextTick()
  }
  expect(finish).toHaveBeenCalledTimes(1)
})

it('leaves the page behind scrollable', async () => {
  await openBoth()
  // Holds although the lower popup is given `lock-scroll`: this is the class by which Vant stops
  // the body from scrolling.
  expect(document.body.className).not.toContain('van-overflow-hidden')
})

it('stays open when a double tap has opened it', async () => {
  await openBoth()
  upper.value = false
  await nextTick()
  upper.value = true
  await nextTick()
  // No time has passed since the popup opened again, so this tap counts as the rest of a double
  // tap.
  overlays()[1]?.click()
  await nextTick()
  expect(upper.value).toBe(true)
})

it('leaves nothing behind on another screen, and is open again on return', async () => {
  await openBoth()
  place.value = 'Other'
  await flushPromises()
  expect(backButtonManager.popHandler()).toBeUndefined()
  // The overlays may stay in the document while the screen is away, but none of them may be seen.
  expect(overlays().every(({ style }) => style.display === 'none')).toBe(true)
  place.value = 'Screen'
  await flushPromises()
  // Coming back is no new opening, so what prepares one does not run a second time.
  expect(beforeOpen).toHaveBeenCalledTimes(1)
  backButtonManager.popHandler()
  expect([lower.value, upper.value]).toEqual([true, false])
})

it('leaves nothing behind when its screen ends', async () => {
  const client = await openBoth()
  client.unmount()
  expect(backButtonManager.popHandler()).toBeUndefined()
  expect(overlays()).toEqual([])
})

it('asks whoever closes it, not whoever goes to another screen', async () => {
  isAsked.value = true
  await openBoth()
  mayClose.mockClear()
  place.value = 'Other'
  await flushPromises()
  place.value = 'Screen'
  await flushPromises()
  expect(mayClose).not.toHaveBeenCalled()
  overlays()[1]?.click()
  await flushPromises()
  backButtonManager.popHandler()
  await flushPromises()
  // One tap outside and one back key make two questions. Both are refused, so both popups stay.
  expect(mayClose).toHaveBeenCalledTimes(2)
  expect([lower.value, upper.value]).toEqual([true, true])
})

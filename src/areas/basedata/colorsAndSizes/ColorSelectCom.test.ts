/*
 * Tests the chips from which colours are ticked, tapped or held. `show` plays the parent and
 * writes each update back into `modelValue`, so a second tap meets the state that the first one
 * left. Ids outside `colorList`, such as 9, belong to another selector that shares the same value.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import ColorSelectCom from './ColorSelectCom.vue'

/**
 * The ids run from 1 while `tap` counts places from 0: `tap(1)` hits 米白 with id 2.
 */
const colors = ['黑色', '米白', '酒红'].map((name, index) => ({ id: index + 1, name }))

function show(props: object) {
  const chips = mount(ColorSelectCom, {
    props: {
      colorList: colors,
      'onUpdate:modelValue': (ticked: number[]) => chips.setProps({ modelValue: ticked }),
      ...props,
    },
  })
  return { chips, tap: (place: number) => chips.findAll('button')[place]?.trigger('click') }
}

it('keeps one choice ticked, also when another selector holds it', async () => {
  // The 9 gives way to the tapped 2, since only one choice may be held in all; the second tap on
  // the same chip must not clear it.
  const { chips, tap } = show({ isRadio: true, modelValue: [9] })
  await tap(1)
  await tap(1)
  expect(chips.props('modelValue')).toEqual([2])
})

it('never ticks what is grey, neither by a tap nor with all others', async () => {
  // Compares by identity, so the chips have to hand over the very objects of `colorList`.
  const { chips, tap } = show({ canTick: (chip: object) => chip !== colors[1], modelValue: [9, 2] })
  // It was ticked before it went out of use.
  await tap(1)
  // The first tap unticked 2, which is allowed; this one would tick it again and must do nothing.
  await tap(1)
  expect(chips.props('modelValue')).toEqual([9])
  chips.vm.toggleAll(true)
  await nextTick()
  expect(chips.props('modelValue')).toEqual([9, 1, 3])
  // Unticks only the chips shown here and leaves the 9 of the other selector.
  chips.vm.toggleAll(false)
  await nextTick()
  expect(chips.props('modelValue')).toEqual([9])
})

it('counts taps in click mode, two quick ones as one', async () => {
  vi.useFakeTimers()
  const { chips, tap } = show({ mode: 'click' })
  await tap(0)
  await tap(0)
  // After this pause a tap counts again. The two taps before it gave a single `tagClick` with id
  // 1.
  vi.advanceTimersByTime(200)
  await tap(2)
  expect(chips.emitted('tagClick')).toEqual([[1], [3]])
  expect(chips.emitted('update:modelValue')).toBeUndefined()
})

it('gives any value that is held, and the lifted finger taps nothing', async () => {
  vi.useFakeTimers()
  const { chips } = show({ canTick: () => false })
  const chip = chips.findAll('button')[1]
  await chip?.trigger('touchstart')
  vi.advanceTimersByTime(500)
  // `canTick` refuses each chip here, yet holding one still reports it.
  expect(chips.emitted('hold')).toEqual([[colors[1]]])
  // Only a cancelable event can show whether its default was prevented, and with it the click that
  // a browser sends after the touch.
  const lift = new Event('touchend', { bubbles: true, cancelable: true })
  chip?.element.dispatchEvent(lift)
  expect(lift.defaultPrevented).toBe(true)

  // A finger that moved on after the hold is not lifted from the chip; the next tap counts all the same.
  await chip?.trigger('touchstart')
  vi.advanceTimersByTime(500)
  // The cancelled touch must clear what the hold has set, or the next tap would be swallowed in
  // its place.
  await chip?.trigger('touchcancel')
  await chip?.trigger('touchstart')
  const tapped = new Event('touchend', { bubbles: true, cancelable: true })
  chip?.element.dispatchEvent(tapped)
  expect(tapped.defaultPrevented).toBe(false)
})

// A count of 0 shows no badge unless `isShowZero` is set; a negative one shows with its sign, as
// `isAllowMinus` is on.
it.each([
  [{ num: 0 }, ''],
  [{ num: 0, isShowZero: true }, '0'],
  [{ num: -3 }, '-3'],
])('counts %o as "%s"', (count, badge) => {
  const { chips } = show({ colorList: [{ id: 1, name: '黑色', ...count }], isAllowMinus: true })
  expect(chips.text()).toBe(`黑色${badge}`)
})

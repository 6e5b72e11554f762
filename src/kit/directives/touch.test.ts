/*
 * Checks the directives for text size, long press, repeated clicks and the soft keyboard on small
 * mounted templates. Time is faked throughout, so holding, waiting and pausing are steps of the
 * clock. The keyboard tests share a form with invented positions, because the lift is computed
 * from the window height and the place of the field.
 */
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { vFont } from './vFont'
import { vKeyboardFix } from './vKeyboardFix'
import { vPress } from './vPress'
import { vPreventReclick } from './vPreventReclick'

beforeEach(() => vi.useFakeTimers())

it('scales a text once, however often it is drawn again', async () => {
  const text = mount(
    {
      directives: { font: vFont },
      props: ['ratio', 'name'],
      template: '<p v-font="ratio" style="font-size: 20px">{{ name }}</p>',
    },
    { props: { ratio: 1.29, name: '前片' }, attachTo: document.body },
  )
  expect(text.element.style.fontSize).toBe('25.8px')
  // A redraw runs the directive again; measuring the scaled text instead of keeping the designed
  // 20px would give 25.8 times 1.29.
  await text.setProps({ name: '后片' })
  expect(text.element.style.fontSize).toBe('25.8px')
  // Ratio 1 is normally skipped, but a text that was scaled before has to return to its designed
  // size.
  await text.setProps({ ratio: 1 })
  expect(text.element.style.fontSize).toBe('20px')
})

it.each([
  ['held', 500, 1],
  ['lifted early', 400, 0],
])('a press that is %s', async (_, held, runs) => {
  const press = vi.fn()
  const chip = mount({
    directives: { press: vPress },
    setup: () => ({ press }),
    template: '<p v-press="press" data-type="7" />',
  })
  await chip.trigger('touchstart')
  vi.advanceTimersByTime(held)
  await chip.trigger('touchend')
  // Time goes on after the finger is lifted, to show that an early lift cancels the press and a
  // long one runs it just once.
  vi.advanceTimersByTime(1000)
  expect(press.mock.calls.map(([, type]) => type)).toEqual(Array(runs).fill('7'))
})

it('takes one of several quick taps, and runs the function bound last', async () => {
  const saved: string[] = []
  const button = mount(
    {
      directives: { preventReclick: vPreventReclick },
      props: ['name'],
      setup: () => ({ saved }),
      template: '<button v-prevent-reclick="() => saved.push(name)">{{ name }}</button>',
    },
    { props: { name: '草稿' } },
  )
  await button.trigger('click')
  await button.trigger('click')
  // The new name makes a new inline function; the click after the pause has to run this one, not
  // the one bound at first.
  await button.setProps({ name: '提交' })
  vi.advanceTimersByTime(501)
  await button.trigger('click')
  expect(saved).toEqual(['草稿', '提交'])
})

/**
 * The window is 800 high, its half 400. The upper field ends at 200 and leaves 600 below it, so it
 * needs no lift; the lower one ends at 700 and leaves 100, which gives 400 - 100 + 48 = 348.
 */
function keyboardForm() {
  // Nobody has tapped a moment ago.
  vi.advanceTimersByTime(5000)
  const form = mount(
    {
      directives: { keyboardFix: vKeyboardFix },
      template: `<form v-keyboard-fix><p class="keyboard-fix-input"><input data-bottom="200"><input data-bottom="700"></p></form>`,
    },
    { attachTo: document.body },
  )
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(800)
  // Replaced so that the distances can be read from its calls.
  const scroll = vi.spyOn(form.element, 'scrollBy').mockReturnValue(undefined)
  for (const { element } of form.findAll('input')) {
    const rect = new DOMRect(0, Number(element.dataset.bottom) - 32, 300, 32)
    vi.spyOn(element, 'getBoundingClientRect').mockReturnValue(rect)
  }
  const [upper, lower] = form.findAll('input').map(({ element }) => element)
  return { form: form.element as HTMLElement, scroll, upper, lower }
}

it('lifts a form for fields in the lower half, from one to the next, and puts it back', () => {
  const { form, scroll, upper, lower } = keyboardForm()
  upper?.focus()
  expect(scroll).not.toHaveBeenCalled()
  lower?.focus()
  expect(form.dataset.lift).toBe('up')
  // Leaving the lower field starts the timer that puts the form back, and focusing the upper one
  // stops it, though that field needs no lift itself.
  upper?.focus()
  vi.advanceTimersByTime(1000)
  expect(form.dataset.lift).toBe('up')
  upper?.blur()
  vi.advanceTimersByTime(500)
  expect(form.dataset.lift).toBe('down')
  expect(scroll.mock.calls).toEqual([[{ top: 348, behavior: 'smooth' }], [{ top: -348, behavior: 'smooth' }]])
  vi.restoreAllMocks()
})

it('lifts no field under what stays at the top of the form', () => {
  const { form, scroll, lower } = keyboardForm()
  // The field starts at 668 and what stays on top covers 500, so only 168 of the wanted 348 are
  // left.
  form.style.setProperty('scroll-padding-top', '500px')
  lower?.focus()
  expect(scroll).toHaveBeenCalledWith({ top: 168, behavior: 'smooth' })
  vi.restoreAllMocks()
})

it('leaves whoever has scrolled on where he is', () => {
  const { form, scroll, lower } = keyboardForm()
  lower?.focus()
  // Scrolling by hand sets the lift to 0, so the form is marked as down again without being moved
  // back.
  form.dispatchEvent(new Event('touchmove'))
  lower?.blur()
  vi.advanceTimersByTime(500)
  expect(form.dataset.lift).toBe('down')
  expect(scroll).not.toHaveBeenCalledWith({ top: -348, behavior: 'smooth' })
  vi.restoreAllMocks()
})

it('moves no other line under a finger that goes on tapping', () => {
  const { form, upper, lower } = keyboardForm()
  /** Whether it does anything. */
  const tap = (field?: HTMLElement) =>
    field?.dispatchEvent(new Event('touchend', { bubbles: true, cancelable: true }))
  lower?.focus()
  // The form has just moved: a tap on another field is cancelled, one on the focused field goes
  // through.
  expect([tap(upper), tap(lower)]).toEqual([false, true])
  // A digit for each size, as fast as it goes.
  lower?.dispatchEvent(new Event('input', { bubbles: true }))
  // Typing ends the waiting time of 500 ms at once.
  expect(tap(upper)).toBe(true)
  vi.advanceTimersByTime(1000)
  expect(tap(upper)).toBe(true)
  lower?.blur()
  for (let taps = 0; taps < 5; taps++) {
    // Taps 700 ms apart stay below the pause of 1500 ms, so the timer started by the blur keeps
    // putting off the way down.
    vi.advanceTimersByTime(700)
    // Now in the form, now in a list that lies over it.
    expect(tap(taps % 2 ? document.body : upper)).toBe(true)
  }
  expect(form.dataset.lift).toBe('up')
  vi.advanceTimersByTime(1500)
  expect(form.dataset.lift).toBe('down')
  // Going down is a move as well, and again cancels a tap that follows at once.
  expect(tap(upper)).toBe(false)
  vi.restoreAllMocks()
})

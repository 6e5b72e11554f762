import './keyboardFix.css'
import type { Directive } from 'vue'
import { onShellEvent } from '@/platform/shell/shell'

/** How far a lifted field ends up above the middle of the window. */
const CLEARANCE = 48
/** The next field may be focused right after this one; the form then stays where it is. */
const SETTLE = 500
/** Who goes on with taps, such as to count up, finds the same thing under the finger until he pauses. */
const TAPPING = 1500

/** Also in a list that lies over the form: whoever has chosen there goes on below. */
let tappedAt = 0
document.addEventListener('touchend', () => void (tappedAt = Date.now()), { capture: true, passive: true })

const SCROLLER = 'data-keyboard-fix'

function takesPart(field: EventTarget | null): field is HTMLElement {
  return (
    field instanceof HTMLElement &&
    field.matches('input, textarea') &&
    field.closest('.keyboard-fix-input') !== null
  )
}

// The keyboard's own key hides it without taking the focus away.
onShellEvent('keyboardDidHide', () => {
  if (takesPart(document.activeElement)) document.activeElement.blur()
})

/**
 * On the scroller of a form: lifts a focused field out of the half of the window that the soft keyboard covers.
 * Inputs inside elements of the class `keyboard-fix-input` take part, also those that appear later. Pages have it.
 */
export const vKeyboardFix: Directive<HTMLElement, void> = {
  mounted(form) {
    form.toggleAttribute(SCROLLER, true)
    let lift = 0
    let movedAt = 0
    let lowering: ReturnType<typeof setTimeout> | undefined

    /** The room under the last fields is in sight: they come down with it. */
    const isAtEnd = () =>
      form.scrollHeight - form.scrollTop - form.clientHeight < window.innerHeight / 2 + CLEARANCE

    function move(to: 'up' | 'down', distance: number) {
      if (distance || isAtEnd()) movedAt = Date.now()
      form.dataset.lift = to
      for (const scroller of [form, window]) scroller.scrollBy({ top: distance, behavior: 'smooth' })
    }

    function lower() {
      const rest = tappedAt + TAPPING - Date.now()
      if (rest > 0) {
        lowering = setTimeout(lower, rest)
        return
      }
      move('down', -lift)
      lift = 0
    }

    form.addEventListener('focusin', ({ target }) => {
      // A page may hold a scroller of its own, which then has it too.
      if (!takesPart(target) || target.closest(`[${SCROLLER}]`) !== form) return
      clearTimeout(lowering)
      const half = window.innerHeight / 2
      const { top, bottom } = target.getBoundingClientRect()
      const room = window.innerHeight - bottom
      if (room >= half) return
      // What stays at the top of the form, which says how high that is, must not cover the field.
      const covered = parseFloat(getComputedStyle(form).scrollPaddingTop) || 0
      const highest = form.getBoundingClientRect().top + covered
      lift = Math.max(0, Math.min(half - room + CLEARANCE, top - highest))
      move('up', lift)
    })
    form.addEventListener('focusout', () => {
      clearTimeout(lowering)
      if (form.dataset.lift === 'up') lowering = setTimeout(lower, SETTLE)
    })
    // Whoever has scrolled on finds his place left alone.
    form.addEventListener('touchmove', () => void (lift = 0), { passive: true })
    // Whoever has typed since the form moved has seen where the next field lies; else the digits would run into this one.
    form.addEventListener('input', () => void (movedAt = 0))
    form.addEventListener('touchend', event => {
      // What the tap was meant for has just moved away: another line lies there now.
      if (Date.now() - movedAt < SETTLE && event.target !== document.activeElement) event.preventDefault()
    })
  },
}

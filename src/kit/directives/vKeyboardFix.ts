import type { Directive } from 'vue'
import { onShellEvent } from '@/platform/shell'

/** How far a lifted field ends up above the middle of the window. */
const CLEARANCE = 48
/** The next field may be focused right after this one; the form then stays where it is. */
const SETTLE = 500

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
    let lift = 0
    let padding = 0
    let lowering: ReturnType<typeof setTimeout> | undefined

    function move(distance: number) {
      form.style.paddingBottom = padding ? `${padding}px` : ''
      for (const scroller of [form, window]) scroller.scrollBy({ top: distance, behavior: 'smooth' })
    }

    form.addEventListener('focusin', ({ target }) => {
      if (!takesPart(target)) return
      clearTimeout(lowering)
      const half = window.innerHeight / 2
      const room = window.innerHeight - target.getBoundingClientRect().bottom
      if (room >= half) return
      lift = half - room + CLEARANCE
      // No more than the last fields lack: a form cannot shrink below its padding, and would push out its foot.
      padding += Math.max(0, lift - (form.scrollHeight - form.clientHeight - form.scrollTop))
      move(lift)
    })
    form.addEventListener('focusout', () => {
      clearTimeout(lowering)
      if (!lift) return
      lowering = setTimeout(() => {
        padding = 0
        move(-lift)
        lift = 0
      }, SETTLE)
    })
  },
}

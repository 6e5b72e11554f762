let enteredAt = 0

/**
 * For a field that can be emptied: as it takes the focus its text makes way for the cross, which then lies under the
 * finger. The second half of a double tap must not empty it.
 */
export const doubleTapSafe = {
  onFocusin: () => void (enteredAt = Date.now()),
  onTouchstartCapture(event: TouchEvent) {
    const isOnCross = event.target instanceof Element && event.target.closest('.van-field__clear')
    if (!isOnCross || Date.now() - enteredAt > 500) return
    event.stopPropagation()
    // Keeps the focus where it is.
    event.preventDefault()
  },
}

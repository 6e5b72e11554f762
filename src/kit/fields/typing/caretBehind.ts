/**
 * For the focus event of a field whose text stands at the right: a tap beside the text puts the caret before it,
 * where the delete key does nothing. Whoever enters a field means to go on behind the text.
 */
export function caretBehind({ target }: FocusEvent) {
  const field = target as HTMLInputElement | HTMLTextAreaElement
  // The tap places the caret right after this event.
  setTimeout(() => field.selectionEnd || toEnd(field))
}

const toEnd = (field: HTMLInputElement | HTMLTextAreaElement) =>
  field.setSelectionRange(field.value.length, field.value.length)

/**
 * The same for a number, at each tap: 55 typed before 960 would make 55960. What takes the focus moves the digits
 * away from the finger, so the first tap always leads behind them.
 */
export function caretBehindDigits({ type, target }: Event) {
  const field = target as HTMLInputElement
  setTimeout(() => {
    const { value, selectionStart: start, selectionEnd: end } = field
    if (start === end && (type === 'focus' || !/\d/.test(value.slice(0, end ?? 0)))) toEnd(field)
  })
}

/**
 * For the focus event of a field whose text stands at the right: a tap beside the text puts the caret before it,
 * where the delete key does nothing. Whoever enters a field means to go on behind the text.
 */
export function caretBehind({ target }: FocusEvent) {
  const field = target as HTMLInputElement | HTMLTextAreaElement
  // The tap places the caret right after this event.
  setTimeout(() => field.selectionEnd || field.setSelectionRange(field.value.length, field.value.length))
}

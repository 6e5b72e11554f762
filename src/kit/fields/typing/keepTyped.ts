/** Leaves of a typed text what `keep` gives, with the caret where it was; only what is typed is ever cut. */
export function keepTyped(event: Event, keep: (typed: string, caret: number) => string) {
  const field = event.target as HTMLInputElement | HTMLTextAreaElement
  // Somebody still chooses among characters that sound alike.
  if ((event as InputEvent).isComposing) return
  const { value, selectionEnd } = field
  const caret = selectionEnd ?? value.length
  const kept = keep(value, caret)
  if (kept === value) return
  field.value = kept
  const moved = Math.max(0, kept.length - (value.length - caret))
  field.setSelectionRange(moved, moved)
}

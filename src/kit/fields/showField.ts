const MARKED = 'is-missing'

/** Brings the field that a message speaks of into view, marked for a moment: in a long form it may be screens away. */
export function showField(message: string) {
  // Where a page holds several documents, it begins with the name of one, which may not be drawn yet.
  const parts = document.querySelectorAll('section[aria-label]')
  const own = [...parts].find(part => message.startsWith(`${part.getAttribute('aria-label')}：`))
  const labels = (own ?? document).querySelectorAll<HTMLElement>('.van-field__label, .van-cell__title')
  let found: HTMLElement | undefined
  let length = 0
  for (const label of labels) {
    const text = label.textContent.replace(/[*:：\s]/g, '')
    // Of several the longest is meant, and what was opened last.
    const isNearer = text.length >= Math.max(length, 1) && message.includes(text) && label.offsetParent
    if (isNearer) [found, length] = [label, text.length]
  }
  const field = found?.closest('.van-cell') ?? own?.firstElementChild
  field?.scrollIntoView({ block: 'center' })
  field?.classList.add(MARKED)
  setTimeout(() => field?.classList.remove(MARKED), 2000)
}

const BIN = '[aria-label*="删除"]'
const PAUSE = 500

/** In a table the whole cell takes the tap. */
const isBin = (place: EventTarget | null) =>
  place instanceof Element && Boolean(place.closest(BIN) ?? place.closest('td')?.querySelector(BIN))

/**
 * What is removed lets the next thing slide under the finger: lines of documents, fees, files. The second half of a
 * double tap is not meant for that, so whatever bears a bin is removed one at a time.
 */
export function spareTheNext() {
  let removedAt = -Infinity
  const guard = (event: MouseEvent) => {
    if (!isBin(event.target)) return
    if (event.timeStamp - removedAt < PAUSE) event.stopPropagation()
    else removedAt = event.timeStamp
  }
  addEventListener('click', guard, { capture: true })
}

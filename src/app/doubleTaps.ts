import { latestPage } from '@/kit/page/latestPage'

/** Also whatever takes its row to another list. */
const BIN = '[aria-label*="删除"], [aria-label="清除"], .takes-away'
/** The second half of a double tap comes sooner, a tap that is meant later: practised users are as quick as that. */
const PAUSE = 400
/** A finger hits the same place again within so many pixels. */
const SPREAD = 24

/** In a table the whole cell takes the tap. */
const isBin = (place: EventTarget | null) =>
  place instanceof Element && Boolean(place.closest(BIN) ?? place.closest('td')?.querySelector(BIN))

interface Place {
  clientX: number
  clientY: number
}
const isNear = (one: Place, other: Place) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) < SPREAD

/**
 * What is removed lets the next thing slide under the finger: lines of documents, fees, files. So does the cross of a
 * field that is emptied. The second half of a double tap is not meant for that, nor for a bin beside it.
 */
export function spareTheNext(page: HTMLElement = document.documentElement) {
  let removal: MouseEvent | undefined
  const guard = (event: MouseEvent) => {
    if (removal && event.timeStamp - removal.timeStamp < PAUSE) {
      if (isBin(event.target) || isNear(event, removal)) event.stopPropagation()
    } else if (isBin(event.target)) removal = event
  }
  page.addEventListener('click', guard, { capture: true })
}

const closest = (place: EventTarget | null, selector: string) =>
  place instanceof Element ? place.closest(selector) : null

/**
 * The dialog, list or form that lies over the page there, or the shade behind it, else the page. Whoever hurries back
 * may leave several.
 */
function layerOf(place: EventTarget | null) {
  if (closest(place, '.van-nav-bar__left')) return 'back'
  const box = closest(place, '.van-popup, .van-overlay')
  // One question after the other comes in the same box.
  return box?.querySelector('.van-dialog__message')?.textContent ?? box ?? latestPage.shownAt
}

/**
 * Where a field opens its list, a button its question or a screen the next one, something else lies under the finger.
 * The second half of a double tap must neither choose there, nor submit a document that nobody has seen. Nor must the
 * tap of somebody who has waited for that document, just as it appears.
 */
export function spareTheUnseen(page: HTMLElement = document.documentElement) {
  let last = { at: -Infinity, clientX: 0, clientY: 0, layer: layerOf(null) }
  const guard = (event: TouchEvent) => {
    const { target, timeStamp: at, changedTouches } = event
    const [{ clientX, clientY } = last] = changedTouches
    const now = { at, clientX, clientY, layer: layerOf(target) }
    const isFresh = at - Math.max(last.at, latestPage.shownAt) < PAUSE
    if (isNear(now, last) && isFresh && now.layer !== last.layer) event.preventDefault()
    else last = now
  }
  page.addEventListener('touchend', guard, { capture: true, passive: false })
}

/** What a measure does on a page, and how long that takes. */

export const median = values => values.toSorted((a, b) => a - b)[values.length >> 1]

/** Milliseconds from a tap on a text to the picture in which `seen` can be read; the next one without it. */
export function timeOfTap(page, text, seen) {
  return page.evaluate(
    ({ text, seen }) =>
      new Promise(resolve => {
        const reading = wanted =>
          [...document.querySelectorAll('body *')].findLast(
            element => element.textContent.trim() === wanted && element.checkVisibility(),
          )
        const target = reading(text)
        const afterPainting = then => {
          const { port1, port2 } = new MessageChannel()
          port1.addEventListener('message', then)
          port1.start()
          port2.postMessage('painted')
        }
        // Taken at the start of a frame, the tap does not wait for the next one.
        requestAnimationFrame(() => {
          const start = performance.now()
          const look = () => {
            // To look through a long page takes time of its own.
            const time = performance.now() - start
            if (!seen || reading(seen)) resolve(time)
            else requestAnimationFrame(() => afterPainting(look))
          }
          afterPainting(look)
          target.click()
        })
      }),
    { text, seen },
  )
}

/** Milliseconds a frame takes while what `selector` finds scrolls at the speed of a firm swipe. */
export function timeOfFrame(page, selector) {
  return page.evaluate(
    selector =>
      new Promise(resolve => {
        const PIXELS_PER_MS = 2
        const scroller = document.querySelector(selector)
        const start = performance.now()
        let frames = 0
        const scroll = () => {
          const time = performance.now() - start
          scroller.scrollTop = time * PIXELS_PER_MS
          frames++
          const isAtEnd = scroller.scrollTop + scroller.clientHeight > scroller.scrollHeight - 1
          if (time < 3000 && !isAtEnd) requestAnimationFrame(scroll)
          else resolve(time / frames)
        }
        requestAnimationFrame(scroll)
      }),
    selector,
  )
}

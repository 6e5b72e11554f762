import type { Locator } from 'playwright-core'

interface Way {
  /** How far the finger goes. */
  x?: number
  y?: number
  /** How long it rests first, in milliseconds. */
  hold?: number
}

/** Drags the middle of something by a finger as broad as they are. */
export async function drag(thing: Locator, { x = 0, y = 0, hold = 0 }: Way) {
  const page = thing.page()
  const box = (await thing.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  const touch = await page.context().newCDPSession(page)
  const at = (part: number) => [
    {
      x: box.x + box.width / 2 + x * part,
      y: box.y + box.height / 2 + y * part,
      radiusX: 12,
      radiusY: 12,
    },
  ]
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
  await page.waitForTimeout(hold)
  for (let step = 1; step <= 10; step++) {
    await page.waitForTimeout(15)
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step / 10) })
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

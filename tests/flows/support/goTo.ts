import type { Page } from 'playwright-core'

const screenOf = (address: string) => address.replace(/.*#\/|\?.*/g, '')

/** To a screen by its address; what is tapped next is no longer on the screen that was left. */
export async function goTo(page: Page, path: string) {
  const left = await page.evaluateHandle(() => document.querySelector('#app main'))
  const isElsewhere = screenOf(page.url()) !== screenOf(path)
  await page.evaluate(path => (location.hash = `#/${path}`), path)
  if (isElsewhere) await page.waitForFunction(screen => !screen?.isConnected, left)
}

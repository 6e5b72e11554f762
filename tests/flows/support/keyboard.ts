import type { Page } from 'playwright-core'

/** As long as somebody types, the keyboard takes a third of the window, as on Android phones. */
export async function withKeyboard(page: Page) {
  const { width, height } = page.viewportSize() ?? { width: 375, height: 812 }
  await page.exposeFunction('useKeyboard', (isUp: boolean) =>
    page.setViewportSize({ width, height: isUp ? Math.round(height * 0.64) : height }),
  )
  await page.evaluate(() => {
    const isTyping = () => Boolean(document.activeElement?.matches('input:not([readonly]), textarea'))
    const follow = () => setTimeout(() => Reflect.get(window, 'useKeyboard')(isTyping()), 90)
    document.addEventListener('focusin', follow)
    document.addEventListener('focusout', follow)
  })
}

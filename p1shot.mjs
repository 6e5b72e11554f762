import { chromium } from 'playwright-core'
import { findChromium } from './scripts/chromium.mjs'
async function logIn(page, account) {
  const agreement = page.getByRole('button', { name: '同意', exact: true })
  await page.addLocatorHandler(agreement, () => agreement.click())
  await page.getByRole('checkbox').check()
  await page.getByPlaceholder('输入手机号码/账号').fill(account)
  await page.getByPlaceholder('密码', { exact: true }).fill('Factory#2027')
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/home/)
  await page.removeLocatorHandler(agreement)
}
export async function phone(account = 'owner') {
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await (await browser.newContext({ viewport: { width: 375, height: 812 }, hasTouch: true, isMobile: true, locale: 'zh-CN', deviceScaleFactor: 1.5 })).newPage()
  page.setDefaultTimeout(20000)
  page.on('pageerror', e => console.log('PAGEERROR', e.stack))
  page.on('console', m => ['error', 'warning'].includes(m.type()) && console.log('CONSOLE', m.text().slice(0, 600)))
  await page.goto('http://127.0.0.1:5311/')
  await logIn(page, account)
  const open = async hash => { await page.evaluate(h => (location.hash = h), hash); await page.waitForTimeout(1800) }
  const shot = async name => page.screenshot({ path: `/tmp/p1shots/${name}.png` })
  // whole page: grow the viewport
  const long = async (name, height = 2400) => { await page.setViewportSize({ width: 375, height }); await page.waitForTimeout(500); await shot(name); await page.setViewportSize({ width: 375, height: 812 }) }
  const tap = name => page.getByRole('button', { name, exact: true }).last().click()
  return { browser, page, open, shot, long, tap }
}

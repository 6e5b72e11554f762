/*
 * Logs an account in through the real form and returns once the home screen is reached, dealing
 * with the terms whenever they turn up in between.
 */
import type { Page } from 'playwright-core'

export const PASSWORD = 'Factory#2027'

export type Account = 'owner' | 'storekeeper' | 'worker'

export async function logIn(page: Page, account: Account | (string & {}), password = PASSWORD) {
  const agreement = page.getByRole('button', { name: '同意', exact: true })
  // At the first start the terms come over the login, sooner or later.
  await page.addLocatorHandler(agreement, () => agreement.click())
  await page.getByRole('checkbox').check()
  await page.getByPlaceholder('输入手机号码/账号').fill(account)
  await page.getByPlaceholder('密码', { exact: true }).fill(password)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/home/)
  // Without this, later buttons named 同意 would be tapped unasked.
  await page.removeLocatorHandler(agreement)
}

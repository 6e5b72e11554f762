/*
 * Enters a bill, pays part of it, revokes the payment and shares the statement, checking the
 * balance after each change of money. `balance` reads the figure in two places and fails when they
 * differ, so each check covers the list as well as the bills. It also leaves the factory's bills
 * open, which the next step relies on.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell } from './support/shell'

const openPhone = useClient()

const FACTORY = '鸿达洗水厂'
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const openList = (page: Page) => goTo(page, 'statistics/processingFactory')

/** What the list says of the factory; its bills are open then, and say the same of the month. */
async function balance(page: Page) {
  await openList(page)
  // Outer elements contain the name too; the last match in the document is the innermost of the
  // last such group.
  const row = page.locator('main div', { hasText: FACTORY }).last()
  // Takes the figure at the end of the line, commas included. Without one it is undefined, and the
  // poll below fails.
  const listed = /[\d,.]+$/.exec(await row.locator('p').first().innerText())?.[0]
  await row.click()
  const due = page.locator('dl', { hasText: '单据总额' }).locator('dd').last()
  await expect.poll(() => due.innerText()).toBe(listed)
  return listed
}

async function pickItem(page: Page) {
  await page.getByText('账目类型').last().click()
  await page.getByText('外发加工费').click()
}

it('owes a supplier the sum of his bills, whatever is entered, paid and revoked', async () => {
  const page = await openPhone(page => page.addInitScript(installShell))
  await logIn(page, 'owner')
  expect(await balance(page)).toBe('0.00')

  await button(page, '记账').click()
  await pickItem(page)
  // The sign and the third decimal must not get in: 1000.10 is owed, neither negative nor rounded
  // up to 1000.11.
  await page.getByLabel('金额').pressSequentially('-1000.109')
  // The second tap must not enter a second bill, or the balance would be 2,000.20.
  await button(page, '保存').dblclick()
  await page.getByText(/^YFJZ/).waitFor()
  expect(await balance(page)).toBe('1,000.10')

  await button(page, '付款/收款').click()
  await pickItem(page)
  await page.getByLabel('本次付款').pressSequentially('600')
  await button(page, '付款').dblclick()
  await page.getByText('付款单', { exact: true }).waitFor()
  // 1,000.10 - 600 = 400.10; a payment made twice would show here.
  expect(await balance(page)).toBe('400.10')

  await page.getByText(/^FK/).click()
  await page.getByText('更多').click()
  await page.getByText('撤销').click()
  await button(page, '确认').click()
  await page.getByText('撤销冲抵').waitFor()
  expect(await balance(page)).toBe('1,000.10')

  await button(page, '分享').click()
  await page.getByText('PDF工卡').click()
  await page.getByText('成功下载PDF').waitFor()
  // Keys come in the order in which the files were first written, so the last one is the PDF.
  const files = await page.evaluate(() => Object.keys(window.testShell.files))
  expect(files.at(-1)).toMatch(`${FACTORY}的对账单-锦程制衣有限公司.pdf`)

  // Nothing of what the ended login has begun lies over the next one.
  await button(page, '前往分享').click()
  // From here on the export is answered as if the login had ended, which has to lead back to the
  // login screen.
  await page.route('**/exportSupplierRecordSharePdf*', route =>
    route.fulfill({ status: 403, json: { statusCode: 1403 } }),
  )
  await button(page, '分享').click()
  await page.getByText('PDF工卡').click()
  // Playwright clicks only what nothing covers, so a leftover popup or loading layer would fail
  // this step.
  await page.getByPlaceholder('密码', { exact: true }).click()
})

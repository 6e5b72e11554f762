/*
 * Lends samples by scanning, takes a part back, then revokes the whole order, and compares the
 * stock movements after each stage. Codes come from the fake shell, which has to be installed
 * before the client starts. `expectMovements` leaves the order's screen, so the test keeps the
 * order number to find its way back.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell } from './support/shell'

const openPhone = useClient()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const choose = async (page: Page, field: string, name: string) => {
  await page.getByText(field, { exact: true }).click()
  await page.getByRole('dialog').getByText(name, { exact: true }).click()
}
const scan = async (page: Page, code: string) => {
  // The code has to be queued before the tap: a scan that finds the queue empty is answered as
  // cancelled.
  await page.evaluate(code => window.testShell.nextScan(code), code)
  await button(page, '扫一扫').click()
}

/** What went out of the sample room and into it of the red dress in S, and what was left, the latest first. */
async function expectMovements(page: Page, figures: number[]) {
  await goTo(page, 'design/stockDetail')
  await choose(page, '仓库', '样衣仓')
  await choose(page, '样衣', '泡泡袖收腰连衣裙')
  await page.getByText('大红', { exact: true }).click()
  await page.getByText('S', { exact: true }).click()
  await button(page, '查询流水').click()
  await page.getByText('日期', { exact: true }).waitFor()
  // The list has stayed alive, and shows the former answer until it has the new one.
  const shown = async () => (await page.locator('dd:visible').allInnerTexts()).slice(3).map(Number)
  // The first three visible `dd` are skipped; the others are read as numbers and must match in
  // order and in length.
  await expect.poll(shown, { timeout: 20_000 }).toEqual(figures)
}

it('lends samples, gets some of them back, and takes it all back', async () => {
  const page = await openPhone(page => page.addInitScript(installShell, {}))
  await logIn(page, 'owner')

  await goTo(page, 'new-borrow-order/detail')
  await choose(page, '出库仓库', '样衣仓')
  await choose(page, '借取员工', '周敏')
  const RED_S = '6971234060013'
  await scan(page, RED_S)
  await page.getByText('大红').waitFor()
  // The same code again has to raise the quantity to 2, not add a second line.
  await scan(page, RED_S)
  await page.getByText('数量：2').waitFor()
  await button(page, '出借').click()
  await page.getByText('待归还', { exact: true }).first().waitFor()
  const sn = await page.getByText(/^SJKJH\d+$/).innerText()

  await button(page, '归还').click()
  // Of the 2 lent, one is taken off the return, so 1 comes back and 1 stays out.
  await button(page, '减少').click()
  await button(page, '归还').click()
  await page.getByText('部分归还').waitFor()
  // Latest first, as pairs of change and stock left: 1 came back and made 4, after 2 had gone out
  // and left 3. The stock was 5 before.
  await expectMovements(page, [1, 4, -2, 3])

  await goTo(page, `new-borrow-order/detail?ordersSn=${sn}`)
  await button(page, '撤销').click()
  await button(page, '确认撤销').click()
  await page.getByText('已撤销', { exact: true }).first().waitFor()
  // Revoking the order takes the lending and the return out of the movements together.
  await expectMovements(page, [])

  await goTo(page, 'new-back-order')
  await page.getByRole('tab', { name: '已撤销' }).click()
  // The return had a number of its own, and has to be listed as revoked along with the order.
  await page.getByText(/^SJKGH2604/).waitFor()
})

/*
 * Walks material out of the warehouse for a production order and part of it back in. The first
 * test picks what the order needs, checks that a second picking proposes nothing, returns some of
 * the first line and finds that the picking cannot be revoked while the return stands. The second
 * asks for more than there is in stock and ends with a draft in the list.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

async function openPicking(page: Page, query: string) {
  await goTo(page, `material/pickingReturnOrder?${query}`)
}
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/** The cells that can be typed in, from the first line on. */
const quantities = (page: Page) => page.locator('td.is-editable')

it('picks what an order needs, and gives back what is left of it', async () => {
  const page = await openPhone()
  await logIn(page, 'storekeeper')

  await openPicking(page, 'isPick=true&businessSn=SC260308')
  // Reading the cells does not wait for them, so the message that the data has arrived has to come
  // first.
  await page.getByText('已更新数据').waitFor()
  expect(await quantities(page).allInnerTexts()).toEqual([
    '270',
    '270',
    '270',
    '22.5',
    '1800',
    '1800',
    '1800',
    '1800',
  ])
  await page.getByRole('switch').click()
  await button(page, '领料').click()
  // The number is kept, as the return below has to refer to this very picking.
  const sn = await page.getByText(/^LL\d+$/).innerText()
  await page.getByText('已领料', { exact: true }).waitFor()

  // Nothing is picked twice.
  await openPicking(page, 'isPick=true&businessSn=SC260308')
  await page.getByText('已更新数据').waitFor()
  // The set folds equal cells into one, so every quantity must be 0. A table without cells would
  // fail too, as its set is empty.
  expect(new Set(await quantities(page).allInnerTexts())).toEqual(new Set(['0']))

  await openPicking(page, '')
  await page.getByText('领料单号').click()
  await page.getByText(sn, { exact: true }).click()
  await quantities(page).first().click()
  // Just a part of the 270 on the first line goes back.
  await page.getByRole('dialog').getByRole('textbox').fill('12.5')
  await button(page, '确定').click()
  await button(page, '退料').click()
  await page.getByText('待入库数量').waitFor()
  await button(page, '全部入库').click()
  await button(page, '确定').click()
  await page.getByText('已退料', { exact: true }).waitFor()

  await page.getByText(sn).click()
  await button(page, '撤销').click()
  await button(page, '确认撤销').click()
  await page.getByText('请先撤销退料单').waitFor()
})

it('keeps as a draft what the warehouse cannot give', async () => {
  const page = await openPhone()
  await logIn(page, 'storekeeper')
  // Its 30 colours have not been bought yet.
  await openPicking(page, 'isPick=true&businessSn=SC260314')
  await page.getByText('已更新数据').waitFor()
  await button(page, '领料').click()
  await page.getByText('部分物料库存不足无法领料').waitFor()
  await button(page, '保存草稿').click()
  // The draft has been given a number of its own by now.
  await page.waitForURL(/ordersSn=LL/)

  await goTo(page, 'material/index?dropdownKey=MaterialPicking')
  await page.getByText('SC260314').waitFor()
})

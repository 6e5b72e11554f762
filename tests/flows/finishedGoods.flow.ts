/*
 * Takes one production order through the stock of finished pieces in a browser page: 10 pieces go
 * in, 4 go out to the client and one comes back. The order and the goods are then opened anew to
 * compare the figures. Each step needs the stock that the former one left behind.
 */
import { it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('stores pieces of an order in, sends some to the client and takes one back', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const open = (path: string) => goTo(page, path)
  // The last match counts because the button that starts a step and the one that completes it can
  // share a name, as 入库 does.
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  const editor = page.locator('.van-popup:visible').getByRole('textbox')

  await open('production/detail/SC260313')
  await button('入库').click()
  await page.locator('td.is-editable').first().click()
  await editor.fill('10')
  await button('确定').click()
  await page.getByText('结算账户', { exact: true }).click()
  await page.getByText('现金').last().click()
  await button('入库').click()
  await page.getByText('查看入库单').waitFor()

  await open('production/detail/SC260313')
  await page.getByText('更多', { exact: true }).first().click()
  await page.getByText('生产出库', { exact: true }).click()
  await button('自动分配').click()
  await editor.fill('4')
  await button('确认分配').click()
  await page.locator('.van-cell', { hasText: '直接出库' }).getByRole('switch').click()
  await button('出库').click()

  await button('退货').click()
  await button('增加').click()
  await page.locator('.van-cell', { hasText: '直接入库' }).getByRole('switch').click()
  await button('退货').click()
  await page.getByText('已退货', { exact: true }).waitFor()

  // The order still counts 10 in and 4 out, while black holds 10 - 4 + 1 = 7.
  await open('production/detail/SC260313')
  await page.getByRole('row', { name: /^合计 1200 .* 10 .* 4 / }).waitFor()
  await open('goods/detail?id=3')
  await page.getByRole('row', { name: /^黑色 7 / }).waitFor()
})

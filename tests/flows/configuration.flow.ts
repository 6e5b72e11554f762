/*
 * Changes company settings and checks that they reach other screens and outlast a reload. The
 * inquiry menu is looked for before and after its switch is turned on, so the order of the steps
 * matters. `rowOf` finds a setting by the text of its row, and `openControl` expects the tab bar
 * to be in view.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'

const openPhone = useClient()

const rowOf = (page: Page, title: string) => page.locator('.van-cell', { hasText: title })

async function openControl(page: Page) {
  await page.getByRole('tab', { name: '基础' }).click()
  await page.getByRole('button', { name: '系统配置' }).click()
  await page.getByRole('tab', { name: '系统控制' }).click()
}

it('keeps what the company sets, and the other screens follow', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await page.getByRole('button', { name: '更多功能' }).click()
  await page.getByRole('button', { name: '计划单' }).waitFor()
  // `count()` does not wait; the planning menu awaited above shows that the menus are drawn.
  expect(await page.getByRole('button', { name: '询价单' }).count()).toBe(0)
  await page.goBack()

  await openControl(page)
  await rowOf(page, '询价后下单').getByRole('switch').click()
  await rowOf(page, '可发数仓库范围').click()
  await page.getByText('裁片仓').click()
  await page.getByText('成品仓').click()
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByText('保存配置成功').waitFor()

  // Two ways to book finished goods into the warehouse exclude each other.
  await rowOf(page, '裁床单提交后自动入库').getByRole('switch').click()
  await page.getByText('无法开启，如需开启请先关闭【生产完成自动入库】').waitFor()
  await page.getByRole('button', { name: '知道了' }).click()

  await page.goBack()
  await page.getByRole('tab', { name: '首页' }).click()
  await page.getByRole('button', { name: '更多功能' }).click()
  await page.getByRole('button', { name: '询价单' }).waitFor()

  await page.goBack()
  // The reload starts the client anew, so the choice has to come from what was saved and not from
  // the open page.
  await page.reload()
  await openControl(page)
  await rowOf(page, '可发数仓库范围')
    .getByText(/成品仓,裁片仓|裁片仓,成品仓/)
    .waitFor()
})

import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { installShell } from './support/shell'

const openPhone = useClient()

const open = (page: Page, path: string) => page.evaluate(path => (location.hash = path), path)
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const choose = async (page: Page, field: string, name: string) => {
  await page.getByText(field, { exact: true }).click()
  await page.getByText(name, { exact: true }).click()
}
const scan = async (page: Page, code: string) => {
  await page.evaluate(code => window.testShell.nextScan(code), code)
  await button(page, '扫一扫').click()
}

/** What the sample room has left of the red dress in S, after each movement, the latest first. */
async function leftAfterEach(page: Page) {
  await open(page, '#/design/stockDetail')
  await choose(page, '仓库', '样衣仓')
  await choose(page, '样衣', '泡泡袖收腰连衣裙')
  await page.getByText('大红', { exact: true }).click()
  await page.getByText('S', { exact: true }).click()
  await button(page, '查询流水').click()
  await page.getByText('加载完毕').waitFor()
  const figures = await page.locator('dd:visible').allInnerTexts()
  return figures.slice(3).map(Number)
}

it('lends samples, gets some of them back, and takes it all back', async () => {
  const page = await openPhone(page => page.addInitScript(installShell, {}))
  await logIn(page, 'owner')

  await open(page, '#/new-borrow-order/detail')
  await choose(page, '出库仓库', '样衣仓')
  await choose(page, '借取员工', '周敏')
  const RED_S = '6971234060013'
  await scan(page, RED_S)
  await page.getByText('大红').waitFor()
  await scan(page, RED_S)
  await page.getByText('数量：2').waitFor()
  await button(page, '出借').click()
  await page.getByText('待归还', { exact: true }).first().waitFor()
  const sn = await page.getByText(/^SJKJH\d+$/).innerText()

  await button(page, '归还').click()
  await button(page, '减少').click()
  await button(page, '归还').click()
  await page.getByText('部分归还').waitFor()
  expect(await leftAfterEach(page)).toEqual([1, 4, -2, 3])

  await open(page, `#/new-borrow-order/detail?ordersSn=${sn}`)
  await button(page, '撤销').click()
  await button(page, '确认撤销').click()
  await page.getByText('已撤销', { exact: true }).first().waitFor()
  expect(await leftAfterEach(page)).toEqual([])

  await open(page, '#/new-back-order')
  await page.getByRole('tab', { name: '已撤销' }).click()
  await page.getByText(/^SJKGH2604/).waitFor()
})

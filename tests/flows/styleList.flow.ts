/*
 * Renumbers a style from its card and checks that the list keeps its place and the detail screen
 * agrees with the card. The warehouse filter is set first, since the pieces on the card are later
 * compared with the subtotal of that warehouse.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { drag } from './support/touch'

const openPhone = useClient()

it('gives a style another number from its card, and finds it in its place, with the stock of its warehouse', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await page.getByRole('tab', { name: '商品' }).click()
  const card = (number: string) => page.locator('.van-swipe-cell', { hasText: number })
  const stock = page.locator('p', { hasText: '当前库存：' }).locator('b').first()

  await card('JCXDT001').waitFor()
  // `textContent` does not wait for the right number, so the card above has to be there first.
  const everywhere = Number(await stock.textContent())
  await page.getByText('全部', { exact: true }).first().click()
  await page.getByText('成品仓', { exact: true }).click()
  await expect.poll(async () => Number(await stock.textContent())).toBeLessThan(everywhere)

  await card('JCXNK009').scrollIntoViewIfNeeded()
  // Measured after scrolling, because the box is relative to the window.
  const top = (await card('JCXNK009').boundingBox())?.y
  const pieces = await card('JCXNK009').locator('dd').first().textContent()
  await drag(card('JCXNK009'), { x: -160 })
  await card('JCXNK009').getByText('编辑').click()
  const number = page.locator('.van-field', { hasText: '货号' }).locator('input').first()
  await number.fill('JCXNK109')
  await page.getByRole('button', { name: '保存' }).click()
  await card('JCXNK109').waitFor()
  // A precision of -1 allows a difference of less than 5 pixels, so the list may not have jumped
  // back to its top.
  expect((await card('JCXNK109').boundingBox())?.y).toBeCloseTo(top ?? 0, -1)

  await card('JCXNK109').locator('h3').click()
  await page.getByRole('button', { name: '我已知晓' }).click()
  await page.getByRole('heading', { name: '(JCXNK109)' }).waitFor()
  await page.getByRole('switch', { name: '合并仓库' }).click()
  // Stock by warehouse has to add up to the pieces that the card showed.
  await page.getByRole('row', { name: `成品仓 小计：${pieces}` }).waitFor()
})

/*
 * Follows a price inquiry from its creation to the agreement, all in the hands of the owner, who
 * also enters the factory's prices. The factory's card carries the inquiry through its states:
 * prices changed, submitted, agreed. At the end the list of inquiries must show the same price.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('asks factories for a price, changes it in their name and agrees to it', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const open = (path: string) => goTo(page, path)
  await open('priceInquiry/orderList')
  await page.getByRole('button', { name: '新增' }).click()
  await page.getByText('商品', { exact: true }).click()
  await page.getByText('男装翻领短袖').first().click()
  await page.getByText('询价加工厂', { exact: true }).click()
  await page.getByText('寮步小雅童装加工厂').first().click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '保存' }).click()

  const card = page.locator('article', { hasText: '寮步小雅童装加工厂' })
  await card.getByRole('button', { name: '修改费用' }).click()
  // Each round first adds an empty line, which the index then addresses, so the lines have to be
  // added in order. The two prices make 12.5 + 0.8 = 13.3, the sum expected in the form, on the
  // card and in the list.
  for (const [index, [name, price]] of [
    ['车缝', '12.5'],
    ['后整', '0.8'],
  ].entries()) {
    await page.getByRole('button', { name: '添加报价明细' }).click()
    await page
      .getByPlaceholder('请输入报价名称')
      .nth(index)
      .fill(name ?? '')
    await page
      .getByLabel('单价')
      .nth(index)
      .fill(price ?? '')
  }
  await page.getByText('￥13.3').waitFor()
  await page.getByRole('button', { name: '确定' }).click()
  await card.getByText('￥13.3').waitFor()
  await card.getByRole('button', { name: '提交审核' }).click()
  await card.getByRole('button', { name: '审核', exact: true }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await card.getByText('已同意').first().waitFor()

  await page.goBack()
  const row = page.locator('article', { hasText: '男装翻领短袖' }).first()
  await row.getByText('￥13.3').waitFor()
  expect(await row.innerText()).toContain('进行中')
})

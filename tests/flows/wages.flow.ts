/*
 * A worker's 600.00 of unpaid piece wages is settled and paid, then the settlement is cancelled
 * and the figures must be what they were at the start. Each stage needs the state that the one
 * before it left behind. The figures are polled, as they may follow the taps with a delay.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('settles piece wages, pays them, and has them as before once that is taken back', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await goTo(page, 'statistics/salaryPieceRate')
  await page.getByRole('button', { name: '我已知晓' }).click()
  await page.getByRole('tab', { name: '按单结算' }).click()
  // Two levels above the name is the element whose text also holds the sums of that worker.
  const worker = page.getByText('张春梅').locator('xpath=../..')
  const figures = () => worker.innerText()
  await expect.poll(figures).toMatch(/已结算计件\s*￥0\.00\s*未支付\s*￥600\.00/)

  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await button('操作').click()
  await page.getByText('工资结算').click()
  await button('确认结算').click()
  await button('支付工资').click()
  await page.getByText('账目类型').click()
  await page.getByText('工资', { exact: true }).click()
  await button('保存').click()
  await expect.poll(figures).toMatch(/已结算计件\s*￥600\.00\s*未支付\s*￥0\.00/)

  await button('操作').click()
  await page.getByText('历史结算').click()
  await page.getByText('已支付').first().waitFor()
  await button('取消结算').first().click()
  await button('取消结算').last().click()
  await page.getByText('取消结算成功').waitFor()
  await page.locator('.van-nav-bar__left').last().click()
  // The figures stand on the tab for settling by order, so the test leaves it for the monthly one
  // and comes back before it compares.
  await page.getByRole('tab', { name: '按月结算' }).click()
  await page.getByRole('tab', { name: '按单结算' }).click()
  await expect.poll(figures).toMatch(/已结算计件\s*￥0\.00\s*未支付\s*￥600\.00/)
})

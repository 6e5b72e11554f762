/*
 * Checks what two material screens remember. Going back from a following page must bring back the
 * search or the question as it was, while leaving by the arrow in the bar and entering again must
 * start afresh. Both tests therefore visit the same screen twice, once by each way.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('comes back to the list as it was, and to a fresh one from the menu', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const search = page.getByPlaceholder('搜索名称/货号/条码/供应商货号/备注')
  const knit = page.getByText('32支精梳棉汗布', { exact: true })

  await page.getByText('物料管理', { exact: true }).click()
  await knit.waitFor()
  await search.fill('牛仔')
  // Another cloth disappearing proves that the search has narrowed the list, so its return further
  // down shows that the list is whole again.
  await knit.waitFor({ state: 'detached' })
  await page.getByText('10盎司牛仔布', { exact: true }).click()
  await page.waitForURL(/addMaterial/)
  await page.goBack()
  await page.getByText('10盎司牛仔布', { exact: true }).waitFor()
  expect(await search.inputValue()).toBe('牛仔')

  await page.locator('.van-nav-bar__left').click()
  await page.getByText('物料管理', { exact: true }).click()
  await knit.waitFor()
  expect(await search.inputValue()).toBe('')
})

// With the clock 75 days back, the last 30 days reach from 105 to 75 days ago and so include the
// count made 90 days ago.
it('shows what has moved a material, and keeps the question for the way back', async () => {
  // The stock was counted 90 days ago, and the question is for the last 30.
  const page = await openPhone(page => page.clock.setSystemTime(Date.now() - 75 * 24 * 60 * 60 * 1000))
  await logIn(page, 'owner')
  const popup = page.locator('.van-popup--right:visible').last()
  const ask = page.getByRole('button', { name: '查询流水' })
  const black = page.getByRole('checkbox', { name: '黑色' })

  await goTo(page, 'material/materialStockDetail')
  // Asked without a warehouse, the screen must name what is missing instead of moving on.
  await ask.click()
  await page.getByText('请选择仓库').waitFor()
  await page.getByText('仓库', { exact: true }).click()
  await popup.getByText('面辅料仓', { exact: true }).click()
  await page.getByText('物料', { exact: true }).click()
  await popup.getByText('32支精梳棉汗布', { exact: true }).click()
  await black.click()
  await ask.click()
  await page.getByText('单号：WLPD260301').waitFor()
  expect(await page.getByRole('article').count()).toBe(1)

  await page.goBack()
  expect(await black.getAttribute('aria-checked')).toBe('true')
  await page.locator('.van-nav-bar__left').click()
  await page.waitForURL(/home/)
  await goTo(page, 'material/materialStockDetail')
  // isVisible answers at once without waiting, so the screen has to be there before the missing
  // colour means anything.
  await ask.waitFor()
  expect(await black.isVisible()).toBe(false)
})

/*
 * Takes one production order from an empty form to its detail page and interrupts it on the way.
 * Style, quantities and remark are entered once; then the test visits another page, presses the
 * back key, saves without a warehouse, saves offline and reloads. The total of 1600 or the remark
 * is looked for again along the way, so every step builds on the form that the step before has
 * left.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

it('keeps what is typed into an order until it is submitted', async () => {
  // An init script runs before the page's own scripts, and again after the reload further down.
  const page = await openPhone(page => page.addInitScript<ShellSetup>(installShell, { platform: 'android' }))
  // Hidden matches are dropped, so that a field of the same label out of sight does not make the
  // locator ambiguous.
  const field = (label: string) => page.locator('.van-field', { hasText: label }).locator('visible=true')
  const save = () => page.getByRole('button', { name: '保存', exact: true }).locator('visible=true').click()
  await logIn(page, 'owner')
  await goTo(page, 'production/orderList')
  await page.getByRole('button', { name: '新增' }).click()

  await field('商品').click()
  await page.getByText('女装圆领T恤').first().click()
  await page.getByRole('columnheader', { name: '颜色/尺码' }).click()
  const editor = page.locator('.van-popup--center:visible')
  // The 100 is entered from the column header, and the total becomes 1600, sixteen times as much.
  await editor.locator('input').fill('100')
  await page.keyboard.press('Enter')
  await editor.waitFor({ state: 'hidden' })
  await page.getByText('总件数：1600').waitFor()
  await field('备注').locator('textarea').fill('领口罗纹加弹力线')

  // A look at the style.
  await page.getByText('修改标准物料BOM').click()
  await page.waitForURL(/editGoods/)
  await page.getByText('40支').or(page.getByText('32支精梳棉汗布')).first().waitFor()
  await page.evaluate(() => window.testShell.pressBack())
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await page.waitForURL(/addPro/)
  await page.getByText('总件数：1600').waitFor()

  // The back key, pressed by mistake.
  await page.evaluate(() => window.testShell.pressBack())
  await page.getByText('是否退出生产单编辑？').waitFor()
  await page.getByRole('button', { name: '取消' }).click()

  await save()
  await page.getByText('请选择仓库!').waitFor()
  await field('入库仓库').click()
  await page.getByText('成品仓').first().click()

  // No network.
  await page.context().setOffline(true)
  await save()
  await page.getByText(/网络/).first().waitFor()
  await page.context().setOffline(false)
  // The failed save must leave the remark in the form.
  expect(await field('备注').locator('textarea').inputValue()).toBe('领口罗纹加弹力线')

  // A draft is still there after a photo, for which a small phone ends the page.
  await page.getByRole('button', { name: '草稿', exact: true }).click()
  await page.getByText('编辑生产单').waitFor()
  // A reload drops what the page held in memory, so the total must come from storage.
  await page.reload()
  await page.getByText('编辑生产单').waitFor()
  await page.getByText('总件数：1600').waitFor()

  await save()
  await page.waitForURL(/production\/detail\/SC/)
  await page.getByText('1600').first().waitFor()
  await page.getByText('领口罗纹加弹力线').first().waitFor()
})

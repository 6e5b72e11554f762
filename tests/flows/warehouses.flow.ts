/*
 * A new warehouse is saved and found by search, then it gets a location that holds one scanned
 * style. The first attempt to save has no name and must be refused; the same form is then filled
 * in. The second half searches for 寮步外 again and so depends on the warehouse saved in the first.
 */
import { it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell } from './support/shell'

const openPhone = useClient()

it('adds a warehouse with its locations, puts a scanned style there and picks both', async () => {
  const page = await openPhone(page => page.addInitScript(installShell))
  await logIn(page, 'owner')
  // A locator is looked up anew at each use, so this one follows whichever popup is the last
  // visible at that moment, be it a form or a picker above it.
  const popup = page.locator('.van-popup--right:visible').last()
  const saved = (text: string) => page.getByText(text, { exact: true }).waitFor({ state: 'visible' })

  await goTo(page, 'storeManagement')
  await page.getByRole('button', { name: '新增' }).click()
  await popup.getByText('保存').click()
  await saved('仓库名不能为空')
  await popup.getByLabel('仓库名称').fill('寮步外仓')
  await popup.getByText('负责人').click()
  await popup.getByText('李桂芳').click()
  await popup.getByText('保存').click()
  await saved('新增成功')
  await page.getByPlaceholder('搜索仓库名称').fill('寮步外')
  await page.getByRole('button', { name: '寮步外仓 负责人：李桂芳' }).waitFor()

  await goTo(page, 'sysConfig')
  await page.getByText('库位管理').click()
  await popup.getByRole('button', { name: '面辅料仓', exact: true }).click()
  await popup.getByPlaceholder('搜索仓库名称').fill('寮步外')
  await popup.getByText('寮步外仓').click()
  await popup.getByText('暂无内容').waitFor()
  await popup.getByRole('button', { name: '新增' }).click()
  await popup.getByLabel('库位名').fill('货架一')
  // The shell has to know what the next scan yields before the button below starts it.
  await page.evaluate(() => window.testShell.nextScan('女装圆领T恤'))
  await popup.getByRole('button', { name: '扫一扫' }).click()
  await popup.getByRole('cell', { name: '女装圆领T恤', exact: true }).waitFor()
  await popup.getByText('保存').click()
  await saved('新增库位成功')
  await popup.getByText('关联商品：1').waitFor()
})

/*
 * Covers three ways into a purchase order. The first test buys cloth by hand, saves a draft,
 * submits it and lets the owner approve and store it in. The second starts from a production
 * order, whose needs are split into one order for each supplier. The third opens a stored draft,
 * changes nothing and must get away without being asked. The helpers at the top pick the last
 * button of a name and type into the cell editor.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const cell = (page: Page, text: string) => page.locator('td.is-editable', { hasText: text }).first()

async function type(page: Page, value: string) {
  await page.getByPlaceholder('输入数值').fill(value)
  await tap(page, '确定')
}

it('buys cloth once the owner agrees, and stores it in', async () => {
  const [buyer, owner] = [await openPhone(), await openPhone()]
  await Promise.all([logIn(buyer, 'liujianguo'), logIn(owner, 'owner')])

  await goTo(buyer, 'material/purchaseOrder/add?mode=1')
  await buyer.getByText('供应商', { exact: true }).click()
  await buyer.getByText('永盛纺织').click()
  await tap(buyer, '选择物料')
  await buyer.getByText('毛圈卫衣布').click()
  // This takes the second input whose value attribute is 0.
  await buyer.locator('input[value="0"]').nth(1).fill('300')
  await tap(buyer, '确认')
  await tap(buyer, '选好了')
  // Three metres to the kilogram, less what the tubes weigh.
  await cell(buyer, '104.1305').click()
  await type(buyer, '100')
  await buyer.getByText('物料：100').waitFor()

  await tap(buyer, '草稿')
  await buyer.getByText('保存成功').waitFor()
  await buyer.locator('.van-nav-bar').getByText('删除').waitFor()
  await tap(buyer, '采购')
  await buyer.getByText('审批中').first().waitFor()
  const sn = await buyer.getByText(/^WLCG\d+$/).innerText()
  // Until the owner agrees, the buyer must not be offered to store it in.
  expect(await buyer.getByText('全部入库').count()).toBe(0)

  await goTo(owner, `material/purchaseOrder/subDetail?ordersSn=${sn}`)
  await tap(owner, '同意')
  await tap(owner, '审批')
  await owner.getByText('全部入库').click()
  await tap(owner, '确定')
  await owner.getByText('已采购').waitFor()
})

it('buys for a production order from each of its suppliers', async () => {
  const page = await openPhone()
  await logIn(page, 'liujianguo')
  await goTo(page, 'material/purchaseOrder/add?mode=0&isProAdd=true&ordersSnList=SC260316')
  await page.getByText('采购单1-广信工装面料').waitFor()
  await page.getByText('子单数：1').waitFor()
  // The trims lie in the warehouse, unless that does not count.
  await page.getByText('快速填入').click()
  await page.getByText('预计总用量（下单数）', { exact: true }).click()
  // Counting the full planned usage, whatever is in stock, raises the number of orders from 1 to
  // 4.
  await page.getByText('子单数：4').waitFor()
  await tap(page, '采购')
  await page.getByText('审批中').first().waitFor()
  await page.getByRole('tab', { name: '诚信包装' }).click()
  await page.getByRole('heading', { name: /^采购单\d-诚信包装/ }).waitFor()
})

it('opens a draft with all its lines, and leaves it without a question', async () => {
  const page = await openPhone()
  await logIn(page, 'liujianguo')
  // Only cloth was looked at last; the draft holds labels.
  await page.evaluate(() => localStorage.setItem('MATERIAL_TYPE_PURCHASE', '[{"id":1,"name":"面料"}]'))
  await goTo(page, 'material/purchaseOrder/add?mode=1&state=1&ordersSnList=WLCG260331')
  await page.getByText('尺码唛').waitFor()
  // What is sent bears the second at which it is sent.
  await page.waitForTimeout(1100)
  await page.locator('.van-nav-bar__left').last().click()
  await page.waitForURL(/#\/home/)
})

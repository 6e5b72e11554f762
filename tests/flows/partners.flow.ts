/*
 * Covers the supplier pages in two ways. The first test fills in one form and is turned down for
 * type, phone, address, name and network in turn, correcting a single thing each time, so that
 * every message has one cause. The second lengthens the list to 300 suppliers and checks that
 * closing the last one keeps the place and shows its new balance.
 */
import { expect, it } from 'vitest'
import type { Supplier } from '@/areas/partner'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { answerWithMany } from './support/manyRows'

const openPhone = useClient()

it('adds a factory past all refusals without losing a letter, and its warehouse with it', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const popup = page.locator('.van-popup--right:visible').last()
  // Serves refusals and success alike: the exact message decides which of them was meant.
  const save = async (message: string) => {
    await popup.getByRole('button', { name: '保存' }).click()
    await page.getByText(message, { exact: true }).waitFor()
  }

  await goTo(page, 'managementAndaccount')
  await page.getByRole('button', { name: '新增' }).click()
  await popup.getByLabel('供应商名称').fill('恒发制衣厂')
  await save('供应商类型不能为空')
  await popup.getByRole('checkbox', { name: '加工厂' }).click()
  // Ten digits are refused; the eleven entered next pass.
  await popup.getByLabel('手机号').fill('137-2881-004')
  await save('手机号格式不正确')
  await popup.getByLabel('手机号').fill('137-2881-0047')
  // Seven characters, forty times, make 280, which is over the limit of 255.
  await popup.getByLabel('详细地址').fill('虎门镇怀德社区'.repeat(40))
  await save('详细地址不能超过255个字')
  await popup.getByLabel('详细地址').fill('虎门镇怀德社区 8 栋')
  await save('供应商名称「恒发制衣厂」已存在')
  await popup.getByLabel('供应商名称').fill('华泰制衣厂')
  await page.context().setOffline(true)
  await save('网络异常，请检查重试')
  await page.context().setOffline(false)
  expect(await popup.getByLabel('详细地址').inputValue()).toBe('虎门镇怀德社区 8 栋')
  await save('新增成功')

  // The finger also covers the phone number below.
  await page.getByText('华泰制衣厂', { exact: true }).tap({ position: { x: 40, y: 14 } })
  await popup.getByText('华泰制衣厂加工厂仓库').waitFor()
  await goTo(page, 'storeManagement')
  await page.getByPlaceholder('搜索仓库名称').fill('华泰')
  await page.getByText('华泰制衣厂加工厂仓库').waitFor()
})

it('comes back to the last of 300 suppliers, as it is now', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  let balance = 0
  await answerWithMany<Supplier>(page, 'supplier/querySupplierList', 300, (row, index) => ({
    ...row,
    id: index + 1,
    supplierName: `大朗毛织加工厂 ${index + 1} 号`,
    balance,
  }))

  await goTo(page, 'managementAndaccount')
  const last = page.getByText('大朗毛织加工厂 300 号')
  // One scroll may not reach the end of the list, so it goes on until the last supplier shows.
  while (!(await last.isVisible())) await page.locator('main').evaluate(list => list.scrollBy(0, 2000))
  await last.click()
  // Set while the supplier is open, so that only rows made after this carry the amount.
  balance = 1080
  await page.locator('.van-popup--right:visible .van-nav-bar__left').click()
  await page.getByText('￥1,080.00').waitFor()
  expect(await last.isVisible()).toBe(true)
})

/*
 * Moves cloth between the company's warehouse and a factory with two users at once. The
 * storekeeper asks for an issue, the owner agrees and books it out, and the storekeeper books it
 * in at the factory. What lies there is then fetched back. The number of the issue, read from the
 * storekeeper's page, ties the steps of both together, so their order is fixed.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { pickerField } from './support/pickerField'

const openPhone = useClient()

/**
 * Dialogs repeat the names of buttons beneath them, so the last match is tapped.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
it('sends cloth to a factory once the owner agrees, and fetches back what is left there', async () => {
  // Two clients keep both logins open side by side.
  const [storekeeper, owner] = [await openPhone(), await openPhone()]
  await Promise.all([logIn(storekeeper, 'storekeeper'), logIn(owner, 'owner')])

  await goTo(storekeeper, 'material/index?dropdownKey=MaterialIssue')
  await tap(storekeeper, '新增')
  await storekeeper.getByText('收料仓库').click()
  await storekeeper.getByText('恒发制衣厂加工厂仓库').click()
  await storekeeper.getByText('生产单号').click()
  await storekeeper.getByText('SC260318').click()
  // The order's materials must have arrived before the quick fill can work out ordered minus sent
  // for them.
  await storekeeper.getByText('32支精梳棉汗布').first().waitFor()
  await tap(storekeeper, '快速填入')
  await storekeeper.getByText('下单数 - 已发数').click()
  await tap(storekeeper, '确认')
  await storekeeper.getByText('已更新发料数').waitFor()
  await tap(storekeeper, '提交')
  await storekeeper.getByText('待审核').waitFor()
  const sn = await storekeeper.getByText(/^WLFL\d+$/).innerText()

  await goTo(owner, `material/addMaterialIssueOrder?ordersSn=${sn}`)
  await tap(owner, '同意发料')
  await tap(owner, '同意发料')
  await owner.getByText('去出库').click()
  // The buttons that change a quantity come with the lines to be booked out, so the test waits for
  // one of them before booking.
  await owner.getByRole('button', { name: '减少' }).first().waitFor()
  await tap(owner, '出库')
  await tap(owner, '确认')
  await owner.getByText(/^WLCK\d+$/).waitFor()

  await goTo(storekeeper, `material/index?dropdownKey=StoreInOrder`)
  await storekeeper.getByText(sn).click()
  await tap(storekeeper, '入库')
  await tap(storekeeper, '确认')
  await storekeeper.getByText(/^WLRK\d+$/).waitFor()
  await goTo(owner, 'home')
  await goTo(owner, `material/addMaterialIssueOrder?ordersSn=${sn}`)
  await owner.getByText('已完成').waitFor()

  // What the factory got and has not used can come back.
  const order = 'businessSn=SC260318&materialStorehouseId=1&materialStorehouseName=面辅料仓'
  await goTo(storekeeper, `material/addMaterialRecoveryOrder?${order}`)
  // The factory was chosen last.
  const factory = pickerField(storekeeper, '发出仓库')
  await expect.poll(() => factory.innerText(), { timeout: 20_000 }).toContain('恒发制衣厂加工厂仓库')
  await storekeeper.getByText('填入可回数').click()
  await storekeeper.getByText('已更新回料数').waitFor()
  await tap(storekeeper, '提交')
  await storekeeper.getByText('全部出库').click()
  await tap(storekeeper, '确定')
  await storekeeper.getByText('去入库').waitFor()
  // The goods have left the factory but nobody has received them yet, so the return still waits to
  // be booked in.
  expect(await storekeeper.getByText('待入库', { exact: true }).first().isVisible()).toBe(true)
})

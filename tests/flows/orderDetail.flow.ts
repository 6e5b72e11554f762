/*
 * Takes one order from the list to its end: it changes the client's number and the merchandiser,
 * marks a fabric as complete, locks the materials and finishes production. After the lock and
 * after the end it checks that the actions which no longer apply are gone.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('follows an order from its list: what was agreed, its materials, its end', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  // For a regular expression Playwright ignores exact, so the patterns below carry their own
  // anchors.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
  const tab = (name: string) => page.getByRole('tab', { name })

  await goTo(page, 'production/orderList')
  await page.getByText('SC260311', { exact: true }).click()

  await button(/^客户款号/).click()
  // Entered with a blank on either side, the number is expected as YTL-0318.
  await page.getByPlaceholder('请输入客户款号').fill(' YTL-0318 ')
  await button('确定').click()
  await button(/^客户款号\s*YTL-0318$/).waitFor()
  await button(/^跟单员/).click()
  await page.getByText('郑家辉').click()
  await button(/^跟单员\s*郑家辉$/).waitFor()

  await tab('物料BOM').click()
  const fabric = page.getByRole('row', { name: /珠地网布/ })
  await fabric.first().getByText('未齐').click()
  await page.getByRole('checkbox', { name: '齐料', exact: true }).click()
  await button('确认').click()
  await fabric.first().getByText('齐料', { exact: true }).waitFor()
  await button('锁定').click()
  await button('确认锁定').click()
  // count() doesn't wait, so the new state must be on screen before a missing button proves
  // anything.
  await page.getByText('已锁定').waitFor()
  expect(await page.getByText('修改标准物料BOM').count()).toBe(0)

  await page.getByText('更多', { exact: true }).first().click()
  await page.getByRole('menuitem', { name: '结束生产' }).click()
  await button('结束生产').click()
  await tab('订单').click()
  await page.getByText('生产完成', { exact: true }).waitFor()
  // Nothing follows it any more, and nothing of it can be changed.
  expect(await button('采购').count()).toBe(0)
  expect(await button(/^跟单员/).count()).toBe(0)
})

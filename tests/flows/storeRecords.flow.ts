/*
 * Follows one transfer order out of a warehouse and into another, with two phones logged in to the
 * same account. Both load the order before either acts, so the slower one works with an outdated
 * quantity and has to be refused. The quantities then have to agree at each stage, and what has
 * arrived blocks the revoking of what was sent.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('takes material out of one warehouse and into another, once, whoever is quicker', async () => {
  const [page, other] = [await openPhone(), await openPhone()]
  await Promise.all([page, other].map(phone => logIn(phone, 'storekeeper')))
  const openList = (phone: typeof page, key: string) => goTo(phone, `material/index?dropdownKey=${key}`)

  // Both phones must show 550.5 before the first one posts; otherwise the second would load the
  // new quantity and nothing would clash.
  for (const phone of [page, other]) {
    await openList(phone, 'StoreOutOrder')
    await phone.getByText('WLDB260333').click()
    await phone.getByText('待出库数：550.5').waitFor()
  }
  // The ribbon stays for another day.
  await page.getByRole('button', { name: '减少' }).last().click()
  // One less on the last line: 550.5 - 1 = 549.5.
  await page.getByText('出库数：549.5', { exact: true }).waitFor()
  await page.getByRole('button', { name: '出库', exact: true }).click()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  await page.getByText(/^WLCK\d+$/).waitFor()
  await other.getByRole('button', { name: '出库', exact: true }).click()
  await other.getByText('待出库数已改变，请核对后再出库').waitFor()

  await page.goBack()
  // The 1 that was held back keeps the order in this list as partly sent.
  await page.getByText('部分出库', { exact: true }).last().waitFor()
  await openList(page, 'StoreInOrder')
  await page.getByText('WLDB260333').click()
  // Only what has really left can be taken in: 549.5, not the 550.5 of the order.
  await page.getByText('待入库数：549.5').waitFor()
  await page.getByRole('button', { name: '入库', exact: true }).click()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  await page.getByText(/^WLRK\d+$/).waitFor()

  // What has arrived cannot be taken back where it came from.
  await openList(page, 'StoreOutOrder')
  await page.getByText('已出库管理').click()
  await page.getByText('WLDB260333').click()
  await page.getByRole('button', { name: '撤销', exact: true }).click()
  await page.getByRole('button', { name: '确认撤销' }).click()
  await page.getByText('货物已入库，请先撤销入库单').waitFor()
  // `isVisible` answers at once without waiting; the refusal is on the screen by then, and the
  // record has to be there still.
  expect(await page.getByRole('button', { name: '打印' }).isVisible()).toBe(true)
})

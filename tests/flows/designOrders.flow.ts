/*
 * Moves a design order through its nodes by reporting work, adds hours to a node afterwards and
 * rejects the order at a later one. Every step changes the same order, so each count that is
 * awaited rests on the reports before it.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('takes a design order from node to node, and back to where a fault was made', async () => {
  const page = await openPhone(async phone => {
    // Stored before the page's own scripts run, so the client finds it at its very start.
    await phone.addInitScript(() => localStorage.setItem('newUpdateReminder-6.23.0', 'true'))
  })
  await logIn(page, 'owner')
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last()
  const step = (name: string) => page.getByRole('listitem').getByRole('button', { name }).last()

  await goTo(page, 'edition-list')
  await page.getByPlaceholder('名称/款号/货号/版单号/备注').fill('BD260336')
  // The search has taken effect when another order has left the list; until then `step` could hit
  // the wrong one.
  await page.getByText('BD260335').waitFor({ state: 'detached' })
  await step('车版').click()
  await page.getByText('累计汇报：4').waitFor()
  await button('汇报').click()
  await button('全部完成').click()
  await page.getByText('完成', { exact: true }).last().click()
  // Reporting everything adds what is open: 4 were reported, 116 are added, 120 is the total.
  await button('提交汇报').click()
  await page.getByText('累计汇报：120').waitFor()

  // Hours that are entered later leave the node as it is.
  await step('备料').click()
  await page.getByText('已汇报1次').waitFor()
  await button('汇报').click()
  await page.getByLabel('实际用时').fill('2')
  await button('提交汇报').click()
  await page.getByText('已汇报2次').waitFor()
  await page.getByText('当前进度：100%').waitFor()
  await page.getByText('已完成', { exact: true }).waitFor()

  await step('整烫').click()
  await page.getByText('已汇报0次').waitFor()
  await button('驳回').click()
  await page.getByPlaceholder('请输入').fill('领口起皱')
  await button('提交').click()
  await page.getByText('驳回记录(1条)').waitFor()

  // The list shows the order as it is now.
  await page.goBack()
  const active = page.locator('[aria-current=step]')
  // Rejecting at the ironing node has made pattern sewing the current one again. Polled, since the
  // list may still show its old state.
  await expect.poll(() => active.innerText()).toBe('车版')
})

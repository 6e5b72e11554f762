/*
 * Lets two users fill in the same progress report side by side and submit one after the other. The
 * first report is accepted. The second is refused with the excess spelled out, and the form behind
 * the message must still hold what its user entered.
 */
import { expect, it } from 'vitest'
import type { Page } from 'playwright-core'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

/** Opens the report on a node, by the way of its order in the list. */
async function reportOn(page: Page, ordersSn: string, node: string) {
  await goTo(page, 'production/orderList')
  const order = page.locator('article', { has: page.getByText(ordersSn, { exact: true }) })
  await order.scrollIntoViewIfNeeded()
  await order.getByRole('button', { name: node }).click()
  await page.getByRole('button', { name: '新增汇报' }).click()
  await page.getByText('本次汇报：0').waitFor()
}

it('lets two people report on a node at once, but no more than was cut', async () => {
  const [merchandiser, owner] = [await openPhone(), await openPhone()]
  await logIn(merchandiser, 'zhoumin')
  await logIn(owner, 'owner')
  // Both forms are opened before either is sent, so the second user has not seen the first report.
  for (const page of [merchandiser, owner]) await reportOn(page, 'SC260308', '整烫')

  for (const page of [merchandiser, owner]) {
    await page.getByRole('button', { name: '全部完成' }).click()
    await page.getByText('本次汇报：1800').waitFor()
  }
  await merchandiser.getByRole('button', { name: '提交汇报' }).click()
  await merchandiser.getByText('汇报记录(1条)').waitFor()

  // Whoever comes second reads by how much it is too many, and finds his entry again.
  await owner.getByRole('button', { name: '提交汇报' }).click()
  const refusal = owner.getByRole('dialog').filter({ hasText: '提交失败' })
  // Two full reports come to twice what was cut: 200 where 100 is allowed, with a tolerance of 0%,
  // so 100 too many.
  expect(await refusal.textContent()).toContain('将达到200，触发裁床数上限0%的汇报限制，超量汇报100')
  await refusal.getByRole('button', { name: '好的' }).click()
  await owner.getByText('本次汇报：1800').waitFor()
  await owner.getByText('累计汇报：1800').waitFor()
})

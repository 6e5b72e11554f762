/*
 * Books an expense on an account and revokes it, following the balance from screen to screen, and
 * then scrolls through a very long list of movements. The first test depends on the balance of the
 * test data; the second replaces the answer of the list's query, so its rows exist for this page
 * alone.
 */
import { expect, it } from 'vitest'
import type { AccountFlowEntry } from '@/areas/finance'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { answerWithMany } from './support/manyRows'
import { pickerField } from './support/pickerField'

const openPhone = useClient()

it('books an expense once from the flow of its account, and takes it back', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  const popup = page.locator('.van-popup--right:visible').last()
  // The balance is awaited before the account is opened, which makes each call a check of what the
  // account holds at that point.
  const openFlow = async (balance: string) => {
    await goTo(page, 'statistics/accountManagement')
    await page.getByText(balance).waitFor()
    // A picker may still be on its way out.
    await page.locator('#app').getByText('微信').click()
    await page.getByText('净支出').waitFor()
  }

  await openFlow('9,260.00')
  await page.getByRole('button', { name: '记一笔' }).click()
  await popup.getByRole('tab', { name: '支出' }).click()
  await pickerField(page, '账目类型').last().click()
  await popup.getByText('水电费').click()
  // Typed key by key, with one decimal too many: the third is dropped, not rounded, and 260.50 is
  // booked.
  await popup.getByLabel('金额').pressSequentially('260.509')
  await popup.getByRole('button', { name: '保存' }).dblclick()
  await page.getByText('支出记录').waitFor()
  await page.getByText('￥260.50').waitFor()

  // 9,260.00 less 260.50. Had the double click booked twice, 8,739.00 would be left.
  await openFlow('8,999.50')
  await page.locator('article', { hasText: '水电费' }).click()
  await page.getByRole('button', { name: '撤销' }).click()
  await page.getByRole('button', { name: '确认撤销' }).click()
  await page.locator('article', { hasText: '水电费' }).getByText('已撤销').first().waitFor()
  // Whatever was looked at before, the account that is opened is the one that shows.
  await pickerField(page, '结算账户').click()
  await popup.getByText('支付宝', { exact: true }).click()
  await page.getByRole('heading', { name: '支付宝' }).first().waitFor()
  // Revoking restores the full balance, and the flow shows a counter-entry for it.
  await openFlow('9,260.00')
  await page.getByText('撤销冲抵').waitFor()
})

it('draws of 5,000 movements only those in view, each once', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await answerWithMany<AccountFlowEntry>(
    page,
    'finance/balance/record/queryCompanyRecordList',
    5000,
    (row, index) => ({ ...row, businessSn: `JZ${index + 1}` }),
  )
  await goTo(page, 'statistics/accountFlow')

  const list = page.locator('main')
  const last = page.getByText('JZ5000')
  await page.getByText('JZ1', { exact: true }).waitFor()
  // Each jump to the end lets the list load or draw more, so it is repeated until the last row
  // shows.
  while (!(await last.isVisible())) await list.evaluate(list => (list.scrollTop = list.scrollHeight))
  expect(await page.locator('article').count()).toBeLessThan(150)
  // A handle stays with this one element, where a locator would look it up anew. It thus tells
  // whether the card survives scrolling up by 320 pixels or is drawn again.
  const card = await page.locator('article', { hasText: 'JZ4997' }).elementHandle()
  await list.evaluate(list => list.scrollBy(0, -320))
  await page.getByText('JZ4994').waitFor()
  expect(await card?.evaluate(card => card.isConnected)).toBe(true)
})

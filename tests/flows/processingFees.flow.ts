/*
 * Shows that the factory's fees hold back the goods until they are approved. Storing in is refused
 * first, then the owner rejects the fees, lowers a price, submits again and approves. The state
 * shown in the fee section is awaited after each verdict, so that the next step starts from a
 * settled page.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * The first click opens the form and the last one sends it. Both buttons bear the same name, hence
 * last() for the second.
 */
async function judge(page: Page, verdict: string, remark: string) {
  await button(page, '审核').click()
  await page.getByRole('radio', { name: verdict, exact: true }).click()
  await page.getByLabel('备注').fill(remark)
  await button(page, '审核').last().click()
}

it('lets goods in only once the fees of their factory are agreed to, at the second try', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await goTo(page, 'production/detail/SC260318')
  await page.getByRole('tab', { name: '委外加工费用' }).click()
  const section = page.locator('section', { hasText: '审核状态' })
  const state = (text: string) => section.getByText(text, { exact: true }).waitFor()
  await state('待审核')
  await button(page, '入库').click()
  await page.getByText('加工费未审核通过，无法入库').waitFor()
  await button(page, '确认').click()

  await judge(page, '不通过', '工价偏高')
  await state('已拒绝')
  await state('工价偏高')

  await section.getByText('更多').click()
  await page.getByRole('menuitem', { name: '修改' }).click()
  await page.getByText('修改费用').waitFor()
  await page.getByRole('cell', { name: '￥8.5', exact: true }).last().click()
  await page.getByPlaceholder('请输入').last().fill('8.25')
  await button(page, '确定').click()
  await button(page, '保存').click()
  // 1600 times 8.25 is 13200; at the former 8.5 it would be 13600.
  await section.getByRole('cell', { name: '￥13200' }).first().waitFor()

  await button(page, '提交').click()
  await button(page, '提交').last().click()
  await state('待审核')
  await judge(page, '通过', '')
  await state('已通过')
  await button(page, '入库').click()
  await expect.poll(() => page.url()).toContain('inBoundOrder')
})

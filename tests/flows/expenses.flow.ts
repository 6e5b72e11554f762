/*
 * Two users settle an expense claim: the accountant submits it, the owner refuses it, and a copy
 * is agreed to and paid from the cash box. The claim's number, read after submitting, is what both
 * use to find it again, and the cash before and after proves the payment. A second test blocks the
 * script of the staff picker and checks that the form keeps its input.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { pickerField } from './support/pickerField'

const openPhone = useClient()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function openClaim(page: Page, sn: string) {
  // On the workbench a message about it would be in the way.
  await goTo(page, 'statistics')
  await goTo(page, 'statistics/expenseReimbursement')
  await page.locator('article', { hasText: sn }).click()
  await page.getByText('单据状态').waitFor()
}

/** The claim was submitted; gives its number. */
async function submitted(page: Page) {
  await button(page, '提交审核').click()
  await page.getByText('待审核').waitFor()
  return page.getByRole('heading', { name: /^BX/ }).innerText()
}

/**
 * Expects a claim that is still pending and a user other than its author; goes back when the
 * verdict has been sent.
 */
async function judge(page: Page, sn: string, verdict: string) {
  await openClaim(page, sn)
  // Who has not submitted it cannot take it back.
  expect(await button(page, '撤回申请').count()).toBe(0)
  await button(page, '审核').click()
  await page.getByRole('radio', { name: verdict }).click()
  await button(page, '提交').click()
  await page.getByText('审核结果').waitFor({ state: 'hidden' })
  await page.goBack()
}

/** What the cash box holds. */
async function cash(page: Page) {
  await goTo(page, 'statistics/accountManagement')
  await page.getByText('现金', { exact: true }).waitFor()
  // Takes the amount after the word for cash from the text of the screen, so 1,234.50 would give
  // 1234.5. Without a match the result is 0.
  const [, amount = ''] = /现金\s*([\d,.]+)/.exec(await page.locator('main').innerText()) ?? []
  return Number(amount.replaceAll(',', ''))
}

it('pays back what an employee has paid for the company, at the second try', async () => {
  // Before there is a claim, whose message would lie over the workbench.
  const owner = await openPhone()
  await logIn(owner, 'owner')
  await goTo(owner, 'statistics')
  const accountant = await openPhone()
  await logIn(accountant, 'tanghaiyan')
  const before = await cash(accountant)
  // Catches an amount that could not be read, and makes sure that the box can pay the 200 of the
  // claim.
  expect(before).toBeGreaterThan(200)
  await goTo(accountant, 'statistics/processingFactory/paymentOrder?businessSn=FK260332&supplierId=6')
  await button(accountant, '报销').click()
  const refused = await submitted(accountant)
  await button(accountant, '撤回申请').waitFor()

  await judge(owner, refused, '拒绝')
  await openClaim(accountant, refused)
  await button(accountant, '复制新增').click()
  const agreed = await submitted(accountant)
  // The copy is a claim of its own with a new number; the refused one stays as it is.
  expect(agreed).not.toBe(refused)
  await judge(owner, agreed, '同意')

  await openClaim(accountant, agreed)
  await button(accountant, '记录支出').click()
  // The account is filled in by the form itself, and saving before that would leave it out.
  await expect.poll(() => pickerField(accountant, '结算账户').innerText()).toContain('现金')
  await button(accountant, '保存').dblclick()
  await accountant.getByText('支出记录').waitFor()
  await accountant.goBack()
  await accountant.getByText('关联账号流水').waitFor()
  // Exactly 200 less: the double click on save must not pay twice.
  expect(await cash(accountant)).toBe(before - 200)
})

it('leads back to what was typed when the network has failed a list', async () => {
  // The route is set before the client loads, so the picker's script fails even if it is fetched
  // ahead.
  const page = await openPhone(page => page.route('**/StaffSelect*.js', route => route.abort()))
  await logIn(page, 'owner')
  await goTo(page, 'statistics/expenseReimbursement/addExpense')
  await page.getByLabel('备注').fill('过路费')
  await pickerField(page, '收款人').click()
  // Cancelling the failed picker leads back to the form, where another picker still opens and the
  // remark is still there.
  await button(page, '取消').click()
  await pickerField(page, '账目类型').click()
  await page.getByText('差旅费').click()
  expect(await page.getByLabel('备注').inputValue()).toBe('过路费')
})

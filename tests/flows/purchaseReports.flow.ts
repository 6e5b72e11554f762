/*
 * Checks that the figures of the purchase reports agree and lead to one another. The total of the
 * detail report is read first and serves as the yardstick: the supplier figures must add up to it,
 * and tapping one of them must narrow the detail report to that figure. Changing reports through
 * the menu must bring the full total back. A second test scrolls through 90 suppliers to the last.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import type { SupplierRow } from '@/areas/purchase/reports/purchaseReports.api'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { answerWithMany } from './support/manyRows'

const openPhone = useClient()

/** The purchased quantity that the report adds up to. */
const total = async (page: Page) =>
  Number(await page.locator('dl > div', { hasText: '采购数' }).locator('dd').last().innerText())
const rows = (page: Page) => page.locator('tbody tr:visible')

it('leads from a supplier to the purchases behind a figure', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await goTo(page, 'materialPurchaseReport/purchaseDetail')
  await page.getByText('WLCG260308').first().waitFor()
  const bought = await total(page)

  await page.getByRole('button', { name: '采购明细' }).click()
  await page.getByRole('menuitem', { name: '供应商汇总' }).click()
  await page.getByText('等级', { exact: true }).waitFor()
  const supplier = rows(page).filter({ hasText: '恒达辅料' })
  await supplier.waitFor()
  const figures = await supplier.locator('td').allInnerTexts()
  // The third column here is the same as figures[2], since nth-child counts from 1 and the array
  // from 0.
  const ofAll = await rows(page).locator('td:nth-child(3)').allInnerTexts()
  expect(ofAll.reduce((sum, text) => sum + Number(text), 0)).toBe(bought)

  await supplier.getByText(figures[2] ?? '', { exact: true }).click()
  await page.waitForURL(/purchaseDetail/)
  await expect.poll(() => total(page)).toBe(Number(figures[2]))
  // Registered before going back, so that the request made on return is not missed.
  const loadedAnew = page.waitForResponse(/listForSupplier/)
  await page.goBack()
  await loadedAnew
  await supplier.waitFor()

  // Nobody has asked for that supplier alone this time.
  await page.getByRole('button', { name: '供应商汇总' }).click()
  await page.getByRole('menuitem', { name: '采购明细' }).click()
  await expect.poll(() => total(page)).toBe(bought)
})

it('goes on to the last supplier, also in a table of few columns', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await answerWithMany<SupplierRow>(
    page,
    'statistics/material/purchase/listForSupplier',
    90,
    (row, index) => ({ ...row, supplierId: 1000 + index, supplierName: `布行${index + 1}` }),
    20,
  )
  await goTo(page, 'materialPurchaseReport/supplierSummary')
  await page.getByText('布行1', { exact: true }).waitFor()
  // Every round of the poll scrolls 600 pixels further and then counts, so rows that load late
  // still get their turn.
  const scrolled = () => page.locator('.zd-grid').evaluate(grid => grid.scrollBy(0, 600))
  await expect
    .poll(() => scrolled().then(() => page.getByText('布行90', { exact: true }).count()), { timeout: 10_000 })
    .toBe(1)
})

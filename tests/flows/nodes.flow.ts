/*
 * Follows the wages in a template of work steps through two users. The owner hides them, a
 * merchandiser who can't see them edits and saves the same template, and the owner then imports it
 * into an order. If the total is still 4.7 there, the save without visible wages has not erased
 * them.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

async function openTemplate(page: Page, name: string) {
  await goTo(page, 'productionNode')
  await page.getByText(name).click()
  await page.getByText('总价：').waitFor()
}

/** What a piece costs, as far as the user may see it. */
const total = async (page: Page) =>
  /总价：(.+)/.exec((await page.getByText('总价：').last().textContent()) ?? '')?.[1]?.trim()

const save = (page: Page) => page.getByRole('button', { name: '保存' }).last().click()

it('keeps hidden wages through the hands of who may not see them, into an order', async () => {
  const owner = await openPhone()
  await logIn(owner, 'owner')
  await openTemplate(owner, '裤装标准工序')
  // The text after the label is compared, so '总价：4.7 元' gives '4.7 元'.
  expect(await total(owner)).toBe('4.7 元')
  await owner.getByRole('checkbox', { name: '批量操作' }).click()
  await owner.locator('.van-field', { hasText: '隐藏单价' }).first().getByRole('switch').click()
  await save(owner)
  await owner.getByText('更新成功').waitFor()

  const merchandiser = await openPhone()
  await logIn(merchandiser, 'zhoumin')
  await openTemplate(merchandiser, '裤装标准工序')
  expect(await total(merchandiser)).toBe('-')
  expect(await merchandiser.getByText('单价', { exact: true }).count()).toBe(0)
  // This save comes from a page that shows no prices, the very case in which they could get lost.
  await merchandiser.getByPlaceholder('输入节点名称').first().fill('自动裁床')
  await save(merchandiser)
  await merchandiser.getByText('更新成功').waitFor()

  await goTo(owner, 'production/detail/SC260316')
  await owner.getByRole('tab', { name: '进度' }).click()
  await owner.getByRole('button', { name: '修改节点' }).click()
  // The list shrinks with each deletion, so the first button is the right one in all five rounds.
  for (const _ of Array(5)) {
    await owner.getByRole('button', { name: /^删除/ }).first().click()
    await owner.getByRole('button', { name: '删除', exact: true }).click()
  }
  await owner.getByText('从工序模板导入').click()
  await owner.getByText('裤装标准工序').click()
  await owner.getByPlaceholder('输入节点名称').first().waitFor()
  // The total is compared before and after saving, since the import and the storing could each
  // lose the wages.
  expect(await total(owner)).toBe('4.7 元')
  await save(owner)
  await owner.getByText('1.自动裁床').waitFor()
  expect(await total(owner)).toBe('4.7 元')
})

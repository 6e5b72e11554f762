/*
 * Checks that rights follow the role, and that a role is kept as it was ticked. The helpers share
 * one pattern: `openRoles` gives a fresh phone that is logged in and shows the list, `tap` presses
 * buttons in turn, and `save` waits until the client is back at the list.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient, type Account } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

async function openRoles(account: Account) {
  const page = await openPhone()
  await logIn(page, account)
  await goTo(page, 'roleManagement')
  await page.getByText('车位工').waitFor()
  return page
}

/**
 * Taps one after another, since a later button may only appear once an earlier one has opened its
 * group. Each name has to match exactly one button, or Playwright refuses the click.
 */
const tap = async (page: Page, ...labels: string[]) => {
  for (const name of labels) await page.getByRole('button', { name, exact: true }).click()
}
const save = async (page: Page) => {
  await tap(page, '保存')
  await page.getByText('保存成功!').waitFor()
  await page.waitForURL(/roleManagement/)
}

it('lets a worker do more from the next login on', async () => {
  const worker = await openRoles('worker')
  await tap(worker, '新增')
  await worker.getByText(/权限不足，请联系管理员设置「编辑角色」权限/).waitFor()

  const owner = await openRoles('owner')
  await owner.getByText('车位工').click()
  await tap(owner, '系统设置', '角色', '编辑')
  await save(owner)

  // Another phone with a login of its own, made after the owner has saved; the first worker's
  // phone is not asked again.
  const again = await openRoles('worker')
  await tap(again, '新增')
  await again.waitForURL(/addRole/)
})

it('keeps a new role as it was ticked, until it is deleted', async () => {
  const page = await openRoles('owner')
  await tap(page, '新增')
  // Saving without a name has to be refused before the form is filled in.
  await tap(page, '保存')
  await page.getByText('名称不能为空!').waitFor()
  await page.getByLabel('角色名称').fill('外发跟单')
  await page.getByRole('checkbox', { name: '生产', exact: true }).click()
  await tap(page, '我跟单的')
  await save(page)

  await page.getByText('包装组长').scrollIntoViewIfNeeded()
  await page.getByText('外发跟单').click()
  await tap(page, '生产', '生产单', '查看')
  const isTicked = (name: string) =>
    page.getByRole('checkbox', { name, exact: true }).getAttribute('aria-checked')
  // 基础资料 is expected to be ticked although this test never taps it.
  expect(await Promise.all(['我跟单的', '全部', '外发', '基础资料'].map(isTicked))).toEqual([
    'true',
    'false',
    'false',
    'true',
  ])

  await tap(page, '删除')
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).click()
  await page.waitForURL(/roleManagement/)
  await page.getByText('车位工').click()
  await tap(page, '删除')
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).click()
  // A role that employees still have must outlive the confirmed deletion.
  await page.getByText(/已分配给 \d+ 名员工，不能删除/).waitFor()
})

/*
 * The workbench is tried out for several accounts: which functions it offers, how a user
 * rearranges them, how a company switch hides them, and how tasks are closed, reopened and
 * assigned. Each call of openWorkbench opens a phone of its own and logs in there, so one test can
 * watch two accounts side by side. The list of functions is read at one moment, and tests that
 * wait for a change poll it.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient, type Account } from './support/client'
import { goTo } from './support/goTo'
import { drag } from './support/touch'

const openPhone = useClient()

async function openWorkbench(account: Account) {
  const page = await openPhone()
  await logIn(page, account)
  return page
}

/** The common functions, in the order in which they stand. */
async function functionsOf(page: Page) {
  const card = page.locator('section', { hasText: '常用功能' })
  // allInnerTexts does not wait, so an unfinished card would give a short or empty list. 更多功能 is
  // itself a button of the card and thus ends the lists expected below.
  await card.getByRole('button', { name: '更多功能' }).waitFor()
  return card.getByRole('button').allInnerTexts()
}

it('gives the owner, the storekeeper and the worker a workbench each', async () => {
  const owner = await openWorkbench('owner')
  expect(await functionsOf(owner)).toContain('供应商对账')
  const todo = owner.locator('section', { hasText: '待办' })
  // The count may not begin with 0, so a card with nothing overdue does not pass.
  await todo.getByRole('button', { name: /^[1-9]\d* 已逾期$/ }).waitFor()

  const storekeeper = await openWorkbench('storekeeper')
  expect(await functionsOf(storekeeper)).toContain('物料盘点')

  const worker = await openWorkbench('worker')
  expect(await functionsOf(worker)).toEqual(['扫菲报数', '生产单', '裁床编菲', '用户配置', '更多功能'])
  expect(await worker.getByText('待办', { exact: true }).count()).toBe(0)
  await worker.getByRole('tab', { name: '统计' }).click()
  await worker.getByRole('button', { name: '账户流水' }).click()
  await worker.getByText(/权限不足，请联系管理员设置「.+」权限/).waitFor()
  // The refusal must leave the worker on the statistics tab.
  expect(worker.url()).toContain('#/statistics')
})

it('keeps the chosen functions over a restart and a login on another phone', async () => {
  const page = await openWorkbench('worker')
  await page.getByRole('button', { name: '更多功能' }).click()
  await page.getByText('管理首页').click()
  const last = page.getByRole('button', { name: '删除用户配置' }).locator('..')
  // The finger rests for 350 ms and then goes left in ten steps of 26 pixels, which takes 用户配置
  // from the fourth place to the first.
  await drag(last, { x: -260, hold: 350 })
  await page.getByRole('button', { name: '删除裁床编菲' }).click()
  await page.getByRole('button', { name: '添加日志查询' }).click()
  await page.getByText('完成', { exact: true }).click()
  await page.getByText('全部功能').waitFor()
  await page.goBack()

  // The worker began with 扫菲报数, 生产单, 裁床编菲 and 用户配置. The last went to the front, 裁床编菲 was deleted
  // and 日志查询 was added at the end.
  const chosen = ['用户配置', '扫菲报数', '生产单', '日志查询', '更多功能']
  await expect.poll(() => functionsOf(page)).toEqual(chosen)
  await page.reload()
  expect(await functionsOf(page)).toEqual(chosen)
  // Another phone with the same account shows the same choice, so it cannot rest on what the first
  // phone keeps for itself.
  expect(await functionsOf(await openWorkbench('worker'))).toEqual(chosen)
})

it('hides and shows the functions of a switch of the company', async () => {
  const storekeeper = await openWorkbench('storekeeper')
  // Both must be there to begin with, or their absence later would prove nothing.
  expect(await functionsOf(storekeeper)).toEqual(expect.arrayContaining(['物料发料', '物料回料']))

  const owner = await openWorkbench('owner')
  await owner.getByRole('tab', { name: '基础' }).click()
  await owner.getByRole('button', { name: '系统配置' }).click()
  await owner.getByText('系统控制').click()
  // This turns the switch over, whatever its state. The test counts on finding it on, and the
  // second call puts it back.
  const toggle = () => owner.locator('.van-cell', { hasText: '发料、回料功能' }).getByRole('switch').click()

  await toggle()
  await owner.getByText('保存配置成功').waitFor()
  await storekeeper.reload()
  await expect.poll(() => functionsOf(storekeeper)).not.toContain('物料发料')
  expect(await functionsOf(storekeeper)).not.toContain('物料回料')

  // The message from the first saving has to go first. Otherwise the wait after the second tap
  // could be met by it, and the storekeeper would reload before the switch is saved.
  await owner.getByText('保存配置成功').waitFor({ state: 'hidden' })
  await toggle()
  await owner.getByText('保存配置成功').waitFor()
  await storekeeper.reload()
  await expect.poll(() => functionsOf(storekeeper)).toContain('物料发料')
})

it('leads from a count to a task, which is done, given up and begun again', async () => {
  const page = await openWorkbench('owner')
  const card = page.locator('section', { hasText: '待办' })
  await card.getByRole('button', { name: /未完成$/ }).click()
  await page.getByRole('button', { name: '我已知晓' }).click()
  await page.getByPlaceholder(/^待办类型/).fill('WLPD260303')
  // Looked up anew at each use, this serves for the open list, the closed one and the open one
  // again. Waiting for it to be detached shows that the task has left the list on screen.
  const row = page.locator('article', { hasText: 'WLPD260303' })
  await row.click()
  await page.getByText('剩余未完成待办').waitFor()
  await page.getByRole('button', { name: '关闭' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await page.getByText('关闭人').waitFor()
  await page.goBack()
  await row.waitFor({ state: 'detached' })

  await page.getByRole('tab', { name: '已关闭' }).click()
  await row.getByRole('button', { name: '重启' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await row.waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '默认' }).click()
  await row.waitFor()
})

it('gives tasks to whom the company has chosen', async () => {
  const page = await openWorkbench('owner')
  await goTo(page, 'todolist-rules')
  await page.getByText('物料盘点', { exact: true }).click()
  await page.getByText('按部门选择', { exact: true }).click()
  await page.getByText('仓储部', { exact: true }).click()
  await page.getByText('已选3个').waitFor()
  await page.getByRole('button', { name: '选好了' }).click()
  await page.getByRole('button', { name: '保存' }).click()
  await page.getByText('设置成功').waitFor()
  await page.reload()
  const chosen = page.locator('.van-cell', { hasText: '按部门选择' }).locator('.van-field__control')
  // After the reload the field shows what was saved and not what the form still held.
  await expect.poll(() => chosen.innerText()).toContain('等3个部门')
})

/*
 * Takes an entry of one dictionary through its whole life and then tries to delete an entry of
 * another that is in use. Both dictionaries open from the system settings in popups over the same
 * page.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'

const openPhone = useClient()

it('adds a season, renames it and deletes it; a position that staff hold stays', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await goTo(page, 'sysConfig')
  // Looked up anew at each use, so it means the last visible popup at that moment, be it the list
  // or the form.
  const popup = page.locator('.van-popup--right:visible').last()
  const back = popup.locator('.van-nav-bar__left')

  await page.getByText('季节管理').click()
  await popup.getByText('新增').click()
  await popup.getByPlaceholder('请输入季节').fill('早秋')
  await popup.getByText('保存').click()
  await popup.getByText('早秋', { exact: true }).click()
  expect(await popup.getByPlaceholder('请输入季节').inputValue()).toBe('早秋')
  await popup.getByPlaceholder('请输入季节').fill('初秋')
  await popup.getByText('保存').click()
  await popup.getByText('初秋', { exact: true }).click()
  await popup.getByText('删除').click()
  await page.getByRole('button', { name: '确认' }).click()
  await popup.getByText('季节管理').waitFor()
  // Checked after the list's title is back, since the form would not show the name as text anyway.
  await popup.getByText('初秋').waitFor({ state: 'detached' })
  await back.click()

  await page.getByText('职位', { exact: true }).click()
  await popup.getByPlaceholder('搜索职位名称').fill('车位')
  await popup.getByText('车位工').click()
  await popup.getByText('删除').click()
  // The deletion is confirmed like the one above, but the answer is a refusal that names the
  // position.
  await page.getByRole('button', { name: '确认' }).click()
  await page.getByText('职位「车位工」已被员工使用，不能删除').waitFor()
})

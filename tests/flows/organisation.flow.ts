/*
 * Follows a new employee from the creation of his department to the loss of his access, with two
 * clients open at once. The owner creates and renames the department, then adds the employee, and
 * makes his position and role from within the employee form. The employee logs in on the second
 * client and meets the limits of that role. His session stays open while the owner disables him,
 * which is what the last step needs.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { pickerField } from './support/pickerField'

const openPhone = useClient()

/** The newest popup lies over all others. */
const popup = (page: Page) => page.getByRole('dialog').last()

/**
 * Labels can occur in several open forms at once; last() takes the one furthest down in the
 * document.
 */
async function fill(page: Page, fields: Record<string, string>) {
  for (const [label, text] of Object.entries(fields)) await page.getByLabel(label).last().fill(text)
}

it('lets an administrator take on somebody who then sees just what his role allows', async () => {
  const owner = await openPhone()
  await logIn(owner, 'owner')
  await goTo(owner, 'organizationManagement')
  await owner.getByRole('button', { name: '新增' }).click()
  await fill(owner, { 部门名称: '绣花车间' })
  await pickerField(owner, '上级部门').click()
  await popup(owner).getByText('选择部门').waitFor()
  await popup(owner).getByText('生产部').click()
  await owner.getByRole('button', { name: '保存' }).click()
  await owner.getByText('绣花车间').click()
  await owner.getByText('编辑部门').click()
  await fill(owner, { 部门名称: '刺绣车间' })
  await owner.getByRole('button', { name: '保存' }).click()
  await owner.getByText('刺绣车间').waitFor()

  await owner.getByRole('button', { name: '新增员工' }).click()
  await fill(owner, { 员工姓名: '苏绣', 登录账号: 'suxiu', 登录密码: 'Needle2027', 确认密码: 'Needle2027' })
  // Nobody has chosen the department: the form takes it from the one that was open when the button
  // was pressed.
  expect(await pickerField(owner, '部门').innerText()).toContain('刺绣车间')

  await pickerField(owner, '职位').click()
  await popup(owner).getByText('新增').click()
  await owner.getByPlaceholder('请输入职位').fill('绣花工')
  await popup(owner).getByText('保存').click()
  await expect.poll(() => pickerField(owner, '职位').innerText()).toContain('绣花工')

  await owner.getByText('【角色权限管理】').click()
  await popup(owner).getByRole('button', { name: '新增' }).click()
  await fill(owner, { 角色名称: '绣花' })
  for (const name of ['系统设置', '员工', '查看'])
    await popup(owner).getByRole('button', { name, exact: true }).click()
  await popup(owner).getByRole('button', { name: '保存' }).click()
  // The role list has to be back before the popup is closed, or the step back could hit the role
  // form.
  await popup(owner).getByText('车位工').waitFor()
  await popup(owner).locator('.van-nav-bar__left').click()
  await owner.getByRole('checkbox', { name: '包装组长' }).scrollIntoViewIfNeeded()
  await owner.getByRole('checkbox', { name: '绣花' }).click()
  await owner.getByRole('button', { name: '保存' }).click()
  await owner.getByText('登录账号：suxiu').waitFor()
  expect(await owner.locator('.van-nav-bar__title').innerText()).toBe('刺绣车间')

  const embroiderer = await openPhone()
  await logIn(embroiderer, 'suxiu', 'Needle2027')
  await embroiderer.getByRole('tab', { name: '基础' }).click()
  await embroiderer.getByText('供应商管理').click()
  // The role was given the employee rights alone, so suppliers are refused while the staff list
  // opens.
  await embroiderer.getByText(/权限不足/).waitFor()
  await embroiderer.getByText('员工管理').click()
  await embroiderer.getByText('王秀兰').waitFor()

  await owner.getByText('登录账号：suxiu').click()
  await owner.getByRole('switch').click()
  await owner.getByRole('button', { name: '保存' }).click()
  await owner.getByText('暂无员工').waitFor()
  // The next tap in the session that is still open has to end at the login page.
  await embroiderer.getByText('停用员工').click()
  await embroiderer.waitForURL(/#\/login/)
})

/*
 * Creates a group of colours with a colour in it, ticks that colour, and then tries to delete one
 * that styles already use. The search in between both narrows the list and brings the used colour
 * into reach.
 */
import type { Locator } from 'playwright-core'
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'

const openPhone = useClient()

/**
 * A long press: the finger is lifted only when the edit button has appeared, as an earlier end
 * could count as a plain tap.
 */
async function hold(chip: Locator) {
  await chip.dispatchEvent('touchstart')
  await chip.page().getByRole('button', { name: '编 辑' }).waitFor()
  await chip.dispatchEvent('touchend')
}

it('keeps a group of colours, and whatever styles are made in', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await page.getByRole('tab', { name: '基础' }).click()
  await page.getByRole('button', { name: '系统配置' }).click()
  await page.getByText('颜色管理').click()
  const chip = (name: string) => page.getByRole('checkbox', { name, exact: true })
  const button = (name: string) => page.getByRole('button', { name, exact: true })

  await page.getByText('添加分组').click()
  await page.getByPlaceholder('颜色分组名称').fill('客户指定色')
  await button('确认').click()
  const group = page.locator('section', { hasText: '客户指定色' })
  await group.getByRole('button', { name: '新增颜色' }).click()
  await page.getByPlaceholder('请输入颜色').fill('云汀里灰粉')
  await page.getByText('保存').click()
  await group.getByRole('checkbox', { name: '云汀里灰粉' }).click()
  expect(await chip('云汀里灰粉').isChecked()).toBe(true)

  await page.getByPlaceholder('搜索颜色名称').fill('黑色')
  // Once the new colour has gone, the search has taken effect and the list no longer changes under
  // the press.
  await chip('云汀里灰粉').waitFor({ state: 'detached' })
  await hold(chip('黑色'))
  await button('删 除').click()
  await button('确认').click()
  await page.getByText('颜色「黑色」已被商品使用，不能删除').waitFor()
})

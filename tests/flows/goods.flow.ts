/*
 * Exercises two sides of the goods: the categories in the settings, and the choice of quantities
 * by colour and size for an outgoing delivery. The first test works as the logged-in owner, the
 * second in the catalogue client, without a login step. Both work through stacked popups, so their
 * locators pick out whichever popup is visible at that moment.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { drag } from './support/touch'

const openPhone = useClient()
const openCatalogue = useClient('catalogue')

it('adds a category, renames it and deletes it; one that styles are in stays', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  // A locator is looked up anew at each use, so this one name stands for the list, the form and
  // the choice of a parent category in turn, whichever lies on top.
  const popup = page.locator('.van-popup--right:visible').last()
  /** Swipes a row to the left. */
  async function open(name: string) {
    const row = popup.locator('li', { hasText: name })
    await row.scrollIntoViewIfNeeded()
    await drag(row, { x: -160 })
    return row
  }

  await goTo(page, 'sysConfig')
  await page.getByText('商品分类', { exact: true }).click()
  await popup.getByText('新增').click()
  await popup.getByPlaceholder('请输入分类').fill('冲锋衣')
  await popup.getByText('上级分类').click()
  await popup.getByText('外套', { exact: true }).click()
  await popup.getByText('执行标准').click()
  await popup.getByPlaceholder('名称/适用范围/备注').fill('单、夹')
  await popup.getByText('FZ/T 81007-2022').click()
  await popup.getByText('保存').click()

  await (await open('冲锋衣')).getByText('编辑').click()
  await popup.getByPlaceholder('请输入分类').fill('软壳衣')
  await popup.getByText('保存').click()
  await (await open('软壳衣')).getByText('删除').click()
  await page.getByRole('button', { name: '确认' }).click()
  await popup.getByText('软壳衣').waitFor({ state: 'detached' })

  await (await open('夹克')).getByText('删除').click()
  await page.getByRole('button', { name: '确认' }).click()
  await page.getByText('分类「夹克」已被商品使用，不能删除').waitFor()
})

it('enters quantities by colour and size, and finds them again', async () => {
  const page = await openCatalogue()
  await goTo(page, 'Goods')
  const list = page.locator('.van-popup--right:visible')
  const sheet = page.locator('.van-popup--bottom:visible')
  const size = (place: number) => sheet.locator('input').nth(place)

  await page.getByText('生产出库').click()
  await list.getByRole('button', { name: '筛选' }).click()
  const lastField = list.getByPlaceholder('请输入', { exact: true }).last()
  // The focused field has to move above 406 pixels. Polling measures it again while it moves, and
  // a field that has no box yet doesn't pass.
  await lastField.click()
  // The soft keyboard covers the lower half.
  await expect.poll(async () => (await lastField.boundingBox())?.y).toBeLessThan(406)
  await list.getByRole('button', { name: '确定' }).click()
  await list.getByPlaceholder('搜索名称/货号/条码').fill('亲子定制')
  // The search must have taken effect before the tap, or the list could still change under it.
  await list.getByText('女装圆领T恤').waitFor({ state: 'detached' })
  await list.getByText('亲子定制圆领T恤').click()
  await size(4).fill('120')
  await sheet.getByRole('radio', { name: '藏青' }).click()
  await size(0).fill('10')
  await sheet.getByRole('button', { name: '确认' }).click()
  // The reopened sheet must show the 120 entered before. Setting it to 0 leaves 270 - 120 = 150,
  // the number that the list and then the page must give.
  await list.getByText('x270').click()
  expect(await size(4).inputValue()).toBe('120')
  await size(4).fill('0')
  await sheet.getByRole('button', { name: '确认' }).click()
  await list.getByText('已选择(150)').waitFor()
  await list.getByRole('button', { name: '选好了' }).click()
  await page.getByText('亲子定制圆领T恤 150 件').waitFor()
})

/*
 * Adds a style in the catalogue of parts, which the development server delivers and which needs no
 * login, and opens it again to see that colours and material were kept. The screens lie over each
 * other as popups, so the locators are bound to the kind of popup and not to the page.
 */
import { it } from 'vitest'
import { useClient } from './support/client'
import { goTo } from './support/goTo'
import { drag } from './support/touch'

const openCatalogue = useClient('catalogue')

it('adds a style with its colours and material, and finds it all again', async () => {
  const page = await openCatalogue()
  await goTo(page, 'Goods')
  // The last visible popup from the right is the one opened on top. It is looked up at each use,
  // so the same name follows the flow from list to form to picker and back.
  const popup = page.locator('.van-popup--right:visible').last()
  const sheet = page.locator('.van-popup--bottom:visible')
  const typed = (place: number) => popup.getByPlaceholder('请输入', { exact: true }).nth(place)

  await page.getByText('商品', { exact: true }).first().click()
  await popup.getByText('新增').click()
  await typed(0).pressSequentially('桑蚕丝 衬衫')
  await typed(1).pressSequentially('JCXCC002')
  await popup.getByText('颜色', { exact: true }).click()
  await popup.getByRole('checkbox', { name: '黑色' }).click()
  await popup.getByRole('checkbox', { name: '漂白' }).click()
  await popup.getByRole('button', { name: '确定' }).click()

  await popup.getByRole('tab', { name: '物料' }).click()
  await popup.getByText('选择物料').click()
  await popup.getByText('32支精梳棉汗布').click()
  await sheet.getByText('批量设置').click()
  // 1.25 at 13.19 makes 16.4875, which has to be shown as 16.49.
  await page.getByPlaceholder('输入数量').fill('1.25')
  await page.locator('.van-popup--center:visible').getByText('确定').click()
  // 13.19 for a metre.
  await sheet.getByText('单件成本：￥16.49').waitFor()
  await sheet.getByRole('button', { name: '确定' }).click()
  await popup.getByRole('button', { name: '选好了' }).click()
  await popup.getByRole('button', { name: '保存' }).click()

  const row = popup.locator('.van-swipe-cell', { hasText: '桑蚕丝 衬衫' })
  await row.waitFor()
  await drag(row, { x: -160 })
  await row.getByText('编辑').click()
  await popup.getByRole('tab', { name: '物料' }).click()
  await popup.getByRole('row', { name: /黑色 默认 黑色 均码 1.25/ }).waitFor()
  // Leaving the form asks first, even though only a tab was changed here.
  await popup.locator('.van-nav-bar__left').click()
  await page.getByText('是否退出商品编辑？').waitFor()
})

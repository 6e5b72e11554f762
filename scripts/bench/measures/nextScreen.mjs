import { timeOfTap } from '../gestures.mjs'

export const name = 'from a tap to a screen that was open before'
export const limit = 100

export async function measure(phone) {
  const page = await phone.open('client', async page => {
    await phone.logIn(page)
    await page.getByText('基础', { exact: true }).last().click()
    await page.getByText('仓库管理', { exact: true }).click()
    await page.getByPlaceholder('搜索仓库名称').waitFor()
    await page.goBack()
    await page.getByText('系统配置', { exact: true }).waitFor()
  })
  return timeOfTap(page, '仓库管理', '新增')
}

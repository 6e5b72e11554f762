import { median, timeOfTap } from '../gestures.mjs'

export const name = 'from a tap to a screen that was open before'
export const limit = 100

export async function measure(phone) {
  const leave = async page => {
    await page.goBack()
    await page.getByText('系统配置', { exact: true }).waitFor()
  }
  const page = await phone.open('client', async page => {
    await phone.logIn(page)
    await page.getByText('基础', { exact: true }).last().click()
    await page.getByText('仓库管理', { exact: true }).click()
    await page.getByPlaceholder('搜索仓库名称').waitFor()
    await leave(page)
  })
  const times = []
  for (let visit = 0; visit < 3; visit++) {
    times.push(await timeOfTap(page, '仓库管理', '新增'))
    await leave(page)
  }
  return median(times)
}

import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

it('closes what is open, asks before leaving, and else goes back', async () => {
  let arrive = () => {}
  const arrived = new Promise<void>(resolve => (arrive = resolve))
  const page = await openPhone(async page => {
    await page.addInitScript<ShellSetup>(installShell, { platform: 'android' })
    // From the start, since the client fetches its screens ahead.
    await page.route('**/assets/SetCommonFun-*.js', route => arrived.then(() => route.continue()))
  })
  const pressBack = () => page.evaluate(() => window.testShell.pressBack())
  const question = page.getByText('您确定退出应用吗？')

  // The agreement of the first start is the newest thing that is open.
  await page.getByText('欢迎使用生产供应链系统').waitFor()
  await pressBack()
  await page.getByText('欢迎使用生产供应链系统').waitFor({ state: 'hidden' })
  await pressBack()
  await question.waitFor()
  await pressBack()
  await question.waitFor({ state: 'hidden' })

  await page.getByText('忘记密码').click()
  await page.waitForURL(/forgetPassword/)
  await pressBack()
  await page.waitForURL(/#\/login/)

  await logIn(page, 'owner')
  await page.getByRole('tab', { name: '统计' }).click()
  await page.waitForURL(/statistics/)
  await pressBack()
  await page.waitForURL(/#\/home/)

  // A screen that is slow to come can be called off.
  await page.getByRole('button', { name: '更多功能' }).click()
  const sign = page.getByRole('status', { name: '加载中' })
  await sign.waitFor()
  await pressBack()
  await sign.waitFor({ state: 'hidden' })
  arrive()
  expect(await question.isVisible()).toBe(false)

  // An editor takes the key for itself while it has something to lose.
  await goTo(page, 'addRole')
  await page.getByPlaceholder('请输入').first().fill('车间主任')
  await pressBack()
  await page.getByText('是否退出角色编辑？').waitFor()
  await page.getByRole('button', { name: '退出' }).click()
  await page.waitForURL(/#\/home/)

  await pressBack()
  await page.getByRole('button', { name: '确认' }).click()
  expect(await page.evaluate(() => window.testShell.callsOf('exitApp').length)).toBe(1)
})

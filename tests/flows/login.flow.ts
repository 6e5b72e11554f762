/*
 * Covers the life of a login: first start, consent, login, logout, change of user, and an end that
 * the server declares. It also covers what the app does when a request, a screen or its stored
 * state fails. Replies are held back, aborted or replaced by routes in the browser, which the
 * tests lift again where the real back end has to answer afterwards.
 */
import { expect, it } from 'vitest'
import { logIn, PASSWORD, useClient } from './support/client'

const openPhone = useClient()

it('leads from the first start to the tabs, out and in again', async () => {
  const page = await openPhone()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  // Agreeing at the first start must not tick the box at the login, which asks for its own
  // consent.
  expect(await page.getByRole('checkbox').isChecked()).toBe(false)

  await page.getByPlaceholder('输入手机号码/账号').fill('owner')
  await page.getByPlaceholder('密码', { exact: true }).fill(PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  // The consent that the tap asked for lets it go on.
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await page.waitForURL(/#\/home/)

  for (const [tab, path] of [
    ['商品', 'goods'],
    ['生产', 'product'],
    ['统计', 'statistics'],
    ['基础', 'basis'],
    ['首页', 'home'],
  ]) {
    await page.getByRole('tab', { name: tab }).click()
    await page.waitForURL(new RegExp(`#/${path}`))
  }

  // The login has to outlast a reload; after the logout below, a reload must lead to the login
  // fields instead.
  await page.reload()
  await page.waitForURL(/#\/home/)

  await page.getByRole('tab', { name: '基础' }).click()
  await page.getByText('陈锦程').click()
  await page.getByText('退出登录').click()
  await page.waitForURL(/#\/login/)
  await page.reload()
  await page.getByPlaceholder('输入手机号码/账号').waitFor()
  await logIn(page, 'storekeeper')
})

it('shows the next user nothing of the former, however slowly the replies come', async () => {
  const page = await openPhone()
  const functions = page.locator('section', { hasText: '常用功能' })
  await logIn(page, 'owner')
  // Seeing the owner's button here gives its absence further down a meaning.
  await functions.getByRole('button', { name: '供应商对账' }).waitFor()
  await page.getByRole('tab', { name: '基础' }).click()
  await page.getByText('陈锦程').click()
  await page.getByText('退出登录').click()
  await page.waitForURL(/#\/login/)
  // Nor does a way back lead past the login.
  await page.goBack()
  await page.waitForURL(/#\/login/)

  // A gate for the replies: the promise takes over its resolve function at once, so answer()
  // releases each held request, and later ones pass straight through.
  let answer = () => {}
  const answers = new Promise<void>(resolve => (answer = resolve))
  await page.route('**/userConfig/**', route => answers.then(() => route.continue()))
  await logIn(page, 'worker')
  await functions.waitFor()
  // While the worker's configuration is held back, the section stands there without buttons.
  // Anything left over from the owner would be counted here.
  expect(await functions.getByRole('button').count()).toBe(0)
  answer()
  await functions.getByRole('button', { name: '扫菲报数' }).waitFor()
  expect(await functions.getByRole('button', { name: '供应商对账' }).count()).toBe(0)
})

it('offers to recover the password from the third failure on', async () => {
  const page = await openPhone()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await page.getByRole('checkbox').click()
  await page.getByPlaceholder('输入手机号码/账号').fill('owner')

  // Without a network nobody has judged the password.
  const logins = '**/account/login.ac'
  // An aborted request leaves the typed password in its field, whereas a refusal by the server
  // empties it.
  await page.route(logins, route => route.abort())
  await page.getByPlaceholder('密码', { exact: true }).fill('wrong 0')
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.getByText('网络异常，请检查重试').waitFor()
  await page.unroute(logins)
  expect(await page.getByPlaceholder('密码', { exact: true }).inputValue()).toBe('wrong 0')

  // The emptied field is the sign that a refusal has been dealt with. Without waiting for it, the
  // next password could be wiped out right after it was filled in.
  for (let attempt = 1; attempt <= 3; attempt++) {
    await page.getByPlaceholder('密码', { exact: true }).fill(`wrong ${attempt}`)
    await page.getByRole('button', { name: '登录', exact: true }).click()
    await expect.poll(() => page.getByPlaceholder('密码', { exact: true }).inputValue()).toBe('')
  }
  await page.getByRole('dialog').getByRole('button', { name: '找回密码' }).click()
  await page.waitForURL(/forgetPassword/)
})

it('ends the login once when the server says so, and keeps the phone usable', async () => {
  const page = await openPhone()
  await logIn(page, 'worker')
  const home = page.url()
  // What this start still asks for must not hear of the end: it is to meet the next one.
  await page.goto('about:blank')
  const ended = { status: 410, message: '登录已失效，请重新登录' }
  // From here each call to the admin API is told that the login has ended, until the route is
  // lifted for the new login.
  await page.route('**/api/admin/**', route => route.fulfill({ json: ended }))
  // The message goes by itself, on a busy machine before anybody would look for it.
  await page.addInitScript(message => {
    // The script runs before the page has a body, hence the optional access. Once the message has
    // been seen, told keeps it after it has left the screen.
    const read = () => document.body?.innerText.includes(message) && Object.assign(window, { told: message })
    new MutationObserver(read).observe(document, { childList: true, subtree: true, attributes: true })
  }, ended.message)
  await page.goto(home)
  await page.waitForURL(/#\/login/)
  await expect.poll(() => page.evaluate(() => Object(window).told)).toBe(ended.message)
  await page.unroute('**/api/admin/**')
  await logIn(page, 'worker')
})

it('offers to start anew when the network fails a screen', async () => {
  const page = await openPhone()
  await logIn(page, 'worker')
  const screen = '**/assets/Statistics-*.js'
  await page.route(screen, route => route.abort())
  await page.getByRole('tab', { name: '统计' }).click()
  // The block has to go before the button is tapped, so that the new start can fetch the screen.
  await page.unroute(screen)
  const reload = page.getByRole('button', { name: '重新加载' })
  // The wait for the load event is set up before the tap, for a load that finished earlier would
  // be missed.
  await Promise.all([page.waitForEvent('load'), reload.click()])
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
  await page.getByRole('tab', { name: '统计' }).click()
  await page.waitForURL(/#\/statistics/)
})

it('starts clean when what it stored cannot be read', async () => {
  // The text breaks off within an array, so parsing it as JSON fails. It is in place before the
  // app's own scripts run, and the app must greet the user as at a first start.
  const page = await openPhone(page => page.addInitScript(() => localStorage.setItem('vuex', '{"user":[1,')))
  await page.getByText('欢迎使用生产供应链系统').waitFor()
})

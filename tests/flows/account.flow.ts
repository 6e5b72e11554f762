/*
 * Drives the client through the life of an account: a forgotten password is replaced, and a new
 * company is registered, renamed and closed. The helpers stand in for the user's eyes, taking SMS
 * codes from the console log of the back end and the signs from the picture's source. Both tests
 * start on the login screen of a fresh client and log in from a second one, which shows that the
 * new password counts beyond the page that set it.
 */
import type { Page } from 'playwright-core'
import { expect, it, vi } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { drag } from './support/touch'

const openPhone = useClient()

const NEW_PASSWORD = 'Faden_2027'

/** The back end runs here too and logs each SMS. */
const log = vi.spyOn(console, 'info').mockImplementation(() => {})

/**
 * Waits until at least one SMS to the number is logged and gives the digits at the end of the
 * newest. An older code satisfies the wait too, so a caller who asks twice has to see the second
 * one confirmed first.
 */
async function smsTo(number: string) {
  const codes = () =>
    log.mock.calls.flatMap(([line]) => new RegExp(`SMS to ${number}.* (\\d+)$`).exec(String(line))?.[1] ?? [])
  await expect.poll(codes).not.toEqual([])
  return codes().at(-1) ?? ''
}

/** Reads the signs off the picture. */
async function readImage(page: Page) {
  // The picture is a data URL: what follows the comma is base64 of an SVG, in which each sign
  // stands right before a closing text tag. A picture without a source gives an empty string.
  const source = (await page.getByAltText('图片验证码').getAttribute('src')) ?? ''
  const drawing = atob(source.slice(source.indexOf(',') + 1))
  return Array.from(drawing.matchAll(/>(\w)<\/text>/g), ([, sign]) => sign).join('')
}

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

it('recovers a forgotten password', async () => {
  const phone = '13826170031'
  const page = await openPhone()
  await tap(page, '同意')
  await tap(page, '忘记密码')
  await page.getByPlaceholder('输入手机号码', { exact: true }).fill(phone)
  await page.getByPlaceholder('输入图片验证码').fill('?')
  const firstImage = await readImage(page)
  await tap(page, '获取短信验证码')
  await page.getByText('图片验证码不正确').waitFor()
  // A wrong answer brings a new picture. Reading before it has changed would give the signs of the
  // old one.
  await expect.poll(() => readImage(page), { timeout: 5000 }).not.toBe(firstImage)

  await page.getByPlaceholder('输入图片验证码').fill(await readImage(page))
  await tap(page, '获取短信验证码')
  await page.getByPlaceholder('输入短信验证码').fill(await smsTo(phone))
  await tap(page, '下一步')
  // Nine characters with both cases and digits, but no special sign, so it is refused;
  // `NEW_PASSWORD` differs by its underscore.
  await page.getByPlaceholder('输入新密码').fill('Faden2027')
  await tap(page, '开始使用')
  await page.getByText('请输入包含大小写字母、数字和特殊符号组合并至少8位的密码').waitFor()
  await tap(page, '确认')
  await page.getByPlaceholder('输入新密码').fill(NEW_PASSWORD)
  await tap(page, '开始使用')
  await page.waitForURL(/#\/home/)

  await logIn(await openPhone(), 'owner', NEW_PASSWORD)
})

/**
 * Starts from the login screen and leaves the form open after asking, so that the caller can wait
 * for either the confirmation or the slider.
 */
async function askForCode(page: Page, number: string) {
  await tap(page, '去注册')
  await tap(page, '+86')
  await page.getByPlaceholder('搜索国家和地区').fill('852')
  await page.getByText('+852').click()
  await page.getByPlaceholder('输入手机号码', { exact: true }).fill(number)
  await tap(page, '获取验证码')
}

it('registers a company that begins with its registrant alone', async () => {
  // 00, the region 852 and the number without its leading zero: 091234567 becomes 0085291234567.
  const account = '0085291234567'
  const page = await openPhone()
  await tap(page, '同意')
  await askForCode(page, '091234567')
  await page.getByText('验证码发送成功').waitFor()
  // Going to the login and back must not lose the number.
  await tap(page, '直接登录')
  await tap(page, '去注册')
  expect(await page.getByPlaceholder('输入手机号码', { exact: true }).inputValue()).toBe('091234567')

  // Whoever asks again has to show that he is no script.
  await page.reload()
  await askForCode(page, '091234567')
  await page.getByText('请按住滑块').waitFor()
  await drag(page.getByRole('slider'), { x: 100 })
  await drag(page.getByRole('slider'), { x: 300 })
  await page.getByText('验证码发送成功').waitFor()
  // Two codes for this account are logged by now; the confirmation above makes sure that the
  // newest is the second.
  await page.getByPlaceholder('请输入验证码').fill(await smsTo(account))
  await page.getByRole('checkbox').click()
  await page.getByRole('button', { name: '注册', exact: true }).dblclick()

  await page.getByPlaceholder('输入密码').fill(NEW_PASSWORD)
  // The double click must not send the code a second time and have it refused. `count()` does not
  // wait, so it comes after the password field has appeared.
  expect(await page.getByText('短信验证码不正确').count()).toBe(0)
  await tap(page, '完成')
  await page.getByText('请先选择行业属性').waitFor()
  await page.getByRole('radio', { name: '加工厂' }).click()
  await page.getByRole('radio', { name: '其他' }).click()
  await page.getByPlaceholder('行业名称2个字以上').fill('绣花')
  await tap(page, '完成')
  await page.getByText(`以后登录请用：${account}（00+区号+手机号）进行登录`).waitFor()
  await page.getByText('注册成功').waitFor()
  await tap(page, '确认')
  await page.getByPlaceholder('店铺名称').fill('锦绣坊')
  await page.getByPlaceholder('店铺联系人').fill('林绣')
  await tap(page, '完成')
  await page.waitForURL(/#\/home/)

  const other = await openPhone()
  await logIn(other, account, NEW_PASSWORD)
  await goTo(other, 'staffManagement')
  await other.getByText('林绣').waitFor()
  // Counted once the registrant's row is there, since an empty list that is still loading would
  // pass as well.
  expect(await other.getByText('王秀兰').count()).toBe(0)

  await goTo(other, 'accountInfo')
  await tap(other, '修改')
  await other.getByLabel('公司名称').fill('锦绣坊服饰')
  await tap(other, '保存')
  await other.getByRole('heading', { name: '锦绣坊服饰' }).waitFor()

  await tap(other, '注销账户')
  await tap(other, '确认注销')
  await other.waitForURL(/#\/login/)
  // The first phone was still logged in to the closed account and is sent to the login when it
  // reloads. The number can then be registered again.
  await page.reload()
  await page.waitForURL(/#\/login/)
  await askForCode(page, '091234567')
  await page.getByText('验证码发送成功').waitFor()
})

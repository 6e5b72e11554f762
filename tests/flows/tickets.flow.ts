/*
 * A worker's phone scans bundle tickets and an owner's phone shares the sheet of a cut as a PDF.
 * For the scans, the owner's page of order SC260313 supplies the ticket numbers, and a second
 * phone, with the test shell installed before its pages load, is fed them as codes. The sums on
 * that phone grow from scan to scan, so the steps depend on their order.
 */
import { expect, it } from 'vitest'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

it('credits each bundle that is scanned once, with exactly its pieces', async () => {
  const office = await openPhone()
  await logIn(office, 'owner')
  await goTo(office, 'processingFlow?ordersSn=SC260313')
  await office.getByRole('button', { name: '详细' }).last().click()
  // Cells of fourteen digits or more are taken for ticket numbers. The wait below is needed
  // because allInnerTexts takes what is there and does not wait.
  const numbers = office.locator('tbody td', { hasText: /^\d{14,}$/ })
  await numbers.first().waitFor()
  const tickets = await numbers.allInnerTexts()
  const [first, second, third, fourth, fifth] = tickets.map(sn => `https://tickets.example/ticket?sn=${sn}`)

  const phone = await openPhone(page => page.addInitScript<ShellSetup>(installShell, { platform: 'android' }))
  await logIn(phone, 'worker')
  await goTo(phone, 'scanCount')
  await phone.getByRole('button', { name: '扫一扫' }).click()
  await phone.getByText('正在加载摄像头，请稍后...').waitFor()
  await phone.getByRole('switch').last().click()

  // The text is handed over as an argument, since the callback runs in the page and cannot see the
  // variables of the test.
  const read = (text = '') => phone.evaluate(text => window.testShell.readCode(text), text)
  const sums = phone.getByRole('status').filter({ hasText: '累计登记' })
  // Six codes, three bundles: the repeated first, the number 1 and the second reading of the third
  // add nothing, while the line break after the third does no harm.
  for (const code of [first, second, first, 'https://tickets.example/ticket?sn=1', `${third}\r\n`, third])
    await read(code)
  await expect.poll(() => sums.innerText()).toMatch(/3\s*扎[^]*120\s*件/)
  // Other refusals are still to be read.
  await read('6901234567892')
  await phone.getByText('无法识别').waitFor()
  expect(await sums.innerText()).toMatch(/120\s*件/)

  // What the network has swallowed is told until it is scanned again.
  await phone.route(/scanTicketSnAutoCheckIn/, route => route.abort(), { times: 2 })
  // The route aborts two requests, which these two scans use up. The fourth then gets through when
  // it is read again, and the count falls from 2 to 1.
  for (const code of [fourth, fifth]) await read(code)
  await phone.getByText('2扎请重新扫码').waitFor()
  await read(fourth)
  await phone.getByText('1扎请重新扫码').waitFor()

  // Nobody has to scan a ticket anew to see what became of it.
  await phone.getByRole('button', { name: '退出扫码' }).click()
  await phone.getByRole('button', { name: '扫一扫' }).click()
  await phone.getByText('正在加载摄像头，请稍后...').waitFor()
  await read(second)
  await phone.getByText('2.上领').waitFor()
  await expect.poll(() => phone.getByText('王秀兰').count()).toBeGreaterThan(0)
})

it('draws the sheet of a cut with its tables, to send it on', async () => {
  const page = await openPhone(page => page.addInitScript<ShellSetup>(installShell, {}))
  await logIn(page, 'owner')
  await goTo(page, 'processingFlow?ordersSn=SC260313')
  await page.getByRole('button', { name: '详细' }).last().click()
  await page.getByRole('button', { name: '打印裁床单' }).click()
  await page.getByText('分享PDF').click()
  await page.getByText('裁床汇总').waitFor()
  // Names match by part unless exact is set, so 分享 would also fit a longer name such as 分享PDF.
  await page.getByRole('button', { name: '分享', exact: true }).click()
  await page.getByText('成功下载PDF').waitFor()
})

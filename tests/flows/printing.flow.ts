/*
 * Tests both ways of printing, through a cloud printer and through a Bluetooth printer near the
 * phone. In the first test an answer is lost, the repeat has to be confirmed, an offline printer
 * refuses, and the failed job is sent again from the log. In the second a launch link brings in
 * the order, and the test fails the template, the command and the connection in turn before one
 * print succeeds. The printer is tapped again after each failure without being chosen anew.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { COMPANY_ID } from '#backend/company'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

const close = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '确认' }).click()

it('prints a payment, asks before it does so twice, tells why a printer has refused it, and prints it again from the log', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await goTo(page, 'statistics/processingFactory/paymentOrder?businessSn=FK260331&supplierId=18')
  await page.getByRole('button', { name: '打印', exact: true }).click()

  await page.route(
    '**/cloudPrint/sendToPrinter.ac',
    async route => {
      // The server does receive the job and only its answer is lost. The next tap is therefore a
      // true repeat, which the app has to ask about.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await page.getByText('面辅料仓打印机').click()
  await page.getByText('网络异常，请检查重试').waitFor()
  await page.getByText('面辅料仓打印机').click()
  await page.getByText('再次提交', { exact: true }).click()
  await page.getByText('打印成功,请等待打印机打印！').waitFor()
  await close(page)
  await page.getByText('办公室打印机').click()
  await page.getByText('打印失败,请检查后重试！打印机已离线').waitFor()
  await close(page)

  await page.getByRole('button', { name: '云打印 任务' }).click()
  const failed = page.locator('article', { hasText: 'FK260331' }).filter({ hasText: '打印失败' })
  // The class [\s\S] also matches line breaks, which a plain dot would not.
  expect(await failed.first().innerText()).toMatch(/恒达辅料[\s\S]*4200/)
  await failed.getByRole('button', { name: '重新打印' }).first().click()
  await page.getByText('打印失败,请检查后重试！打印机已离线').waitFor()
})

it('hands care labels to the printer beside the phone as they come, and keeps the choice when that fails', async () => {
  const page = await openPhone(page => page.addInitScript<ShellSetup>(installShell, { platform: 'android' }))
  await logIn(page, 'owner')
  const order = { orderType: 'CARE_LABEL', id: 1, bundleSnList: [{ sn: 3, number: 20 }] }
  const link = `pages/index?name=cloudPrint&params=${encodeURI(JSON.stringify({ cid: COMPANY_ID, order }))}`
  await page.evaluate(link => window.testShell.launchFromWeChat(link), link)
  const printer = page.getByText('洗水唛打印机')

  await printer.click()
  await page.getByText('请先选择打印模板').waitFor()
  await page.getByText('打印模板', { exact: true }).click()
  await page.getByRole('button', { name: /洗水唛（成分/ }).click()

  const commands = '**/cloudPrint/getBarCodePrinterCommand.ac'
  // The refusal stands in the body; the HTTP status itself stays 200, the default of fulfill.
  await page.route(commands, route => route.fulfill({ json: { status: 400, message: '菲票已作废' } }), {
    times: 1,
  })
  await printer.click()
  await page.getByText('菲票已作废').waitFor()
  await page.evaluate(() => window.testShell.failNext('BluetoothPrinter.open'))
  await printer.click()
  await page.getByText('无法连接打印机，请确认打印机已开启并在手机附近').waitFor()

  // Listening starts before the tap, or a quick answer could be missed.
  const answered = page.waitForResponse(commands)
  await printer.click()
  const { data } = await (await answered).json()
  await page.getByText('打印成功').waitFor()
  const printed = await page.evaluate(() => window.testShell.callsOf('BluetoothPrinter.printInstructions'))
  // The printer must get the server's data unchanged.
  expect(printed).toEqual([[data, '1', '']])
  // Decoded, the commands end in PRINT 1,20, where 20 is the number from the bundle in the link.
  expect(Buffer.from(data.object.cmdContent, 'base64').toString()).toMatch(
    /洗水唛（成分\+尺码） 3"\r\nPRINT 1,20\r\n$/,
  )
})

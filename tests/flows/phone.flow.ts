import { expect, it } from 'vitest'
import { logIn, PASSWORD, useClient } from './support/client'
import { goTo } from './support/goTo'
import { withKeyboard } from './support/keyboard'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

/**
 * The setup must be in place before the page loads, so it is handed to openPhone and not applied
 * after the login.
 */
async function startOn(setup: ShellSetup) {
  const page = await openPhone(page => page.addInitScript(installShell, setup))
  await logIn(page, 'owner')
  return page
}

it('shows the terms inside the app, and reads the device only once they are accepted', async () => {
  const page = await openPhone(page => page.addInitScript<ShellSetup>(installShell, { platform: 'android' }))
  const calls = (name: string) => page.evaluate(name => window.testShell.callsOf(name), name)
  await page.getByRole('dialog').getByText('《赞多生产供应链管理服务条款》').click()
  // One call with the target _blank is expected; address and options may be any text.
  expect(await calls('InAppBrowser.open')).toEqual([[expect.any(String), '_blank', expect.any(String)]])

  const agree = page.getByRole('button', { name: '同意', exact: true })
  // This answers the dialog shown at the start. The login button asks once more, and the device
  // must stay unread until that second consent.
  await agree.click()
  await page.getByPlaceholder('输入手机号码/账号').fill('worker')
  await page.getByPlaceholder('密码', { exact: true }).fill(PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  expect(await calls('device.init')).toHaveLength(0)
  await agree.click()
  await page.waitForURL(/#\/home/)
  expect(await calls('device.init')).toHaveLength(1)
})

it('asks for the camera with its reason, and takes no for an answer', async () => {
  const page = await startOn({ platform: 'android', refused: ['CAMERA'] })
  // Queued before the first tap, and still unused after the refusal, so the second attempt gets
  // this code.
  await page.evaluate(() => window.testShell.nextScan('6901234567892'))

  await page.getByRole('button', { name: '扫码' }).click()
  await page.getByText(/^为了使用摄像头或从相册中选择图片进行识别条形码或二维码/).waitFor()
  await page.getByRole('button', { name: '不同意' }).click()
  await page.getByText('未获取相机和存储权限').waitFor()
  // Turning down the explanation must stop the app before it reaches the scanner.
  expect(await page.evaluate(() => window.testShell.callsOf('barcodeScanner.scan').length)).toBe(0)

  // A refusal is not final: the same button explains itself again.
  await page.getByRole('button', { name: '扫码' }).click()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  await page.waitForURL(/home\/search/)
})

it('offers a newer app on Android, and its store page on iOS', async () => {
  const android = await startOn({ platform: 'android', newestVersion: '7.0.0' })
  await android.getByRole('tab', { name: '基础' }).click()
  await android.getByText('检查更新').click()
  await android.getByRole('button', { name: '立即更新' }).click()
  expect(await android.evaluate(() => window.testShell.callsOf('updateApp.startUpdate').length)).toBe(1)

  const ios = await openPhone(async page => {
    await page.addInitScript<ShellSetup>(installShell, { platform: 'ios' })
    // The iOS client learns of the newer version from this answer, so the route is set up before
    // the page loads.
    const newest = [{ ios_online_version: '7.0.0', ios_store_url: 'https://store.example/app' }]
    await page.route('**/version.json*', route => route.fulfill({ json: newest }))
  })
  await logIn(ios, 'owner')
  await ios.getByRole('tab', { name: '基础' }).click()
  await ios.getByText('检查更新').click()
  // The call may come some time after the tap, hence the poll. The target is _system here, unlike
  // the terms, which open with _blank.
  await expect
    .poll(() => ios.evaluate(() => window.testShell.callsOf('InAppBrowser.open')))
    .toEqual([['https://store.example/app', '_system']])
})

it('searches for what the camera has read', async () => {
  const page = await startOn({ platform: 'android' })
  const popup = page.locator('.van-popup--right:visible').last()
  await goTo(page, 'sysConfig')
  await page.getByText('库位管理').click()
  await popup.getByRole('button', { name: '新增' }).click()
  await popup.getByRole('button', { name: /^添加/ }).click()
  await page.evaluate(() => window.testShell.nextScan('圆领T恤'))
  await popup.getByRole('button', { name: '扫码' }).click()
  await expect.poll(() => popup.getByRole('searchbox').inputValue()).toBe('圆领T恤')
  await popup.getByText('女装圆领T恤').first().waitFor()
})

it('saves no invitation whose code cannot be drawn', async () => {
  const page = await startOn({ platform: 'android' })
  // The header admits a different origin, so the browser does not let the page read the picture's
  // pixels, which a file made from it would need.
  const code = {
    headers: { 'access-control-allow-origin': 'https://other.example' },
    contentType: 'image/svg+xml',
    body: '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" />',
  }
  await page.route('https://codes.example/*', route => route.fulfill(code))
  await page.route('**/getSupplierQrCodeTicket*', route =>
    route.fulfill({ json: { status: 200, data: { qrCodeUrl: 'https://codes.example/1.svg' } } }),
  )
  await goTo(page, 'supplierManagement')
  await page.getByText('永利制衣厂').click()
  await page.getByText('邀请绑定').click()
  await page.getByRole('button', { name: '下载图片' }).click()
  await page.getByText('生成图片失败').waitFor()
  // The message alone is not enough: nothing may have been handed to the gallery either.
  expect(await page.evaluate(() => window.testShell.callsOf('base64ToGallery'))).toEqual([])
})

it('counts up the line under the finger as the keyboard goes', async () => {
  const page = await openPhone()
  await logIn(page, 'owner')
  await goTo(page, 'material/addFinishTransferOrder')
  await page.getByText('调入仓库').tap()
  await page.getByText('电商发货仓').tap()
  await page.getByRole('button', { name: '添加商品' }).tap()
  await page.getByText('女装弹力小脚牛仔裤').first().tap()
  const fields = page.locator('.van-popup:visible input.keyboard-fix-input')
  await fields.nth(3).waitFor()
  await withKeyboard(page)

  await fields.nth(2).tap()
  await page.keyboard.type('7')
  // The keyboard has come up, and the line with it.
  await page.waitForTimeout(700)
  // Measured once, after the movement has ended. All five taps hit this same point, though the
  // keyboard goes away meanwhile, so the line must not slip from under the finger.
  const next = await page.locator('.van-popup:visible').getByLabel('增加').nth(3).boundingBox()
  for (let tap = 0; tap < 5; tap++) {
    await page.touchscreen.tap((next?.x ?? 0) + 10, (next?.y ?? 0) + 10)
    await page.waitForTimeout(250)
  }
  // The third line keeps its 7, and five taps on the fourth make 5; a tap that landed elsewhere
  // would change one of the two.
  expect([await fields.nth(2).inputValue(), await fields.nth(3).inputValue()]).toEqual(['7', '5'])
})

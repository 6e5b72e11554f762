/*
 * Drives the plugin proxy, mostly through scanCode, against a simulated shell and then in a plain
 * browser. A test queues scans, failures or held answers first, then starts the call and checks
 * its result, the recorded calls and the text on the page. Messages and dialogs appear a moment
 * later, so the tests let the page settle before reading or tapping.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { pluginProxy } from './pluginProxy'
import { scanCode } from '../scanner'
import { freshOverlays, installShell, settled, tap } from '../testing'

beforeEach(freshOverlays)

describe('in the shell', () => {
  afterEach(() => window.testShell.remove())

  it('scans at once when the permissions are granted, and on iOS without asking for them', async () => {
    installShell()
    window.testShell.nextScan('SC0001')
    expect(await scanCode()).toBe('SC0001')
    // No second scan was queued, so this one ends without a code and shows the given hint.
    expect(await scanCode('未识别到条码'), 'backed out').toBeUndefined()
    await settled()
    expect(document.body.textContent).toContain('未识别到条码')
    window.testShell.remove()

    installShell({ platform: 'ios', refused: ['CAMERA'] })
    window.testShell.nextScan('SC0002')
    expect(await scanCode()).toBe('SC0002')
  })

  it('opens the camera once for two taps, and tells why it fails', async () => {
    installShell()
    window.testShell.failNext('barcodeScanner.scan', { message: '相机被占用' })
    // The first scan fails and the second finds the user already away, so it never reaches the
    // plugin; both give undefined.
    expect(await Promise.all([scanCode(), scanCode()])).toEqual([undefined, undefined])
    expect(window.testShell.callsOf('barcodeScanner.scan')).toHaveLength(1)
    await settled()
    expect(document.body.textContent).toContain('相机被占用')
  })

  it('reads on after a scan that is answered too late', async () => {
    installShell()
    // Installed before the scan, so that the wait for the returning tap runs on the simulated
    // clock.
    vi.useFakeTimers()
    window.testShell.nextScan('SC0004')
    window.testShell.nextScan('SC0005')
    window.testShell.holdNext('barcodeScanner.scan')
    const unanswered = scanCode()
    // Taps count as a return only after 2000 ms, so 3000 makes the click below end the first
    // visit.
    await vi.advanceTimersByTimeAsync(3000)
    document.body.click()
    expect(await unanswered).toBeUndefined()

    const next = scanCode()
    // The answer to the first scan arrives during the second. It must neither settle the second
    // nor end its visit.
    window.testShell.answerLate()
    await vi.advanceTimersByTimeAsync(1)
    vi.useRealTimers()
    expect(await next).toBe('SC0005')
  })

  it.each([
    ['同意', 'SC0003', 1, ''],
    ['不同意', undefined, 0, '未获取相机和存储权限'],
  ])('explains a missing permission, and on %s reads %s', async (button, code, scans, told) => {
    installShell({ refused: ['CAMERA'] })
    window.testShell.nextScan('SC0003')
    const read = scanCode()
    await settled()
    expect(document.body.textContent).toContain('为了使用摄像头或从相册中选择图片进行识别条形码或二维码')
    tap(button)
    expect(await read).toBe(code)
    await settled()
    expect(window.testShell.callsOf('barcodeScanner.scan')).toHaveLength(scans)
    expect(document.body.textContent).toContain(told)
  })

  it('needs no storage permission to share a single file', async () => {
    installShell({ refused: ['WRITE_EXTERNAL_STORAGE'] })
    // One file skips the permission and is shared at once; two files wait behind the question, so
    // only the first call is recorded.
    for (const files of [['a.jpg'], ['a.jpg', 'b.jpg']]) {
      pluginProxy.socialsharing('shareWithOptions', { files }, vi.fn(), vi.fn())
    }
    await settled()
    expect(window.testShell.callsOf('socialsharing.shareWithOptions')).toEqual([[{ files: ['a.jpg'] }]])
    tap('不同意')
  })
})

describe('in a browser', () => {
  it('tells that the app is needed, unless the caller keeps it quiet', async () => {
    const run = vi.fn()
    // The notice is only scheduled by the call, which leaves error time to cancel it when quiet is
    // set.
    pluginProxy.barcodeScanner('scan', vi.fn()).error(run, true)
    expect(run).toHaveBeenCalledOnce()
    await settled()
    expect(document.body.textContent).not.toContain('此功能需要在App中才能使用')

    expect(await scanCode()).toBeUndefined()
    await settled()
    expect(document.body.textContent).toContain('此功能需要在App中才能使用')
  })

  it('copies through the page', () => {
    // Copying succeeds only if the text is in a textarea on the page at that moment.
    document.execCommand = vi.fn(() => document.querySelector('textarea')?.value === '连衣裙、A001')
    const copied = vi.fn()
    const run = vi.fn()
    pluginProxy.clipboard('copy', '连衣裙、A001', copied).error(run)
    expect(copied).toHaveBeenCalledOnce()
    expect(run).not.toHaveBeenCalled()
  })
})

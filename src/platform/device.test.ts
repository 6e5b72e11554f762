/*
 * Runs the device helpers, the permission check and the launch from WeChat against a simulated
 * shell or a faked user agent. Each test starts with fresh overlays and ends with its shell
 * removed and its mocks restored.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getAndroidMajorVersion, setStatusBarBgColorByHex } from './device'
import { launchFromWeChat, openLinksWith } from './launchFromWeChat'
import { checkPermissions } from './permission'
import { freshOverlays, installShell, settled, type ShellSetup } from './testing'

beforeEach(freshOverlays)
afterEach(() => {
  // Optional, since the user agent cases install no shell of their own.
  window.testShell?.remove()
  vi.restoreAllMocks()
})

it('names the permission that is missing', async () => {
  installShell({ refused: ['ACCESS_FINE_LOCATION'] })
  await expect(checkPermissions(['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'])).rejects.toThrow(
    '未授权精准定位权限，请在设置中打开精准定位权限',
  )
})

// The number serves twice: as the count of status bar calls, and as 1 when the permission check
// rejects or 0 when it passes.
it.each<[ShellSetup['platform'], number]>([
  ['android', 1],
  ['ios', 0],
  ['harmony', 0],
])(
  'colours the status bar on %s %i times, and asks for permissions only on Android',
  async (platform, times) => {
    installShell({ platform, refused: ['CAMERA'] })
    setStatusBarBgColorByHex()
    expect(window.testShell.callsOf('StatusBar')).toHaveLength(times)
    const refused = await checkPermissions(['CAMERA']).then(
      () => 0,
      () => 1,
    )
    expect(refused).toBe(times)
  },
)

// The iPhone agent has a version too, but no "android " before it, so the result is undefined.
it.each([
  ['Mozilla/5.0 (Linux; Android 10; V1934A)', 10],
  ['Mozilla/5.0 (Linux; U; Android 4.4.2; zh-cn)', 4],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 13_4 like Mac OS X)', undefined],
])('reads the version of %s', (agent, version) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  expect(getAndroidMajorVersion()).toBe(version)
})

it('opens what the mini program asks for, each request once', async () => {
  const enter = vi.fn()
  openLinksWith(enter)
  installShell({ platform: 'ios', launchLink: 'zerare://open?name=todoDetail&params=菲' })
  launchFromWeChat()
  await settled()
  // The second call finds the same launch link, and the handler must still have run only once.
  launchFromWeChat()
  await settled()
  expect(enter.mock.calls).toEqual([['zerare://open?name=todoDetail&params=菲']])

  window.testShell.launchFromWeChat('?name=home')
  expect(enter).toHaveBeenCalledTimes(2)
  expect(enter).toHaveBeenLastCalledWith('?name=home')
})

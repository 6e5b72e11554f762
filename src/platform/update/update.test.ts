/*
 * Runs the update checks against a simulated shell and compares the native calls it records with
 * what the user should get. Each test installs a shell with its own setup, and the deployment key
 * comes from a mocked request. Time is faked, so work that waits on timers has to go through
 * outcome, which moves the clock until the promise settles.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { axios, http } from '@/api/transport'
import { freshOverlays, installShell, type ShellSetup } from '../testing'
import { checkAppUpdate } from './checkAppUpdate'
import { checkHotUpdatePackage, silentHotUpdateCheck } from './hotUpdate'

beforeEach(() => {
  freshOverlays()
  vi.useFakeTimers()
  // The case without a publisher key logs an error on purpose; this keeps it out of the test
  // output.
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(http, 'request').mockResolvedValue({
    headers: {},
    data: { statusCode: 1, object: { deploymentKey: 'key of this phone' } },
  })
  connectQuietly()
})
afterEach(() => {
  vi.restoreAllMocks()
  window.testShell?.remove()
})

/** Lets time pass until the work is done, and what follows from it. */
async function outcome<Value>(work: Promise<Value>) {
  const state = { done: false }
  const finished = work.finally(() => (state.done = true))
  // Fetching the deployment key alone pauses for 800 ms, so a plain await would never return under
  // the fake clock.
  while (!state.done) await vi.advanceTimersByTimeAsync(100)
  // Leaves room for the 300 ms by which iOS delays its progress text.
  await vi.advanceTimersByTimeAsync(400)
  return finished
}

async function check(setup: ShellSetup, quiet = false) {
  installShell(setup)
  const newerApp = await outcome(checkAppUpdate({ quiet }))
  return { newerApp, ...window.testShell }
}

const NOTHING_NEW = ['应用版本已是最新！', 'long', 'bottom']

describe('on Android', () => {
  it('offers a newer app and leaves the web code alone', async () => {
    const { newerApp, callsOf } = await check({ newestVersion: '6.27.1', hotUpdate: 'genuine' })
    expect(newerApp?.updateContent).toHaveLength(2)
    newerApp?.start()
    expect(callsOf('updateApp.startUpdate')).toHaveLength(1)
    expect(callsOf('hotUpdate.sync')).toHaveLength(0)
  })

  it('installs new web code and restarts with it', async () => {
    const { callsOf } = await check({ hotUpdate: 'genuine' })
    expect(callsOf('hotUpdate.sync')[0]).toMatchObject([
      { installMode: 1, deploymentKey: 'key of this phone', updateDialog: { updateTitle: '版本更新' } },
    ])
    // Only the halfway report reaches the bar as a number; the complete one dismisses it instead,
    // hence the single dismissal below.
    expect(callsOf('progressBar.setProgress')).toEqual([[50]])
    expect(callsOf('progressBar.dismiss')).toHaveLength(1)
    expect(callsOf('alert')).toEqual([['增量更新安装完成，重启应用生效', '提示', '确定']])
    expect(callsOf('hotUpdate.restartApplication')).toHaveLength(1)
  })

  // The number is how often sync is called. A forged package still costs one call, as it is
  // refused during the sync, while a missing publisher key stops the update before it.
  it.each<[string, ShellSetup, number]>([
    ['nothing waits', {}, 1],
    ['the package is forged', { hotUpdate: 'forged' }, 1],
    ['no key could prove a forgery', { hotUpdate: 'genuine', withoutPublisherKey: true }, 0],
  ])('installs nothing when %s', async (_, setup, syncs) => {
    const { callsOf } = await check(setup)
    expect(callsOf('hotUpdate.sync')).toHaveLength(syncs)
    expect(callsOf('hotUpdate.restartApplication')).toHaveLength(0)
    expect(callsOf('toast.show')).toEqual([NOTHING_NEW])
    window.testShell.remove()
    // The same setup run quietly must not mention that nothing is new.
    expect((await check(setup, true)).callsOf('toast.show')).toEqual([])
  })

  it('asks for storage access when the version file needs it', async () => {
    installShell()
    // The reason has to be a string that contains "Permission denied", or the general failure text
    // would appear.
    window.testShell.failNext('updateApp.getServerVerInfo', 'open failed: Permission denied')
    await outcome(checkAppUpdate())
    expect(window.testShell.callsOf('toast.show')[0]?.[0]).toContain('请检查并打开存储权限')
  })
})

describe('on iOS', () => {
  // 6.28.0 counts as newer, so the store page opens and no sync starts; 6.27.0 does not, so
  // nothing opens and the web code is synced.
  it.each([
    ['6.28.0', ['https://apps.example.com/scm', '_system'], 0],
    ['6.27.0', undefined, 1],
  ])('with %s in the store', async (ios_online_version, opened, syncs) => {
    const versions = [{ ios_online_version, ios_store_url: 'https://apps.example.com/scm' }]
    vi.spyOn(axios, 'get').mockResolvedValue({ status: 200, data: versions })
    const { callsOf } = await check({ platform: 'ios', hotUpdate: 'genuine' })
    expect(callsOf('InAppBrowser.open')[0]).toEqual(opened)
    expect(callsOf('hotUpdate.sync')).toHaveLength(syncs)
    // No megabyte text is expected: by the time its delay is over, the status has moved on from
    // downloading.
    const labels = callsOf('progressIndicator.show').flat()
    expect(labels).toEqual(syncs ? ['下载增量更新...', '安装更新中...'] : [])
  })
})

it.each([
  ['genuine', 0],
  [undefined, 1],
] as const)(
  'with %s web code waiting, confirms the running one %i times and says nothing',
  async (hotUpdate, times) => {
    installShell({ hotUpdate })
    // Left pending on purpose, so both checks run side by side while the next line moves the
    // clock.
    const waiting = outcome(checkHotUpdatePackage())
    await outcome(silentHotUpdateCheck())
    expect(await waiting).toEqual(hotUpdate ? {} : null)
    // A waiting package must leave the running one unconfirmed; only an empty answer confirms it.
    expect(window.testShell.callsOf('hotUpdate.notifyApplicationReady')).toHaveLength(times)
    expect(window.testShell.callsOf('toast.show')).toHaveLength(0)
  },
)

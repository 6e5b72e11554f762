/*
 * Checks which plugin call an address ends in, using the calls recorded by the installed shell.
 * The first table covers the arguments of `openLink`; the second sets the store's rules and
 * follows `openExternalLink` to either the browser or another app. The last tests cover an app
 * that fails to start and the cleaning of file names.
 */
import { afterEach, describe, expect, it } from 'vitest'
import { usePrinterStore, type StartAppRule } from '@/store/printer'
import { openExternalLink } from './externalLink'
import { excludeSpecial } from './files/fileNames'
import { openLink } from './openLink'
import { installShell, settled, type ShellSetup } from './testing'

afterEach(() => window.testShell.remove())

describe('openLink', () => {
  it.each<[ShellSetup['platform'], Parameters<typeof openLink>, unknown[]]>([
    ['ios', ['https://a.cn'], ['https://a.cn', '_system']],
    [
      'android',
      ['https://a.cn', true],
      ['https://a.cn', '_blank', 'location=yes,zoom=no,toolbarposition=top'],
    ],
    [
      'ios',
      ['https://a.cn', true, { toolbarcolor: '#ffffff', isdefaultgobackbutton: true }],
      ['https://a.cn', '_blank', expect.stringMatching(/,toolbarcolor=#ffffff,isdefaultgobackbutton=yes$/)],
    ],
  ])('on %s opens %j', (platform, link, opened) => {
    installShell({ platform })
    // An empty address must open nothing: the expectation below allows exactly one call, the one
    // for `link`.
    openLink('')
    openLink(...link)
    expect(window.testShell.callsOf('InAppBrowser.open')).toEqual([opened])
  })
})

const shop = 'https://shop.taobao.com/a?b=1'
/**
 * The fields come last, so a case could replace `containsString` too.
 */
const rule = (fields: StartAppRule) => [{ containsString: 'taobao', ...fields }]

describe('openExternalLink', () => {
  it.each<[string, ShellSetup['platform'], StartAppRule[], string, unknown]>([
    ['no rule', 'android', [], 'InAppBrowser.open', shop],
    [
      'a rule for others',
      'android',
      [{ containsString: 'jd.com', component: 'x' }],
      'InAppBrowser.open',
      shop,
    ],
    [
      'a new address',
      'ios',
      rule({ newUrl: 'https://go?u=' }),
      'InAppBrowser.open',
      'https://go?u=' + encodeURIComponent(shop),
    ],
    ['another kind of app', 'ios', rule({ appType: 'jd', component: 'jd://' }), 'InAppBrowser.open', shop],
    [
      'an app on iOS',
      'ios',
      rule({ appType: 'taobao', component: 'taobao://' }),
      'startApp.start',
      'taobao://shop.taobao.com/a?b=1',
    ],
    [
      'an app on Android',
      'android',
      rule({ component: 'com.taobao/.Main' }),
      'startApp.start',
      expect.objectContaining({ uri: shop, component: 'com.taobao/.Main' }),
    ],
  ])('with %s', (_, platform, rules, call, target) => {
    installShell({ platform })
    usePrinterStore().startAppRule = rules
    openExternalLink(shop)
    // Without such a call this is `undefined`, which matches no expected target.
    expect(window.testShell.callsOf(call)[0]?.[0]).toEqual(target)
  })

  it('falls back to the browser when the app does not start', async () => {
    installShell()
    usePrinterStore().startAppRule = rule({ component: 'com.taobao/.Main' })
    // The failure reaches the error callback of `start`, which opens the unchanged address with
    // `_system`.
    window.testShell.failNext('startApp.start')
    openExternalLink(shop)
    await settled()
    expect(window.testShell.callsOf('InAppBrowser.open')).toEqual([[shop, '_system']])
  })
})

it('makes a file name of a text', () => {
  installShell()
  // The slash, colon, line break and question mark go; the hyphen and the dot stay.
  expect(excludeSpecial('菲娅/服饰:\n2024-裁床单?.pdf')).toBe('菲娅服饰2024-裁床单.pdf')
})

import { isIOS } from './device'
import { offerEnterRoute, onShellEvent, shell } from './shell/shell'

const LAUNCH_RECORD = 'launchFromWX'

let enterRoute: (link: string) => void = () => {}
let listening = false

/** Links come from push messages, from shares and from the mini program; `enter` checks them. */
export function openLinksWith(enter: (link: string) => void) {
  enterRoute = enter
  offerEnterRoute(link => enter(String(link)))
}

const ignore = (error: unknown) => console.warn('The launch by WeChat could not be read', error)

/** The link in `extinfo`; nothing when there is none. */
function linkOf(extinfo: unknown) {
  if (typeof extinfo !== 'string') return ''
  const bytes = Uint8Array.from(atob(extinfo), letter => letter.charCodeAt(0))
  return new TextDecoder().decode(bytes)
}

/** Opens what the mini program asked for when it started the app on iOS; each request once. */
async function openLaunchRecord() {
  const preferences = shell.sharedPreferences
  if (!isIOS() || !preferences) return
  const record = await new Promise<string>((resolve, reject) =>
    preferences.getString(LAUNCH_RECORD, '{}', resolve, reject),
  )
  const link = linkOf((JSON.parse(record) as { extinfo?: unknown }).extinfo)
  if (!link) return
  await new Promise((resolve, reject) => preferences.del(LAUNCH_RECORD, resolve, reject))
  enterRoute(link)
}

function openLaunchEvent({ extinfo }: { extinfo?: unknown }) {
  try {
    const link = linkOf(extinfo)
    if (link) enterRoute(link)
  } catch (error) {
    ignore(error)
  }
}

/** Opens the screen that the WeChat mini program has asked for, now and whenever it asks again. */
export async function launchFromWeChat() {
  const { wechat } = shell
  if (!wechat) return
  try {
    if (!(await new Promise((resolve, reject) => wechat.isInstalled(resolve, reject)))) return
    if (!listening) onShellEvent('wechat.launchFromWX', openLaunchEvent)
    listening = true
    await openLaunchRecord()
  } catch (error) {
    ignore(error)
  }
}

/*
 * Answers questions about the device and passes a few commands to the shell. The platform the
 * shell reports decides; the user agent is consulted only while there is none.
 */
import { appRuntime } from './appRuntime'
import { shell } from './shell/shell'

const userAgent = () => navigator.userAgent.toLowerCase()

export function isAndroid(): boolean {
  return shell.platformId === undefined ? /android|adr/.test(userAgent()) : shell.platformId === 'android'
}

export function isIOS(): boolean {
  return shell.platformId === undefined
    ? /ios|iphone|ipad|ipod/.test(userAgent())
    : shell.platformId === 'ios'
}

export function deviceUuid(): string | undefined {
  return shell.device?.uuid
}

/** The major version; nothing on other systems. */
export function getAndroidMajorVersion(): number | undefined {
  // For "android 4.4.2" this captures "4.4.2", and parseInt stops at the first dot, giving 4.
  const version = /android ([\d._]+)/.exec(userAgent())?.[1]
  return version === undefined ? undefined : parseInt(version, 10)
}

/** The shop that the Android app was made for; empty elsewhere. */
export function getAndroidChannel(): Promise<string> {
  return new Promise(resolve => {
    const { updateApp } = shell
    // A failed lookup resolves to an empty string as well, so callers need no separate error path
    // for it.
    if (isAndroid() && updateApp) updateApp.getMetaData('UMENG_CHANNEL', resolve, () => resolve(''))
    else resolve('')
  })
}

export function exitApp() {
  if (appRuntime.deviceready) shell.app?.exitApp?.()
}

export function setStatusBarBgColorByHex(colour = '#007CFF') {
  if (isAndroid()) shell.statusBar?.backgroundColorByHexString(colour)
}

import { showFailToast } from 'vant'
import { appRuntime } from './appRuntime'
import { shell } from './shell'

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
  const version = /android ([\d._]+)/.exec(userAgent())?.[1]
  return version === undefined ? undefined : parseInt(version, 10)
}

/** The shop that the Android app was made for; empty elsewhere. */
export function getAndroidChannel(): Promise<string> {
  return new Promise(resolve => {
    const { updateApp } = shell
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

const PERMISSION_NAMES = {
  CAMERA: '相机',
  WRITE_EXTERNAL_STORAGE: '存储',
  ACCESS_COARSE_LOCATION: '粗略定位',
  ACCESS_FINE_LOCATION: '精准定位',
  READ_CONTACTS: '通讯录',
}

export type PermissionKey = keyof typeof PERMISSION_NAMES

/** Rejects when one is not granted; asks the user nothing. */
export async function checkPermissions(keys: PermissionKey[]): Promise<void> {
  if (!isAndroid()) return
  const { permissions } = shell
  if (!permissions || keys.length === 0) {
    showFailToast('未找到插件，请重试')
    throw new Error('未找到插件，请重试')
  }
  await Promise.all(
    keys.map(
      key =>
        new Promise<void>((resolve, reject) => {
          const name = PERMISSION_NAMES[key]
          const refuse = () => reject(new Error(`未授权${name}权限，请在设置中打开${name}权限`))
          permissions.checkPermission(
            `android.permission.${key}`,
            ({ hasPermission }) => (hasPermission ? resolve() : refuse()),
            refuse,
          )
        }),
    ),
  )
}

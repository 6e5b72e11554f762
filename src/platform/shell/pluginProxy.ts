import { showFailToast } from 'vant'
import { APP_ONLY, browserEnvPlugins } from './browserPlugins'
import { askForPermission, type PermissionKey, type PermissionQuestion } from '../permission'
import { shell } from './shell'

interface PermissionSpec extends PermissionQuestion {
  /** True for a call that needs none of them. */
  skip?: (method: string, args: readonly unknown[]) => boolean
}

interface Entry {
  plugin: () => object | undefined
  permission?: PermissionSpec
}

const CAMERA_AND_STORAGE: PermissionKey[] = ['CAMERA', 'WRITE_EXTERNAL_STORAGE']
const STORAGE: PermissionKey[] = ['WRITE_EXTERNAL_STORAGE']

const scanning: PermissionSpec = {
  list: CAMERA_AND_STORAGE,
  tips: '为了使用摄像头或从相册中选择图片进行识别条形码或二维码，请同意我们获取相机和存储权限',
  errTips: '未获取相机和存储权限',
}

function sharesOneFile(method: string, [options]: readonly unknown[]) {
  const files = (options as { files?: unknown } | undefined)?.files
  return method === 'shareWithOptions' && Array.isArray(files) && files.length === 1
}

const entries = {
  toast: { plugin: () => shell.toast },
  datePicker: { plugin: () => shell.datePicker },
  barcodeScanner: { plugin: () => shell.barcodeScanner, permission: scanning },
  ImagePicker: {
    plugin: () => shell.imagePicker,
    permission: {
      list: CAMERA_AND_STORAGE,
      tips: '为了能使用手机拍照或选择图片上传，请同意我们获取拍照和存储权限',
      errTips: '未获取拍照和存储权限',
    },
  },
  cameraService: { plugin: () => shell.camera },
  clipboard: { plugin: () => shell.clipboard },
  contacts: {
    plugin: () => shell.contacts,
    permission: {
      list: ['READ_CONTACTS'],
      tips: '为了能在app中读取手机通讯录联系人，请同意我们获取通讯录联系人权限',
      errTips: '未获取通讯录联系人权限',
    },
  },
  socialsharing: {
    plugin: () => shell.socialSharing,
    permission: {
      list: STORAGE,
      tips: '为了能成功分享一张或多张图片，请同意我们获取存储权限',
      errTips: '分享失败',
      skip: sharesOneFile,
    },
  },
  wechat: {
    plugin: () => shell.wechat,
    permission: {
      list: STORAGE,
      tips: '为了能成功分享图片或者分享小程序到微信，请同意我们获取存储权限',
      errTips: '分享失败',
    },
  },
  qqShare: { plugin: () => shell.qq },
  scanner: { plugin: () => shell.scanner },
  saveImageToAlbum: {
    plugin: () => shell.imageAlbum,
    permission: {
      list: STORAGE,
      tips: '为了能成功保存图片文件，请同意我们获取存储权限',
      errTips: '保存图片文件失败',
    },
  },
  MediaScannerPlugin: { plugin: () => shell.mediaScanner },
  base64ToGallery: {
    plugin: () => shell.base64ToGallery,
    permission: {
      list: STORAGE,
      tips: '为了保存图片文件，请同意我们获取存储权限',
      errTips: '保存图片文件失败',
    },
  },
  backgroundMode: { plugin: () => shell.backgroundMode },
  media: { plugin: () => shell.media },
  ZandoroQrcodeScan: {
    plugin: () => shell.qrcodeScan,
    // Taking the camera picture away again needs no permission.
    permission: { ...scanning, skip: method => method === 'hideScan' },
  },
} satisfies Record<string, Entry>

type PluginName = keyof typeof entries
type Plugin<Name extends PluginName> = NonNullable<ReturnType<(typeof entries)[Name]['plugin']>>
type Callable = (...args: never[]) => unknown

/** An empty method calls the plugin itself. */
type Method<P> = P extends Callable ? '' : Extract<keyof P, string>
type Arguments<P, M> = P extends Callable
  ? Parameters<P>
  : M extends keyof P
    ? Parameters<Extract<P[M], Callable>>
    : never

export interface PluginCall {
  /**
   * `run` runs at once when there is no shell to serve the call; `quiet` keeps the user from being told so.
   */
  error(run?: () => void, quiet?: boolean): void
  /** Whether the plugin was reached; false also when the user declined the permissions. */
  reached: Promise<boolean>
}

type PluginProxy = {
  [Name in PluginName]: <M extends Method<Plugin<Name>>>(
    method: M,
    ...args: Arguments<Plugin<Name>, M>
  ) => PluginCall
}

let notice: ReturnType<typeof setTimeout> | undefined

function unserved(tell: () => void): PluginCall {
  clearTimeout(notice)
  notice = setTimeout(tell)
  return {
    error(run, quiet) {
      if (quiet) clearTimeout(notice)
      run?.()
    },
    reached: Promise.resolve(false),
  }
}

const served = (reached: Promise<boolean>): PluginCall => ({ error: () => {}, reached })

function callInBrowser(key: string, args: unknown[]): PluginCall {
  const { toast, clipboard } = browserEnvPlugins
  if (key === 'toast.show') toast(...(args as Parameters<typeof toast>))
  else if (key === 'clipboard.copy') clipboard(...(args as Parameters<typeof clipboard>))
  else if (key !== 'toast.hide') return unserved(() => toast(APP_ONLY))
  return served(Promise.resolve(true))
}

function call(name: PluginName, method: string, args: unknown[]): PluginCall {
  if (!shell.present) return callInBrowser(method ? `${name}.${method}` : name, args)

  const { plugin, permission }: Entry = entries[name]
  const target = plugin()
  const operation: unknown = method ? target && Reflect.get(target, method) : target
  if (typeof operation !== 'function') return unserved(() => showFailToast('未找到插件，请重试'))

  const start = () => {
    Reflect.apply(operation, target, args)
    return true
  }
  if (!permission || permission.skip?.(method, args)) return served(Promise.resolve(start()))
  return served(askForPermission(permission).then(may => may && start()))
}

/** Plugins give a text, a record with a message, or nothing. */
function errorOf(reason: unknown) {
  const text = typeof reason === 'string' ? reason : (Object(reason) as { message?: unknown }).message
  return new Error(typeof text === 'string' ? text : '', { cause: reason })
}

/** The answer of a plugin that takes callbacks; nothing when it was not reached. */
export function answerOf<Answer>(
  call: (resolve: (answer: Answer) => void, reject: (reason?: unknown) => void) => PluginCall,
) {
  return new Promise<Answer | undefined>((resolve, reject) => {
    const { reached } = call(resolve, reason => reject(errorOf(reason)))
    void reached.then(isReached => isReached || resolve(undefined))
  })
}

const names = Object.keys(entries) as PluginName[]

/** The shell's plugins: asks for the permissions that one needs, and tells the user when there is no shell. */
export const pluginProxy = Object.fromEntries(
  names.map(name => [name, (method: string, ...args: unknown[]) => call(name, method, args)]),
) as unknown as PluginProxy

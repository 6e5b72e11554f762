import { showFailToast } from 'vant'
import { pause } from '@/common/pause'
import { APP_ONLY, browserEnvPlugins } from './browserPlugins'
import { askForPermission, type PermissionKey, type PermissionQuestion } from '../permission'
import { leavePage, type Visit } from './away'
import { shell } from './shell'

interface PermissionSpec extends PermissionQuestion {
  /** True for a call that needs none of them. */
  skip?: (method: string, args: readonly unknown[]) => boolean
}

interface Entry {
  plugin: () => object | undefined
  permission?: PermissionSpec
  /** It leads the user away from the page, to the camera or to another app. */
  leaves?: true
  /**
   * How long an answer is waited for, in milliseconds: from the call, or from the user's return. Any may stay out:
   * the phone ends the camera, or the user stays in the other app.
   */
  patience: number
}

/** For work on the phone itself, and for what takes a picture. */
const ANSWER = 3000
const PICTURE = 30_000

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
  toast: { plugin: () => shell.toast, patience: ANSWER },
  datePicker: { plugin: () => shell.datePicker, leaves: true, patience: 0 },
  barcodeScanner: { plugin: () => shell.barcodeScanner, leaves: true, patience: 0, permission: scanning },
  ImagePicker: {
    plugin: () => shell.imagePicker,
    leaves: true,
    // Photos are turned upright after the camera has closed.
    patience: PICTURE,
    permission: {
      list: CAMERA_AND_STORAGE,
      tips: '为了能使用手机拍照或选择图片上传，请同意我们获取拍照和存储权限',
      errTips: '未获取拍照和存储权限',
    },
  },
  cameraService: { plugin: () => shell.camera, leaves: true, patience: PICTURE },
  clipboard: { plugin: () => shell.clipboard, patience: ANSWER },
  contacts: {
    plugin: () => shell.contacts,
    leaves: true,
    patience: 0,
    permission: {
      list: ['READ_CONTACTS'],
      tips: '为了能在app中读取手机通讯录联系人，请同意我们获取通讯录联系人权限',
      errTips: '未获取通讯录联系人权限',
    },
  },
  socialsharing: {
    plugin: () => shell.socialSharing,
    leaves: true,
    patience: 0,
    permission: {
      list: STORAGE,
      tips: '为了能成功分享一张或多张图片，请同意我们获取存储权限',
      errTips: '分享失败',
      skip: sharesOneFile,
    },
  },
  wechat: {
    plugin: () => shell.wechat,
    leaves: true,
    patience: 0,
    permission: {
      list: STORAGE,
      tips: '为了能成功分享图片或者分享小程序到微信，请同意我们获取存储权限',
      errTips: '分享失败',
    },
  },
  qqShare: { plugin: () => shell.qq, leaves: true, patience: 0 },
  scanner: { plugin: () => shell.scanner, leaves: true, patience: 0 },
  saveImageToAlbum: {
    plugin: () => shell.imageAlbum,
    patience: PICTURE,
    permission: {
      list: STORAGE,
      tips: '为了能成功保存图片文件，请同意我们获取存储权限',
      errTips: '保存图片文件失败',
    },
  },
  MediaScannerPlugin: { plugin: () => shell.mediaScanner, patience: ANSWER },
  base64ToGallery: {
    plugin: () => shell.base64ToGallery,
    patience: PICTURE,
    permission: {
      list: STORAGE,
      tips: '为了保存图片文件，请同意我们获取存储权限',
      errTips: '保存图片文件失败',
    },
  },
  backgroundMode: { plugin: () => shell.backgroundMode, patience: ANSWER },
  media: { plugin: () => shell.media, patience: ANSWER },
  ZandoroQrcodeScan: {
    plugin: () => shell.qrcodeScan,
    patience: ANSWER,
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
  /** Resolves when no answer is due any more, and rejects when it has stayed out. */
  over: () => Promise<void>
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
    over: () => Promise.resolve(),
  }
}

const inBrowser: PluginCall = {
  error: () => {},
  reached: Promise.resolve(true),
  over: () => Promise.resolve(),
}

function callInBrowser(key: string, args: unknown[]): PluginCall {
  const { toast, clipboard } = browserEnvPlugins
  if (key === 'toast.show') toast(...(args as Parameters<typeof toast>))
  else if (key === 'clipboard.copy') clipboard(...(args as Parameters<typeof clipboard>))
  else if (key !== 'toast.hide') return unserved(() => toast(APP_ONLY))
  return inBrowser
}

/** The callbacks among the arguments also tell that the user is back. */
const endingWith = (visit: Visit, args: unknown[]) =>
  args.map(arg => {
    if (typeof arg !== 'function') return arg
    return (...answer: unknown[]) => {
      visit.end()
      Reflect.apply(arg, undefined, answer)
    }
  })

function call(name: PluginName, method: string, args: unknown[]): PluginCall {
  if (!shell.present) return callInBrowser(method ? `${name}.${method}` : name, args)

  const { plugin, permission, leaves, patience }: Entry = entries[name]
  const target = plugin()
  const operation: unknown = method ? target && Reflect.get(target, method) : target
  if (typeof operation !== 'function') return unserved(() => showFailToast('未找到插件，请重试'))

  let visit: Visit | undefined
  const start = () => {
    visit = leaves && leavePage()
    if (leaves && !visit) return false
    Reflect.apply(operation, target, visit ? endingWith(visit, args) : args)
    return true
  }
  const isFree = !permission || permission.skip?.(method, args)
  const reached = isFree ? Promise.resolve(start()) : askForPermission(permission).then(may => may && start())
  return {
    error: () => {},
    reached,
    async over() {
      if (!(await reached)) return
      await visit?.back
      if (patience) await pause(patience)
      if (!visit) throw new Error('')
    },
  }
}

/** Plugins give a text, a record with a message, or nothing. */
export function errorOf(reason: unknown) {
  const text = typeof reason === 'string' ? reason : (Object(reason) as { message?: unknown }).message
  return new Error(typeof text === 'string' ? text : '', { cause: reason })
}

/**
 * The answer of a plugin that takes callbacks; nothing when it was not reached, or when the user has come back
 * without one. It always ends, so a button may wait for it.
 */
export function answerOf<Answer>(
  call: (resolve: (answer: Answer) => void, reject: (reason?: unknown) => void) => PluginCall,
) {
  return new Promise<Answer | undefined>((resolve, reject) => {
    const { over } = call(resolve, reason => reject(errorOf(reason)))
    over().then(() => resolve(undefined), reject)
  })
}

const names = Object.keys(entries) as PluginName[]

/** The shell's plugins: asks for the permissions that one needs, and tells the user when there is no shell. */
export const pluginProxy = Object.fromEntries(
  names.map(name => [name, (method: string, ...args: unknown[]) => call(name, method, args)]),
) as unknown as PluginProxy

import {
  bluetoothPrinterBridge,
  scannerBridge,
  serviceVideoBridge,
  type BluetoothPrinter,
  type Exec,
  type ServiceVideo,
  type SingleShotScanner,
} from './nativeBridges'
import { within } from './within'

type Success<Value = unknown> = (value: Value) => void
type Failure<Reason = unknown> = (reason: Reason) => void

interface DeviceInformation {
  uuid?: string
  serial?: string
  model?: string
  platform?: string
  version?: string
  /** Reads the information; allowed only once the user has agreed to the terms. */
  init?(): void
}

interface NativeToast {
  show(message: string, duration: string, position: string, success?: Success, failure?: Failure): void
  hide(): void
}

export interface ScanResult {
  /** Empty when the user backed out. */
  text: string
  format?: string
  cancelled?: boolean | number
}

interface BarcodeScanner {
  scan(success: Success<ScanResult>, failure?: Failure, options?: object): void
}

/** The rectangle of the camera picture, in layout pixels of the window. */
interface InnerScanOptions {
  left: number
  top: number
  width: number
  height: number
  right: number
  bottom: number
  /** Keeps reading until hidden. */
  continue: boolean
  disableBeep: boolean
  vibrate: boolean
  /** iOS. */
  disableBeepEnabled?: boolean
}

interface QrcodeScan {
  innerScan(success: Success<{ text: string }>, failure: Failure, options: InnerScanOptions): void
  hideScan(success: Success, failure: Failure): void
}

interface CameraOptions {
  quality: number
  allowEdit: boolean
  compress: boolean
  correctOrientation: boolean
  resultType: 'path'
}

export interface ImagePicker {
  openCamera(success: Success<string>, failure: Failure, options: CameraOptions): void
}

export interface Clipboard {
  copy(text: string, success?: Success, failure?: Failure): void
}

interface ShareOptions {
  message?: string
  files: string[]
  appPackageName?: string
}

interface SocialSharing {
  share(
    message: string | undefined,
    subject: string | undefined,
    file: string | undefined,
    url: string | undefined,
    success: Success,
    failure: Failure,
  ): void
  shareWithOptions(options: ShareOptions, success: Success, failure: Failure): void
  shareMultiImagesToWechatTimeline(options: ShareOptions, success: Success, failure: Failure): void
}

interface WechatMessage {
  message: {
    title: string
    description: string
    thumb: string
    media: {
      type: number
      webpageUrl: string
      userName: string
      path: string
      hdImageData: string
      withShareTicket: boolean
      miniprogramType: number
    }
  }
  scene: number
}

export interface Wechat {
  readonly Type: { readonly MINI: number }
  readonly Mini: { readonly RELEASE: number }
  readonly Scene: { readonly SESSION: number }
  isInstalled(success: Success<boolean | number>, failure: Failure): void
  share(message: WechatMessage, success: Success, failure: Failure): void
  openCustomerService(target: { corpId: string; corpUrl: string }, success?: Success, failure?: Failure): void
}

interface ImageAlbum {
  save(url: string, success: Success, failure: Failure): void
}

interface MediaScanner {
  scanFile(path: string, success?: Success, failure?: Failure): void
}

type Base64ToGallery = (
  base64: string,
  options: { prefix: string; mediaScanner: boolean },
  success: Success<string>,
  failure: Failure,
) => void

/** A plugin that the shell carries and no screen calls so far. */
type SparePlugin = Record<string, (...args: unknown[]) => void>

export interface SoundPlayer {
  play(options: { numberOfLoops: number; playAudioWhenScreenIsLocked: boolean }): void
  stop(): void
  release(): void
}

export interface Permissions {
  checkPermission(permission: string, success: Success<{ hasPermission: boolean }>, failure: Failure): void
}

export interface SharedPreferences {
  getString(key: string, fallback: string, success: Success<string>, failure: Failure): void
  del(key: string, success: Success, failure: Failure): void
}

/** Folders, each ending in a slash. */
export interface FileLocations {
  applicationDirectory: string
  /** iOS. */
  documentsDirectory: string
  /** iOS. */
  syncedDataDirectory: string
  /** Android: the storage shared with other apps. */
  externalRootDirectory: string
  /** Android: this app's own folder there. */
  externalDataDirectory: string
  externalCacheDirectory: string
}

export interface LocalFile {
  readonly name: string
  toURL(): string
  /** Of the shell's own kind: only a FileReader takes it. */
  file(success: Success<File>, failure: Failure): void
  createWriter(success: Success<LocalFileWriter>, failure: Failure): void
}

export interface LocalFileWriter {
  onwrite?: Success
  onerror?: Failure
  write(content: Blob): void
  truncate(size: number): void
}

export interface LocalFolder {
  getFile(name: string, options: { create: boolean }, success: Success<LocalFile>, failure: Failure): void
}

export interface TransferProgress {
  lengthComputable: boolean
  loaded: number
  total: number
}

interface TransferError {
  /** 4 when it was aborted. */
  code: number
}

export interface FileTransfer {
  onprogress?: (progress: TransferProgress) => void
  download(source: string, target: string, success: Success<LocalFile>, failure: Failure<TransferError>): void
  abort(): void
}

interface StartApp {
  set(target: string | object, extras?: object): { start(success: Success, failure: Failure): void }
}

/** Installs the whole Android app anew. */
export interface NativeUpdate {
  getAppVersion(success: Success<string>): void
  getServerVerInfo(success: Success<unknown>, failure: Failure<string>, url: string): void
  startUpdate(): void
  /** An entry that the build has put into the app's manifest. */
  getMetaData(name: string, success: Success<string>, failure: Failure): void
}

export interface HotUpdateOptions {
  installMode: number
  deploymentKey?: string
  updateDialog: {
    updateTitle: string
    mandatoryUpdateMessage: string
    mandatoryContinueButtonLabel: string
    optionalUpdateMessage: string
    optionalInstallButtonLabel: string
    optionalIgnoreButtonLabel: string
    appendReleaseDescription: boolean
    descriptionPrefix: string
  }
}

export const INSTALL_MODE = { IMMEDIATE: 0, ON_NEXT_RESTART: 1 } as const

export const SYNC_STATUS = {
  UP_TO_DATE: 0,
  UPDATE_INSTALLED: 1,
  UPDATE_IGNORED: 2,
  ERROR: 3,
  IN_PROGRESS: 4,
  CHECKING_FOR_UPDATE: 5,
  AWAITING_USER_ACTION: 6,
  DOWNLOADING_PACKAGE: 7,
  INSTALLING_UPDATE: 8,
} as const

/**
 * Replaces the web code inside the installed app. It installs a package only when its content has the hash
 * that the release names, and when the publisher key of the shell, if there is one, verifies the signature.
 */
interface HotUpdate {
  /** The web code that replaced the app's own; null while that runs. */
  getCurrentPackage(success: Success<{ label?: string } | null>, failure: Failure): void
  checkForUpdate(success: Success<object | null>, failure: Failure, deploymentKey?: string): void
  notifyApplicationReady(): void
  restartApplication(): void
  sync(
    onStatus: Success<number>,
    options: HotUpdateOptions,
    onProgress: Success<{ receivedBytes: number; totalBytes: number }>,
  ): void
}

/** Android. */
interface ProgressBar {
  init(options: { progressStyle: 'HORIZONTAL'; title: string; cancelable: boolean }): void
  setProgress(percent: number): void
  dismiss(): void
}

/** iOS. */
export interface ProgressIndicator {
  showSimpleWithLabel(dim: boolean, label: string): void
  hide(): void
}

/** What the shell's bridge script and its plugins put on the window before the page's own scripts run. */
export interface ShellGlobals {
  cordova?: {
    platformId: string
    exec: Exec
    file?: FileLocations
    base64ToGallery?: Base64ToGallery
    InAppBrowser?: { open(url: string, target: '_blank' | '_system', options?: string): void }
    plugin?: { pDialog?: ProgressBar }
    plugins?: {
      barcodeScanner?: BarcodeScanner
      bluetoothPrinter?: BluetoothPrinter
      clipboard?: Clipboard
      backgroundMode?: SparePlugin
      fileOpener2?: { open(path: string, mimeType: string, callbacks?: object): void }
      permissions?: Permissions & Record<string, unknown>
      scanner?: SingleShotScanner
      ZandoroVideo?: ServiceVideo
    }
  }
  plugins?: {
    datePicker?: SparePlugin
    SharedPreferences?: { getInstance(): SharedPreferences }
    socialsharing?: SocialSharing
    toast?: NativeToast
  }
  device?: DeviceInformation
  ImagePicker?: ImagePicker
  MediaScannerPlugin?: MediaScanner
  ProgressIndicator?: ProgressIndicator
  QQSDK?: SparePlugin
  StatusBar?: { backgroundColorByHexString(colour: string): void }
  Wechat?: Wechat
  ZandoroQrcodeScan?: QrcodeScan
  analytics?: { init(): void }
  codePush?: HotUpdate
  saveImageToAlbum?: ImageAlbum
  startApp?: StartApp
  updateApp?: NativeUpdate
  FileTransfer?: new () => FileTransfer
  Media?: new (source: string, success?: Success, failure?: Failure) => SoundPlayer
  resolveLocalFileSystemURL?(url: string, success: Success<never>, failure: Failure): void
  /** Called by the native side with the link of a push message or a share. */
  enterRoute?: (link: string) => void
}

export interface ShellNavigator {
  app?: { exitApp?(): void }
  camera?: SparePlugin
  contacts?: SparePlugin
  notification?: { alert(message: string, onClose: () => void, title: string, button: string): void }
  splashscreen?: { hide(): void }
}

const globals = () => window as unknown as ShellGlobals
const native = () => navigator as unknown as ShellNavigator
const bridge = () => globals().cordova
const plugins = () => bridge()?.plugins

/**
 * The native shell: every facility where it is to be found, or nothing in a browser and in a shell without it.
 * No other file names the shell's globals.
 */
export const shell = {
  get present() {
    return bridge() !== undefined
  },
  /** "android", "ios", or another such as "harmony". */
  get platformId() {
    return bridge()?.platformId
  },

  get device() {
    return globals().device
  },
  get permissions() {
    return plugins()?.permissions
  },
  get statusBar() {
    return globals().StatusBar
  },
  get splashScreen() {
    return native().splashscreen
  },
  get app() {
    return native().app
  },
  get dialogs() {
    return native().notification
  },
  get toast() {
    return globals().plugins?.toast
  },
  get progressBar() {
    return bridge()?.plugin?.pDialog
  },
  get progressIndicator() {
    return globals().ProgressIndicator
  },
  get inAppBrowser() {
    return bridge()?.InAppBrowser
  },
  get startApp() {
    return globals().startApp
  },
  get sharedPreferences() {
    return globals().plugins?.SharedPreferences?.getInstance()
  },
  get analytics() {
    return globals().analytics
  },
  get updateApp() {
    return globals().updateApp
  },
  get hotUpdate() {
    return globals().codePush
  },

  get barcodeScanner() {
    return plugins()?.barcodeScanner
  },
  get qrcodeScan() {
    return globals().ZandoroQrcodeScan
  },
  get imagePicker() {
    return globals().ImagePicker
  },
  get clipboard() {
    return plugins()?.clipboard
  },
  get socialSharing() {
    return globals().plugins?.socialsharing
  },
  get wechat() {
    return globals().Wechat
  },
  get imageAlbum() {
    return globals().saveImageToAlbum
  },
  get mediaScanner() {
    return globals().MediaScannerPlugin
  },
  get base64ToGallery() {
    return bridge()?.base64ToGallery
  },
  get datePicker() {
    return globals().plugins?.datePicker
  },
  get camera() {
    return native().camera
  },
  get contacts() {
    return native().contacts
  },
  get qq() {
    return globals().QQSDK
  },
  get backgroundMode() {
    return plugins()?.backgroundMode
  },
  get media() {
    return globals().Media
  },

  get folders() {
    return bridge()?.file
  },
  get fileOpener() {
    return plugins()?.fileOpener2
  },
  get fileTransfer() {
    return globals().FileTransfer
  },

  // The native side calls the hooks of the printer on the object that stands in the shell's registry.
  get bluetoothPrinter() {
    const to = bridge()
    return to && ((to.plugins ??= {}).bluetoothPrinter ??= bluetoothPrinterBridge(to.exec))
  },
  get scanner() {
    const to = bridge()
    return to && ((to.plugins ??= {}).scanner ??= scannerBridge(to.exec))
  },
  get serviceVideo() {
    const to = bridge()
    return to && ((to.plugins ??= {}).ZandoroVideo ??= serviceVideoBridge(to.exec))
  },
}

/** The folder or file behind a local address. */
export function openLocal<Entry extends LocalFile | LocalFolder>(url: string): Promise<Entry> {
  return new Promise((resolve, reject) => {
    const open = globals().resolveLocalFileSystemURL
    if (open) open(url, resolve, reject)
    else reject(new Error('no local files'))
  })
}

/** Whether the shell has the key that a release must be signed for. */
export async function hasPublisherKey(): Promise<boolean> {
  const key = new Promise((resolve, reject) =>
    bridge()?.exec(resolve, reject, 'CodePush', 'getPublicKey', []),
  )
  try {
    return Boolean(await within(3000, key))
  } catch {
    return false
  }
}

/** Lets the native side open a link. */
export function offerEnterRoute(enterRoute: (link: string) => void) {
  globals().enterRoute = enterRoute
}

interface ShellEvents {
  deviceready: Event
  backbutton: Event
  resume: Event
  keyboardDidHide: Event
  /** The mini program has brought the app to the front; `extinfo` is a link in Base64. */
  'wechat.launchFromWX': Event & { extinfo?: unknown }
}

/** Returns what ends the subscription. */
export function onShellEvent<Name extends keyof ShellEvents>(
  name: Name,
  handler: (event: ShellEvents[Name]) => void,
): () => void {
  const target = name === 'keyboardDidHide' ? window : document
  const listener = handler as (event: Event) => void
  target.addEventListener(name, listener)
  return () => target.removeEventListener(name, listener)
}

/*
 * Puts the globals of the native shell on `window` and `navigator`, and gives tests a handle to
 * steer and question them. Calls from the client go through `record`, which only notes them, or
 * `answer`, which also replies later with success or a planned failure. Tests plan ahead with
 * `failNext`, `holdNext` and `nextScan`, then read `calls` and `files`. A few simple questions,
 * such as for permissions, are answered on the spot and leave no note.
 */
import type { BluetoothDevice } from '@/platform/shell/nativeBridges'
import type {
  FileTransfer,
  LocalFile,
  LocalFolder,
  ShellGlobals,
  ShellNavigator,
  SYNC_STATUS,
} from '@/platform/shell/shell'

/**
 * With nothing set, this is an Android phone that grants each permission, has no web code waiting
 * and is ready once the page has loaded.
 */
export interface ShellSetup {
  platform?: 'android' | 'ios' | 'harmony'
  /** Android permissions that the user has not granted, such as CAMERA. */
  refused?: string[]
  /** Stays silent until `testShell.ready()`. */
  waits?: boolean
  /** The newest Android app, as the version file names it. */
  newestVersion?: string
  /** Web code that waits for this phone; what is forged does not pass its check. */
  hotUpdate?: 'genuine' | 'forged'
  /** The web code that has replaced the app's own. */
  runningPackage?: { label: string }
  /** The shell was built without the key of the publisher. */
  withoutPublisherKey?: boolean
  /** The link with which the mini program started the app on iOS. */
  launchLink?: string
}

/**
 * One noted call, in the order in which the client made it.
 */
export interface ShellCall {
  /** Such as "barcodeScanner.scan". */
  name: string
  /** Without the callbacks. */
  args: unknown[]
}

export interface TestShell {
  calls: ShellCall[]
  /** The arguments of each call of this name. */
  callsOf(name: string): unknown[][]
  /** Lets the next call of this name fail. */
  failNext(name: string, reason?: unknown): void
  /** Leaves the next call of this name without an answer, until `answerLate`. */
  holdNext(name: string): void
  /**
   * Answers what is held, in the order of the calls. The outcome was settled when each call was
   * made.
   */
  answerLate(): void

  ready(): void
  pressBack(): void
  resume(): void
  hideKeyboard(): void
  /** The mini program opens a link while the app runs. */
  launchFromWeChat(link: string): void

  /** What the camera reads next; nothing when the user backs out. */
  nextScan(text?: string): void
  /** The continuous scanner reads a code, if it is open. */
  readCode(text: string): void
  /** The next download stops half-way until it is cancelled. */
  holdDownload(): void
  /** Written and downloaded files by address. */
  files: Record<string, Blob>

  /** Paired printers. */
  printers: BluetoothDevice[]
  /** The search has found unpaired ones. */
  findPrinters(devices: BluetoothDevice[]): void

  /** Takes the shell away again. */
  remove(): void
}

/**
 * Lets tests write `window.testShell` in functions that run in the page.
 */
declare global {
  interface Window {
    testShell: TestShell
  }
}

/**
 * A stand-in for the native shell, to run before the page's own scripts:
 * `await page.addInitScript(installShell, { platform: 'ios' })`; the page reaches it as `window.testShell`.
 * The browser gets the text of this function alone, so it uses nothing from outside itself.
 */
// oxlint-disable unicorn/consistent-function-scoping
export function installShell(setup: ShellSetup = {}) {
  type Answer = (value: unknown) => void
  // The default for the newest version equals the one that `getAppVersion` reports, so no newer
  // app is on offer unless a test names one.
  const { platform = 'android', refused = [], newestVersion = '6.27.0' } = setup
  // Reasons by call name. Whether a name is in the map decides, not the reason, which may be an
  // empty string.
  const failures = new Map<string, unknown>()
  // Names whose next call is to be held; `held` has the replies that are already waiting.
  const holds = new Set<string>()
  let held: (() => void)[] = []
  const scans: string[] = []
  let isReady = false
  let holdsDownload = false
  // The callback of the open continuous scanner; undefined while it is closed.
  let reader: ((code: { text: string }) => void) | undefined

  // Callbacks are dropped, so a test compares plain arguments. `testShell` is declared further
  // down, which works because nothing is recorded before it exists.
  const record = (name: string, ...args: unknown[]) => {
    testShell.calls.push({ name, args: args.filter(arg => typeof arg !== 'function') })
  }
  /** Notes the call and answers it after the page's own work, as a native side does. */
  const answer = (
    name: string,
    args: unknown[],
    success?: (value: never) => void,
    failure?: (reason: never) => void,
    value?: unknown,
  ) => {
    record(name, ...args)
    // The outcome is fixed here and the planned failure used up: after `failNext('wechat.share')`
    // the first share fails and the second succeeds.
    const fails = failures.has(name)
    const result = fails ? failures.get(name) : value
    failures.delete(name)
    const reply = () => ((fails ? failure : success) as Answer | undefined)?.(result)
    // `delete` tells whether the name was there, so asking also uses up the hold.
    if (holds.delete(name)) held.push(reply)
    else setTimeout(reply)
  }

  // The fields go onto the event itself, where listeners read them, such as `extinfo`.
  const raise = (name: string, fields: object = {}) => {
    document.dispatchEvent(Object.assign(new Event(name), fields))
  }
  // `btoa` takes only characters up to 255, so the text is turned into UTF-8 bytes first: "é"
  // becomes two bytes and then "w6k=".
  const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

  // The slash at the end matters: names are appended directly, and `resolveLocalFileSystemURL`
  // tells folders by it.
  const folder = (name: string) => `file:///${platform}/${name}/`
  // Opening does not ask whether the file exists; it comes into being in `files` with the first
  // write.
  const openFile = (url: string): LocalFile => ({
    name: url.slice(url.lastIndexOf('/') + 1),
    toURL: () => url,
    file: success => success(testShell.files[url] as File),
    createWriter(success) {
      const put = (content: Blob) => {
        testShell.files[url] = content
        // Later and not at once, so that a caller who sets `onwrite` after calling `write` still
        // hears of it.
        setTimeout(() => writer.onwrite?.(undefined))
      }
      // Reads the present content at each use, so several writes build on one another. It hides
      // the outer `held` in here.
      const held = () => testShell.files[url] ?? new Blob()
      const writer: Parameters<typeof success>[0] = {
        // Appends: 3 bytes and then 2 make 5. To replace a file, it has to be truncated to 0
        // first.
        write: content => put(new Blob([held(), content], { type: content.type })),
        truncate: size => put(held().slice(0, size)),
      }
      success(writer)
    },
  })
  // Joins address and name, so the address has to end with a slash. The options are ignored, and
  // the file is found whether it exists or not.
  const openFolder = (url: string): LocalFolder => ({
    getFile: (name, _options, success) => success(openFile(url + name)),
  })

  class Transfer implements FileTransfer {
    onprogress: FileTransfer['onprogress']
    abort = () => {}
    /**
     * Nothing is fetched: the file's content is the text of its source address. Progress is told
     * at once, half of the total, before the reply.
     */
    download: FileTransfer['download'] = (source, target, success, failure) => {
      // Set before the progress is told, so that even a listener of the progress can cancel.
      this.abort = () => failure({ code: 4 })
      this.onprogress?.({ lengthComputable: true, loaded: 1, total: 2 })
      testShell.files[target] = new Blob([source])
      // A held download is neither noted as a call nor answered; only `abort` ends it, through the
      // failure callback. Its file is in `files` already.
      if (!holdsDownload)
        answer('FileTransfer.download', [source, target], success, failure, openFile(target))
      // The hold is for one download only.
      holdsDownload = false
    }
  }

  // Notes what is played and makes no sound; stopping and releasing leave no trace.
  class Player {
    constructor(readonly source: string) {}
    play = () => record('media.play', this.source)
    stop = () => {}
    release = () => {}
  }

  // The import above gives only the type, which is gone at run time, so the values have to be
  // written out here.
  const status: typeof SYNC_STATUS = {
    UP_TO_DATE: 0,
    UPDATE_INSTALLED: 1,
    UPDATE_IGNORED: 2,
    ERROR: 3,
    IN_PROGRESS: 4,
    CHECKING_FOR_UPDATE: 5,
    AWAITING_USER_ACTION: 6,
    DOWNLOADING_PACKAGE: 7,
    INSTALLING_UPDATE: 8,
  }

  const testShell: TestShell = {
    calls: [],
    callsOf: name => testShell.calls.filter(call => call.name === name).map(call => call.args),
    // A second plan for the same name replaces the first one; it does not make two calls fail.
    failNext: (name, reason = '') => void failures.set(name, reason),
    holdNext: name => void holds.add(name),
    answerLate() {
      for (const reply of held) reply()
      held = []
    },
    ready() {
      // Set before the event is raised, so that a listener added while it is being handled is told
      // as well.
      isReady = true
      raise('deviceready')
    },
    pressBack: () => raise('backbutton'),
    resume: () => raise('resume'),
    hideKeyboard: () => void window.dispatchEvent(new Event('keyboardDidHide')),
    launchFromWeChat: link => raise('wechat.launchFromWX', { extinfo: toBase64(link) }),
    // Codes queue up and are used in turn. An empty text in the queue counts as one cancelled
    // scan.
    nextScan: (text = '') => void scans.push(text),
    readCode: text => reader?.({ text }),
    holdDownload() {
      holdsDownload = true
    },
    files: { [`${folder('cache')}photo.jpg`]: new Blob(['photo'], { type: 'image/jpeg' }) },
    printers: [{ id: 'D8:0B:CB:61', name: '洗水唛打印机' }],
    // Nothing here defines `bluetoothPrinter`; the client has to hang its callback there first,
    // otherwise this does nothing. The object on `window` is the same one, so the callback is seen
    // here.
    findPrinters: devices => globals.cordova?.plugins?.bluetoothPrinter?.unbondDeviceslist?.(devices),
    remove() {
      for (const name of Object.keys(globals)) Reflect.deleteProperty(window, name)
      for (const name of Object.keys(native)) Reflect.deleteProperty(navigator, name)
      Reflect.deleteProperty(window, 'testShell')
      // Removes only the replacement that was put on the document itself, and the browser's own
      // method shows through again.
      Reflect.deleteProperty(document, 'addEventListener')
    },
  }

  // The keys double as the list of what `remove` deletes from `window`.
  const globals: ShellGlobals = {
    cordova: {
      platformId: platform,
      exec(success, failure, service, action, args) {
        const name = `${service}.${action}`
        // Built at each call, so printers that a test sets later are listed. An action without an
        // entry succeeds with undefined.
        const replies: Record<string, unknown> = {
          'BluetoothPrinter.list': testShell.printers,
          'BluetoothPrinter.printInstructions': '打印成功',
          'CodePush.getPublicKey': setup.withoutPublisherKey ? null : 'key',
        }
        answer(name, args, success, failure, replies[name])
      },
      file: {
        applicationDirectory: folder('app'),
        documentsDirectory: folder('documents'),
        syncedDataDirectory: folder('synced'),
        externalRootDirectory: folder('shared'),
        externalDataDirectory: folder('own'),
        externalCacheDirectory: folder('cache'),
      },
      base64ToGallery: (base64, options, success, failure) =>
        answer('base64ToGallery', [base64, options], success, failure, `${folder('gallery')}img_1.jpg`),
      InAppBrowser: { open: (...args) => record('InAppBrowser.open', ...args) },
      plugin: {
        pDialog: {
          init: options => record('progressBar.init', options),
          setProgress: percent => record('progressBar.setProgress', percent),
          dismiss: () => record('progressBar.dismiss'),
        },
      },
      plugins: {
        barcodeScanner: {
          scan(success, failure) {
            // No code in the queue means that the user has backed out.
            const text = scans.shift() ?? ''
            answer('barcodeScanner.scan', [], success, failure, { text, cancelled: text === '' })
          },
        },
        clipboard: { copy: (text, success, failure) => answer('clipboard.copy', [text], success, failure) },
        fileOpener2: { open: (...args) => record('fileOpener.open', ...args) },
        permissions: {
          checkPermission(permission, success) {
            // Compares the end of the name: a refused CAMERA matches android.permission.CAMERA.
            // The dot keeps it from matching a longer last word.
            success({ hasPermission: !refused.some(key => permission.endsWith(`.${key}`)) })
          },
        },
      },
    },
    plugins: {
      toast: { show: (...args) => record('toast.show', ...args), hide: () => {} },
      socialsharing: {
        share: (message, subject, file, url, success, failure) =>
          answer('socialsharing.share', [message, subject, file, url], success, failure),
        shareWithOptions: (options, success, failure) =>
          answer('socialsharing.shareWithOptions', [options], success, failure),
        shareMultiImagesToWechatTimeline: (options, success, failure) =>
          answer('socialsharing.shareMultiImagesToWechatTimeline', [options], success, failure),
      },
      SharedPreferences: {
        getInstance: () => ({
          getString(key, fallback, success, failure) {
            const { launchLink } = setup
            // The link stands for whatever key is asked for; without one the caller gets the
            // fallback. This `record` is a text and hides the function of that name.
            const record = launchLink ? JSON.stringify({ extinfo: toBase64(launchLink) }) : fallback
            answer('preferences.getString', [key], success, failure, record)
          },
          del(key, success, failure) {
            // Forgets the link, so that it starts the app once and is not found at the next
            // reading.
            setup.launchLink = undefined
            answer('preferences.del', [key], success, failure)
          },
        }),
      },
    },
    device: { uuid: 'test-device', platform, init: () => record('device.init') },
    ImagePicker: {
      // Gives the address of the photo that `files` has from the start, so the client can go on to
      // read it.
      openCamera: (success, failure, options) =>
        answer('ImagePicker.openCamera', [options], success, failure, `${folder('cache')}photo.jpg`),
    },
    MediaScannerPlugin: { scanFile: path => record('MediaScannerPlugin.scanFile', path) },
    ProgressIndicator: {
      showSimpleWithLabel: (_dim, label) => record('progressIndicator.show', label),
      hide: () => record('progressIndicator.hide'),
    },
    StatusBar: { backgroundColorByHexString: colour => record('StatusBar', colour) },
    Wechat: {
      Type: { MINI: 8 },
      Mini: { RELEASE: 0 },
      Scene: { SESSION: 0 },
      isInstalled: success => success(true),
      share: (message, success, failure) => answer('wechat.share', [message], success, failure),
      openCustomerService: (...args) => record('wechat.openCustomerService', ...args),
    },
    ZandoroQrcodeScan: {
      innerScan(success, _failure, options) {
        record('ZandoroQrcodeScan.innerScan', options)
        // Kept and not called: each `readCode` calls it, as often as codes are read.
        reader = success
      },
      hideScan(success, failure) {
        // Cleared at once, before the reply, so a code read in between reaches nobody.
        reader = undefined
        answer('ZandoroQrcodeScan.hideScan', [], success, failure)
      },
    },
    analytics: { init: () => record('analytics.init') },
    codePush: {
      getCurrentPackage: (success, failure) =>
        answer('hotUpdate.getCurrentPackage', [], success, failure, setup.runningPackage ?? null),
      // Both kinds of update are announced alike; a forged one is told apart only in `sync`.
      checkForUpdate: (success, failure, key) =>
        answer('hotUpdate.checkForUpdate', [key], success, failure, setup.hotUpdate ? {} : null),
      notifyApplicationReady: () => record('hotUpdate.notifyApplicationReady'),
      restartApplication: () => record('hotUpdate.restartApplication'),
      // Runs through the whole update within the call, without `answer`, so `failNext` and
      // `holdNext` do not reach it. `setup.hotUpdate` decides how it ends.
      sync(onStatus, options, onProgress) {
        record('hotUpdate.sync', options)
        const { CHECKING_FOR_UPDATE, UP_TO_DATE, AWAITING_USER_ACTION, DOWNLOADING_PACKAGE, ERROR } = status
        onStatus(CHECKING_FOR_UPDATE)
        if (!setup.hotUpdate) return onStatus(UP_TO_DATE)
        onStatus(AWAITING_USER_ACTION)
        onStatus(DOWNLOADING_PACKAGE)
        const totalBytes = 3 * 1024 * 1024
        // Two steps of progress: 1,572,864 of 3,145,728 bytes, then all of them.
        onProgress({ receivedBytes: totalBytes / 2, totalBytes })
        onProgress({ receivedBytes: totalBytes, totalBytes })
        // The forged package has been downloaded in full by now, but ends in an error and is never
        // reported as installed.
        if (setup.hotUpdate === 'forged') return onStatus(ERROR)
        onStatus(status.INSTALLING_UPDATE)
        onStatus(status.UPDATE_INSTALLED)
      },
    },
    saveImageToAlbum: {
      save: (url, success, failure) => answer('saveImageToAlbum.save', [url], success, failure),
    },
    startApp: {
      // The arguments are given to `set` but noted only under `startApp.start`, so an app that is
      // set and not started leaves no call.
      set: (...args) => ({
        start: (success, failure) => answer('startApp.start', args, success, failure),
      }),
    },
    updateApp: {
      getAppVersion: success => success('6.27.0'),
      getServerVerInfo(success, failure, url) {
        const updateContent = [{ string: '新增扫菲自动登记', mark: true }, { string: '修复若干问题' }]
        const versions = [{ verName: newestVersion, updateContent }]
        answer('updateApp.getServerVerInfo', [url], success, failure, versions)
      },
      startUpdate: () => record('updateApp.startUpdate'),
      getMetaData: (name, success, failure) =>
        answer('updateApp.getMetaData', [name], success, failure, 'huawei'),
    },
    FileTransfer: Transfer,
    Media: Player,
    // A folder is always found, a file only when it is in `files`. The answer comes at once and is
    // not noted.
    resolveLocalFileSystemURL(url, success, failure) {
      const open = success as Answer
      if (url.endsWith('/')) open(openFolder(url))
      else if (url in testShell.files) open(openFile(url))
      else failure({ code: 1 })
    },
  }

  const native: ShellNavigator = {
    app: { exitApp: () => record('exitApp') },
    notification: {
      // The alert closes by itself: `onClose` is the success callback. `holdNext('alert')` keeps
      // it open.
      alert: (message, onClose, title, button) => answer('alert', [message, title, button], onClose),
    },
    splashscreen: { hide: () => record('splashscreen.hide') },
  }

  Object.assign(window, globals, { testShell })
  Object.assign(navigator, native)

  // Who listens for this event too late is told at once.
  const listen = document.addEventListener.bind(document)
  // Registers as usual, then calls the listener once more on its own if the shell is ready
  // already, since the event will not come again by itself.
  document.addEventListener = (name: string, listener: EventListener, options?: AddEventListenerOptions) => {
    listen(name, listener, options)
    if (name === 'deviceready' && isReady) setTimeout(() => listener(new Event(name)))
  }
  // With `waits` the shell stays silent here, and the test has to call `ready`.
  if (!setup.waits) window.addEventListener('load', () => testShell.ready())
}

/*
 * Decides what an update check leads to: a newer app first, new web code otherwise. Both platforms
 * take the first entry of the version file, Android through the shell's updater and iOS through
 * fetchFile, and compare it with the installed version. Android hands the find back to the caller,
 * iOS opens the store page, and a failure on either path ends in one message.
 */
import { closeToast, showLoadingToast, showToast } from 'vant'
import { fetchFile } from '@/api/client'
import { contentFiles } from '@/api/content.api'
import { isObject } from '@/common/values'
import { compareVersion } from './versions'
import { appRuntime } from '../appRuntime'
import { APP_ONLY } from '../shell/browserPlugins'
import { openLink } from '../openLink'
import { isAndroid, isIOS } from '../device'
import { nativeToast } from '../shell/nativeDialogs'
import { shell, type NativeUpdate } from '../shell/shell'
import { within } from '../shell/within'
import { startHotUpdate } from './hotUpdate'
import { isDownloadingUpdate } from './syncReactions'

export interface UpdateContentLine {
  string: string
  /** Highlighted. */
  mark?: boolean
}

interface AppVersionInfo {
  /** Newest Android app. */
  verName?: string
  updateContent?: UpdateContentLine[]
  ios_online_version?: string
  ios_store_url?: string
}

/** A newer Android app; `start` downloads and installs it. */
export interface NewerApp {
  updateContent: UpdateContentLine[]
  start(): void
}

/**
 * An empty list or any other shape throws, which reaches the user as the general failure message.
 */
function newest(file: unknown): AppVersionInfo {
  const info: unknown = Array.isArray(file) ? file[0] : undefined
  if (!isObject(info)) throw new Error('The version file is empty')
  return info
}

/**
 * A missing or equal version does not count as newer, so the check goes on to the web code.
 */
const isNewer = (version: string | undefined, than: string) =>
  version !== undefined && compareVersion(version, than, true) > 0

async function findNewerApp(updateApp: NativeUpdate): Promise<NewerApp | undefined> {
  const installed = await new Promise<string>(resolve => updateApp.getAppVersion(resolve))
  // The changing query keeps a cache from answering with an old version file.
  const url = `${contentFiles.versions}?random=${Date.now()}`
  const file = await new Promise((resolve, reject) => updateApp.getServerVerInfo(resolve, reject, url))
  const { verName, updateContent = [] } = newest(file)
  return isNewer(verName, installed) ? { updateContent, start: () => updateApp.startUpdate() } : undefined
}

async function findNewerStorePage() {
  const { ios_online_version, ios_store_url } = newest(await fetchFile(contentFiles.versions))
  return isNewer(ios_online_version, appRuntime.appVersion) ? ios_store_url : undefined
}

function tellFailure(reason: unknown) {
  // Only a string can report refused storage, such as "open failed: Permission denied"; a timeout
  // or an empty file arrives as an Error and gets the general text.
  const refused = typeof reason === 'string' && /^noPermission$|Permission denied/.test(reason)
  nativeToast(refused ? '更新失败，可能是没有手机存储权限，请检查并打开存储权限！' : '更新失败，请重试！')
  setTimeout(closeToast, 1500)
}

async function checkAndroid(updateApp: NativeUpdate, quiet: boolean) {
  // The limit covers the lookup alone. getAppVersion takes no failure callback, so a silent shell
  // would otherwise keep the check waiting for good.
  const newerApp = await within(10_000, findNewerApp(updateApp))
  if (!newerApp) await startHotUpdate(quiet)
  return newerApp
}

async function checkIOS(quiet: boolean) {
  const storePage = await findNewerStorePage()
  if (storePage) openLink(storePage)
  else await startHotUpdate(quiet)
}

/**
 * Looks for a newer app. On Android the caller offers the one that is found, on iOS its store page opens;
 * without one the web code is brought up to date. `quiet` says nothing when all is.
 */
export async function checkAppUpdate({ quiet = false } = {}): Promise<NewerApp | undefined> {
  if (!shell.present || isDownloadingUpdate()) {
    showToast(shell.present ? '正在下载安装包！' : APP_ONLY)
    return undefined
  }
  const { updateApp } = shell
  let newerApp: NewerApp | undefined
  showLoadingToast({ message: '正在检查更新...', overlay: true, duration: 10_000 })
  try {
    if (isAndroid() && updateApp) newerApp = await checkAndroid(updateApp, quiet)
    if (isIOS()) await checkIOS(quiet)
    closeToast()
  } catch (reason) {
    tellFailure(reason)
  }
  return newerApp
}

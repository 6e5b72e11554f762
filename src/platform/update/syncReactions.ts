/*
 * Turns the status codes and byte counts of a hot update into what the user sees, with one set of
 * reactions for Android and one for iOS. syncReactions picks the set and wraps it, so that a
 * report first renews or clears the silence timer and then runs the platform's reaction. The
 * download flag and the timer belong to the module, so they are shared by successive syncs and
 * isDownloadingUpdate can answer for one started elsewhere.
 */
import { isAndroid } from '../device'
import { nativeAlert, nativeToast } from '../shell/nativeDialogs'
import { shell, SYNC_STATUS } from '../shell/shell'

interface Progress {
  receivedBytes: number
  totalBytes: number
}

interface Reactions {
  /** By status; the others need no word. */
  on: Record<number, () => void>
  progress(progress: Progress): void
  /** Takes away what shows the progress. */
  hide(): void
}

const { UP_TO_DATE, UPDATE_INSTALLED, ERROR, DOWNLOADING_PACKAGE, INSTALLING_UPDATE } = SYNC_STATUS
const NOTHING_NEW = '应用版本已是最新！'

/** A download that has told nothing for so long, in milliseconds, has ended without a word. */
const SILENCE = 60_000

let downloading = false
let silence: ReturnType<typeof setTimeout> | undefined

export const isDownloadingUpdate = () => downloading

async function restart() {
  await nativeAlert('增量更新安装完成，重启应用生效')
  shell.hotUpdate?.notifyApplicationReady()
  shell.hotUpdate?.restartApplication()
}

function androidReactions(tellNothingNew: () => void): Reactions {
  const bar = shell.progressBar
  return {
    on: {
      [UPDATE_INSTALLED]: () => void restart(),
      [UP_TO_DATE]: tellNothingNew,
      [ERROR]: () => {
        bar?.dismiss()
        tellNothingNew()
      },
      [DOWNLOADING_PACKAGE]: () =>
        bar?.init({ progressStyle: 'HORIZONTAL', title: '下载增量更新', cancelable: false }),
      [INSTALLING_UPDATE]: () => nativeToast('安装更新中...'),
    },
    progress({ receivedBytes, totalBytes }) {
      // Equal counts mean that the download is complete. They also cover 0 of 0, which would
      // otherwise give NaN; 1 of 3 bytes shows 33.
      if (receivedBytes === totalBytes) bar?.dismiss()
      else bar?.setProgress(Math.floor((receivedBytes / totalBytes) * 100))
    },
    hide: () => bar?.dismiss(),
  }
}

const megabytes = (bytes: number) => (bytes / 1024 / 1024).toFixed(2)

function iosReactions(tellNothingNew: () => void): Reactions {
  const indicator = shell.progressIndicator
  const show = (text: string) => indicator?.showSimpleWithLabel(true, text)
  return {
    on: {
      [UPDATE_INSTALLED]: () => {
        indicator?.hide()
        nativeToast('增量更新安装完成.')
      },
      [UP_TO_DATE]: tellNothingNew,
      [ERROR]: () => {
        show(NOTHING_NEW)
        indicator?.hide()
      },
      [DOWNLOADING_PACKAGE]: () => show('下载增量更新...'),
      [INSTALLING_UPDATE]: () => show('安装更新中...'),
    },
    progress({ receivedBytes, totalBytes }) {
      // The text comes 300 ms late and only if the download still runs, so a last report cannot
      // cover the install text or bring back an indicator already hidden.
      setTimeout(() => {
        if (downloading) show(`共${megabytes(totalBytes)}MB, 已下载${megabytes(receivedBytes)}MB ...`)
      }, 300)
    },
    hide: () => indicator?.hide(),
  }
}

/** What the user sees of a hot update. `quiet` keeps from him that there is none. */
export function syncReactions(quiet: boolean) {
  const tellNothingNew = () => {
    if (!quiet) nativeToast(NOTHING_NEW)
  }
  const { on, progress, hide } = isAndroid() ? androidReactions(tellNothingNew) : iosReactions(tellNothingNew)
  const giveUp = () => {
    downloading = false
    hide()
    nativeToast('更新失败，请重试！')
  }
  const listen = () => {
    clearTimeout(silence)
    // Only a download is watched: status 7 starts the 60 seconds, progress starts them afresh, and
    // status 8 clears them.
    if (downloading) silence = setTimeout(giveUp, SILENCE)
  }
  return {
    onProgress(made: Progress) {
      listen()
      progress(made)
    },
    onStatus(status: number) {
      downloading = status === DOWNLOADING_PACKAGE
      listen()
      // Statuses without an entry, such as 5, pass without a word.
      on[status]?.()
    },
  }
}

import { APP_ONLY } from '../shell/browserPlugins'
import { $bus } from '../bus'
import { getAndroidMajorVersion, isIOS } from '../device'
import { pluginProxy } from '../shell/pluginProxy'
import {
  shell,
  type FileLocations,
  type FileTransfer,
  type LocalFile,
  type TransferProgress,
} from '../shell/shell'
import { downloadName } from './fileNames'

interface Download {
  url: string
  /** Its name in the document. */
  name?: string
  onProgress?: (progress: TransferProgress) => void
}

const ABORTED = 4

function transfer(
  running: FileTransfer,
  { url, onProgress }: Download,
  target: string,
): Promise<LocalFile | undefined> {
  return new Promise((resolve, reject) => {
    const abort = () => {
      running.abort()
      resolve(undefined)
    }
    Object.assign(running, { onprogress: onProgress })
    $bus.on('abort', abort)
    running.download(
      url,
      target,
      file => {
        $bus.off('abort', abort)
        pluginProxy.MediaScannerPlugin('scanFile', file.toURL()).error(undefined, true)
        resolve(file)
      },
      error => {
        $bus.off('abort', abort)
        if (error.code === ABORTED) resolve(undefined)
        else reject(new Error('下载失败！', { cause: error }))
      },
    )
  })
}

/** The folder in which the gallery and other apps look. */
const sharedFolder = ({ externalRootDirectory }: FileLocations) => `${externalRootDirectory}com.zandoro.scm/`

async function save(download: Download, fileName: string, androidFolder: (folders: FileLocations) => string) {
  const { folders, fileTransfer: FileTransfer } = shell
  if (!folders || !FileTransfer) throw new Error(APP_ONLY)
  const target = isIOS()
    ? encodeURI(folders.syncedDataDirectory + fileName)
    : androidFolder(folders) + fileName
  return transfer(new FileTransfer(), download, target)
}

/** Saves a video to the phone; nothing when the user cancels. */
export function downloadVideo(video: Download) {
  return save(video, downloadName(video.name || `MP4_${Date.now()}.mp4`), sharedFolder)
}

/** Saves a file to the phone; nothing when the user cancels. */
export function downloadFile({ extension, ...file }: Download & { extension: string }) {
  const fileName = downloadName(file.name || `${extension.toUpperCase()}${Date.now()}.${extension}`)
  // From Android 10 on, only media may go where other apps look.
  const ownFolder = (getAndroidMajorVersion() ?? 0) >= 10
  return save(file, fileName, folders => (ownFolder ? folders.externalDataDirectory : sharedFolder(folders)))
}

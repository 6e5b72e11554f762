import { showFailToast, showSuccessToast } from 'vant'
import { reactive, shallowRef } from 'vue'
import { $bus } from '@/platform/bus'
import type { LocalFile, TransferProgress } from '@/platform/shell/shell'

interface Download {
  shown: boolean
  name: string
  /** Per cent, as text. */
  progress: string
}

type Start = (onProgress: (progress: TransferProgress) => void) => Promise<LocalFile | undefined>

/** Downloads to the phone and tells how it goes; for `ZdLoadProgress`. */
export function useDownload() {
  const download = shallowRef<Download>()

  return {
    download,

    /** Gives the file, or nothing when the download failed or was cancelled. */
    async run(name: string, start: Start, decimals = 0): Promise<LocalFile | undefined> {
      const own = reactive({ shown: true, name, progress: '0' })
      download.value = own
      try {
        const file = await start(({ loaded, total }) => {
          // The size is unknown when the server does not name it.
          if (total > 0) own.progress = ((100 * loaded) / total).toFixed(decimals)
        })
        if (file) showSuccessToast('下载成功！')
        return file
      } catch (error) {
        showFailToast((error instanceof Error && error.message) || '下载失败！')
        return undefined
      } finally {
        own.shown = false
      }
    },

    cancel() {
      $bus.emit('abort')
    },
  }
}

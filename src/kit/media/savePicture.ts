import { showFailToast, showSuccessToast } from 'vant'
import { endBusy, showBusy } from '@/platform/busy'
import { answerOf, pluginProxy } from '@/platform/shell/pluginProxy'

/** Saves a picture to the phone's gallery. */
export async function savePicture(url: string) {
  try {
    const isSaved = await answerOf<true>((resolve, reject) => {
      const call = pluginProxy.saveImageToAlbum('save', url, () => resolve(true), reject)
      // Not before: it would block taps on the question for the permission.
      void call.reached.then(isSaving => isSaving && showBusy('下载中...'))
      return call
    })
    await endBusy()
    if (isSaved) showSuccessToast('下载成功！')
  } catch {
    showFailToast('下载失败！')
  }
}

import { showFailToast, showLoadingToast, showSuccessToast } from 'vant'
import { pluginProxy } from '@/platform/shell/pluginProxy'

/** Saves a picture to the phone's gallery. */
export function savePicture(url: string) {
  const { reached } = pluginProxy.saveImageToAlbum(
    'save',
    url,
    () => showSuccessToast('下载成功！'),
    () => showFailToast('下载失败！'),
  )
  // Not before: it would block taps on the question for the permission.
  void reached.then(
    isSaving => isSaving && showLoadingToast({ message: '下载中...', forbidClick: true, duration: 0 }),
  )
}

import { showFailToast, showSuccessToast } from 'vant'
import { showLoading } from '@/platform/commonService'
import { pluginProxy } from '@/platform/pluginProxy'

/** Saves a picture to the phone's gallery. */
export function savePicture(url: string) {
  const { reached } = pluginProxy.saveImageToAlbum(
    'save',
    url,
    () => showSuccessToast('下载成功！'),
    () => showFailToast('下载失败！'),
  )
  // Not before: it would block taps on the question for the permission.
  void reached.then(isSaving => isSaving && showLoading('下载中...'))
}

import { showFailToast, showSuccessToast } from 'vant'
import { blockTaps } from '@/platform/blockTaps'
import { pluginProxy } from '@/platform/shell/pluginProxy'

/** Saves a picture to the phone's gallery. */
export async function savePicture(url: string) {
  let settle: (isSaved: boolean) => void
  const saved = new Promise<boolean>(resolve => (settle = resolve))
  const { reached } = pluginProxy.saveImageToAlbum(
    'save',
    url,
    () => settle(true),
    () => settle(false),
  )
  // Not before: it would block taps on the question for the permission.
  if (!(await reached)) return
  if (await blockTaps('下载中...', () => saved)) showSuccessToast('下载成功！')
  else showFailToast('下载失败！')
}

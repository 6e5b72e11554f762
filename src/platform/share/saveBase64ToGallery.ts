import { answerOf, pluginProxy } from '../shell/pluginProxy'
import { shell } from '../shell/shell'

/** Saves a JPEG, as a data URL or as plain Base64, to the phone's pictures and gives its place there. */
export async function saveBase64ToGallery(picture: string): Promise<string> {
  if (!shell.base64ToGallery) throw new Error('插件未定义')
  const base64 = picture.replace(/^.*base64,/, '')
  const place = await answerOf<string>((resolve, reject) =>
    pluginProxy.base64ToGallery('', base64, { prefix: 'img_', mediaScanner: true }, resolve, reject),
  )
  // The user has declined the permission.
  if (place === undefined) throw new Error('保存图片文件失败')
  return place
}

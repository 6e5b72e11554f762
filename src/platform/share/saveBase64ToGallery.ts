import { pluginProxy } from '../pluginProxy'

/** Saves a JPEG, as a data URL or as plain Base64, to the phone's pictures and gives its place there. */
export function saveBase64ToGallery(picture: string): Promise<string> {
  const base64 = picture.replace(/^.*base64,/, '')
  return new Promise((resolve, reject) => {
    pluginProxy
      .base64ToGallery('', base64, { prefix: 'img_', mediaScanner: true }, resolve, reject)
      .error(() => reject(new Error('插件未定义')))
  })
}

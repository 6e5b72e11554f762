/*
 * Runs downloads, the camera and cache writing against the shell that `installShell` puts on
 * `window.testShell`. Each test installs it before acting, then compares the resulting address,
 * content or recorded plugin calls. After each test the shell is removed and the spies, such as
 * the one on the user agent, are restored.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { $bus } from '../bus'
import { freshOverlays, installShell, settled } from '../testing'
import { downloadFile, downloadVideo } from './download'
import { takePhoto } from './takePhoto'
import { writeFileToCache } from './writeFileToCache'

beforeEach(freshOverlays)
afterEach(() => {
  window.testShell.remove()
  vi.restoreAllMocks()
})

const download = (platform: 'android' | 'ios', agent: string) => {
  installShell({ platform })
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
}

// The name loses its slash but keeps dots and brackets, giving `ZD_..报价单(1).pdf`. Android 9 is
// below the limit of 10 and gets the shared folder; on iOS `encodeURI` escapes the Chinese
// letters, not the brackets.
it.each([
  ['android', 'Android 9', 'file:///android/shared/com.zandoro.scm/ZD_..报价单(1).pdf'],
  ['android', 'Android 10', 'file:///android/own/ZD_..报价单(1).pdf'],
  ['ios', 'iPhone', 'file:///ios/synced/ZD_..%E6%8A%A5%E4%BB%B7%E5%8D%95(1).pdf'],
] as const)('saves a file on %s (%s) as %s', async (platform, agent, target) => {
  download(platform, agent)
  const onProgress = vi.fn()
  const file = await downloadFile({
    url: 'https://a.cn/1.pdf',
    name: '../报价单(1).pdf',
    extension: 'pdf',
    onProgress,
  })
  expect(file?.toURL()).toBe(target)
  expect(onProgress).toHaveBeenCalledWith(expect.objectContaining({ loaded: 1, total: 2 }))
  expect(window.testShell.callsOf('MediaScannerPlugin.scanFile')).toEqual([[target]])
})

it('gives a nameless video a name', async () => {
  download('android', 'Android 12')
  // An empty name counts as missing, so `MP4_` and the 13 digits of `Date.now()` take its place.
  const file = await downloadVideo({ url: 'https://a.cn/1.mp4', name: '' })
  expect(file?.toURL()).toMatch(/^file:\/\/\/android\/shared\/com\.zandoro\.scm\/ZD_MP4_\d{13}\.mp4$/)
})

it('tells a cancelled download from a failed one', async () => {
  download('android', 'Android 12')
  window.testShell.holdDownload()
  const cancelled = downloadVideo({ url: 'https://a.cn/1.mp4' })
  await settled()
  // Only a running transfer listens for this event, so the download must still be pending here.
  $bus.emit('abort')
  expect(await cancelled).toBeUndefined()

  // Only code 4 counts as cancelled; 3 makes the promise reject.
  window.testShell.failNext('FileTransfer.download', { code: 3 })
  await expect(downloadVideo({ url: 'https://a.cn/1.mp4' })).rejects.toThrow('下载失败！')
})

it('replaces a longer file of the same name as a whole', async () => {
  installShell()
  await writeFileToCache('裁床单.pdf', new Blob(['a long sheet']))
  // Without `/` and `:` this is the first name again. Overwriting without truncating would leave
  // `shortg sheet`.
  const path = await writeFileToCache('裁/床:单.pdf', new Blob(['short']))
  expect(path).toBe('file:///android/cache/裁床单.pdf')
  expect(await window.testShell.files[path ?? '']?.text()).toBe('short')
})

it('takes a photo as a file that can be uploaded', async () => {
  installShell()
  const photo = await takePhoto()
  expect(photo).toMatchObject({ name: 'photo.jpg', type: 'image/jpeg' })
  expect(await photo?.text()).toBe('photo')

  window.testShell.failNext('ImagePicker.openCamera')
  expect(await takePhoto()).toBeUndefined()
})

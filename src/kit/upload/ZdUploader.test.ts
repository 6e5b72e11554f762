/*
 * Runs the mounted uploader against the back end's own handler, which answers within the process
 * through happy-dom's request interceptor. `show` plays the screen that owns the list, and hands
 * back helpers to choose files, press buttons and wait for the end. Each test then reads the
 * items, the button labels or the text of the page. A test that sets `refusal` makes one step fail
 * for the jpg alone.
 */
import { handle } from '#backend/index'
import { openSession } from '#backend/session'
import { mount } from '@vue/test-utils'
import type { DetachedWindowAPI } from 'happy-dom'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import type { UploadItem } from '@/common/attachments'
import { ATTACHEMENT_MAX_SIZE } from '@/common/constants'
import { freshOverlays, installShell, settled, tap } from '@/platform/testing'
import ZdUploader from './ZdUploader.vue'

const { fetch: network } = (window as unknown as { happyDOM: DetachedWindowAPI }).happyDOM.settings
/** Answers one step of the picture b.jpg in place of the back end. */
let refusal: { path: string; status: number; body: string } | undefined

beforeEach(() => {
  freshOverlays()
  refusal = undefined
  const token = openSession(1, [])
  connectQuietly({ headers: () => ({ 'scm-token': token }) })
  network.interceptor = {
    async beforeAsyncRequest({ request, window }) {
      const { pathname: path, searchParams: query } = new URL(request.url)
      const bytes = new Uint8Array(await request.arrayBuffer())
      const headers = Object.fromEntries(request.headers)
      // The request's body decides, not only its path, so the png files before and after go
      // through the same step unharmed.
      const isRefused =
        refusal && path.includes(refusal.path) && new TextDecoder().decode(bytes).includes('jpg')
      const reply = isRefused
        ? refusal
        : await handle({ method: request.method, path, query, headers, body: async () => bytes })
      // The reply serves twice: its body is the content, and the object itself gives the status.
      return new window.Response(reply?.body, reply)
    },
  }
})
// Spies on the console and on `click` would otherwise last into the next test.
afterEach(() => {
  network.interceptor = null
  vi.restoreAllMocks()
})

/**
 * Does the work of `v-model`: each list the uploader emits comes back to it as a prop, and `items`
 * reads that prop.
 */
function show(props: InstanceType<typeof ZdUploader>['$props'] = {}) {
  const uploader = mount(ZdUploader, {
    props: {
      ...props,
      'onUpdate:fileList': (fileList: UploadItem[]) => void uploader.setProps({ fileList }),
    },
    attachTo: document.body,
  })
  const items = () => uploader.props('fileList') ?? []
  const buttons = () => uploader.findAll('button').map(button => button.attributes('aria-label'))
  return {
    uploader,
    items,
    buttons,
    press: (label: string) => uploader.get(`[aria-label=${label}]`).trigger('click'),
    async choose(...files: File[]) {
      const input = uploader.get('input')
      // A script cannot put a plain array into `files`, so an own property hides the real one;
      // `configurable` lets a later choice define it again.
      Object.defineProperty(input.element, 'files', { value: files, configurable: true })
      await input.trigger('change')
    },
    // An empty list passes at once, so this does not show that a file was taken up.
    ended: () => expect.poll(() => items().every(({ status }) => status !== 'uploading')).toBe(true),
  }
}

/**
 * The content is the name itself: the upload of b.jpg carries "jpg" in its bytes, and a stored
 * file can be told by its text.
 */
const picture = (name: string) => new File([name], name, { type: 'image/jpeg' })

it('brings a chosen file to the file store', async () => {
  const { choose, ended, items } = show()
  await choose(picture('领口.png'))
  await ended()
  const [item = {}] = items()
  expect(item).toMatchObject({
    name: '领口.png',
    fileName: '领口.png',
    status: 'done',
    type: 'image',
    fileId: 1,
  })
  expect(await (await fetch(item.url ?? '')).text()).toBe('领口.png')
  expect(document.body.textContent).toContain('上传成功！')
})

// `stored` says whether the address is known by the time of the failure. It is given once the file
// has been put in the store, so only a failure to record it, the last step, leaves the item with a
// `url`.
it.each([
  { path: 'getSignedUrl', status: 200, body: '{"status":400}', stored: false },
  { path: '/files/upload/', status: 403, body: '', stored: false },
  { path: 'saveFileInfo', status: 200, body: '{"status":200,"data":{}}', stored: true },
])('marks a file that fails at $path, and uploads the next', async ({ stored, ...failing }) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  refusal = failing
  const { uploader, choose, ended, items } = show()
  await choose(picture('a.png'), picture('b.jpg'), picture('c.png'))
  await ended()
  expect(items().map(({ status }) => status)).toEqual(['done', 'failed', 'done'])
  expect(Boolean(items()[1]?.url)).toBe(stored)
  expect(uploader.text()).toContain('上传失败')
  expect(uploader.find('.van-loading').exists()).toBe(false)
})

it('keeps no failed file where none is shown', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  refusal = { path: '/files/upload/', status: 500, body: '' }
  const { choose, ended, items } = show({ previewImage: false })
  await choose(picture('a.png'), picture('b.jpg'))
  await ended()
  expect(items().map(({ name }) => name)).toEqual(['a.png'])
  expect(document.body.textContent).toContain('上传失败')
})

it('refuses what is too large, and more than its number of files', async () => {
  // Only the reported size is 12 MB; the content stays a few bytes. That is over the limit of 10
  // MB that holds by default, and passes with `ATTACHEMENT_MAX_SIZE` below.
  const large = Object.defineProperty(picture('large.png'), 'size', { value: 12 * 1024 * 1024 })
  const pictures = show()
  await pictures.choose(large)
  expect(pictures.items()).toEqual([])
  await expect.poll(() => document.body.textContent).toContain('【图片大小不得超过10M】')

  const files = show({ maxSize: ATTACHEMENT_MAX_SIZE, maxCount: 2 })
  await files.choose(large, picture('a.png'), picture('b.png'))
  expect(files.items().map(({ name }) => name)).toEqual(['large.png', 'a.png'])
  expect(files.buttons()).not.toContain('添加')
  await expect.poll(() => document.body.textContent).toContain('最多2个附件')
  // The first such button is that of large.png, so a.png stays, and with room for one more the
  // button 添加 is back.
  await files.press('删除')
  expect(files.buttons()).toEqual(['a.png', '删除', '添加'])
  // The upload still under way must end before the interceptor is taken away.
  await files.ended()
})

it('goes on where a closed uploader has left the list', async () => {
  const closed = show()
  await closed.choose(picture('a.png'), picture('b.png'))
  // Taken while the uploader is still mounted. Its items hold their files, and from these the
  // second uploader can go on.
  const fileList = closed.items()
  closed.uploader.unmount()
  const { ended, items } = show({ fileList })
  await ended()
  expect(items().map(({ status }) => status)).toEqual(['done', 'done'])
})

// Of three presses the first is turned down and opens nothing, the second opens the chooser after
// 同意, and the third opens it with no question answered: two clicks in all.
it('asks for the storage of the phone until the file chooser has been open', async () => {
  installShell({ refused: ['WRITE_EXTERNAL_STORAGE'] })
  const open = vi.spyOn(HTMLInputElement.prototype, 'click').mockReturnValue()
  const { press } = show()
  await press('添加')
  await settled()
  tap('不同意')
  await settled()
  expect(document.body.textContent).toContain('未获取存储权限')
  expect(open).not.toHaveBeenCalled()
  await press('添加')
  await settled()
  tap('同意')
  await settled()
  await press('添加')
  expect(open).toHaveBeenCalledTimes(2)
  window.testShell.remove()
})

it('uploads a photo from the camera', async () => {
  installShell()
  const { press, items, ended } = show({ showCamera: true })
  await press('拍照')
  // The photo may come after the press has resolved, and `ended` would pass on the list while it
  // is still empty.
  await expect.poll(() => items()).toHaveLength(1)
  await ended()
  expect(items()).toMatchObject([{ name: 'photo.jpg', status: 'done' }])
  window.testShell.remove()
})

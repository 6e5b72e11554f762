import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { backButtonManager } from '@/platform/backButtonManager'
import { freshOverlays, installShell, settled, tap } from '@/platform/testing'
import ZdImagePreview from './ZdImagePreview.vue'

beforeEach(() => {
  freshOverlays()
  installShell()
})
afterEach(() => window.testShell.remove())

const files = [{ url: '/front.png' }, { url: '/seam.mp4', fileName: '缝制.mp4' }, { url: '/back.png' }]
const page = () => document.body.textContent

async function openAt(startPosition: number, { atOnce = false } = {}) {
  const preview = mount(ZdImagePreview, { props: { files, startPosition, modelValue: atOnce } })
  await preview.setProps({ modelValue: true })
}

async function press(text: string) {
  tap(text)
  await settled()
}

it.each([false, true])('starts at the tapped file and saves that one, made open: %s', async atOnce => {
  await openAt(2, { atOnce })
  expect(page()).toContain('3 / 3')
  expect(document.querySelector('[aria-label=播放]')).toBeNull()
  await press('下载')
  expect(window.testShell.callsOf('saveImageToAlbum.save')).toEqual([['/back.png']])
  await expect.poll(() => page()).toContain('下载成功！')
})

it('plays a video until the back key closes the player', async () => {
  await openAt(1)
  document.querySelector<HTMLElement>('[aria-label=播放]')?.click()
  await settled()
  expect(document.querySelector('video')?.src).toContain('/seam.mp4')
  backButtonManager.popHandler()
  await settled()
  expect(document.querySelector('video')).toBeNull()
  expect(page()).toContain('2 / 3')
})

it('cancels the download of a video', async () => {
  await openAt(1)
  window.testShell.holdDownload()
  await press('下载')
  expect(page()).toContain('下载中… 50.00%')
  await press('取消下载')
  expect(page()).not.toContain('下载成功！')
  expect(backButtonManager.popHandler()).toBeDefined()
  expect(backButtonManager.popHandler()).toBeUndefined()
})

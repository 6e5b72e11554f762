/*
 * Checks the answer and the toast together, since the one must not come without the other.
 */
import { beforeEach, expect, it } from 'vitest'
import type { UploadItem } from '@/common/attachments'
import { freshOverlays, settled } from '@/platform/testing'
import { isAttachmentUploading } from './isAttachmentUploading'

beforeEach(freshOverlays)

// A failure outweighs an upload under way, and an item without a status, loaded earlier, holds up
// nothing.
it.each<{ items: UploadItem[] | undefined; toast: string }>([
  { items: [{ status: 'uploading' }, { status: 'failed' }], toast: '附件上传失败，请检查！' },
  { items: [{ status: 'done' }, { status: 'uploading' }], toast: '图片上传中！' },
  { items: [{ status: 'done' }, { url: '/loaded.png' }], toast: '' },
  { items: undefined, toast: '' },
])('$items: $toast', async ({ items, toast }) => {
  expect(isAttachmentUploading(items, '图片上传中！')).toBe(toast !== '')
  await settled()
  // Compares the whole page, so an empty text proves that no toast came.
  expect(document.body.textContent).toBe(toast)
})

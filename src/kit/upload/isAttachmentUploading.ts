import { showToast } from 'vant'
import type { UploadItem } from '@/common/attachments'

/** Whether saving must wait for attachments; the user has been told why. */
export function isAttachmentUploading(
  items: readonly UploadItem[] | null | undefined,
  text = '附件上传中！',
): boolean {
  const has = (status: UploadItem['status']) => items?.some(item => item.status === status)
  const reason = has('failed') ? '附件上传失败，请检查！' : has('uploading') ? text : ''
  if (reason) showToast(reason)
  return reason !== ''
}

import type { UploadItem } from '@/common/attachments'

export type MediaFile = Pick<UploadItem, 'url' | 'type' | 'name' | 'fileName'>

/** "image", "video", or the extension itself. */
export function getFileKindByExt(extension: string): string {
  if (/^(jpe?g|png|gif|bmp|tiff?|webp|svg)$/i.test(extension)) return 'image'
  if (/^(mp4|avi|wmv|flv|mov|mkv|mpe?g)$/i.test(extension)) return 'video'
  return extension.toLowerCase()
}

/** By the extension of its address, which may go on with a picture style or a query. */
export function kindOf({ url = '', type = '' }: MediaFile): string {
  const extension = /^[^?#]*\.(\w+)(?:@![\w-]+)?(?:[?#]|$)/.exec(url)?.[1]
  return extension ? getFileKindByExt(extension) : type
}

export function isMedia(file: MediaFile): boolean {
  return ['image', 'video'].includes(kindOf(file))
}

export function nameOf({ fileName, name }: MediaFile): string {
  return fileName || name || ''
}

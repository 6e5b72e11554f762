import { toFileRecords, type UploadItem } from '@/common/attachments'

/** Attachments as an order keeps them. */
export const toOrderFiles = (items: readonly UploadItem[]) =>
  toFileRecords(items).map(({ url, fileName, fileId }) => ({ url, fileName, fileId }))

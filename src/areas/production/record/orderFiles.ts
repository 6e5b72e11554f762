import { toFileRecords, type UploadItem } from '@/common/attachments'
import { kindOf } from '@/kit/media/mediaFile'
import { getFileTypeCode } from '@/kit/upload/uploadFile'
import type { OrderAttachment } from './produceOrderSave'

/** Attachments as an order keeps them, with its number once it has one. */
export const toOrderFiles = (items: readonly UploadItem[], ordersSn?: string): OrderAttachment[] =>
  toFileRecords(items).map(({ url, fileName, fileId }) => ({
    url,
    fileName,
    fileId,
    type: getFileTypeCode(kindOf({ url })),
    ...(ordersSn && { ordersSn }),
  }))

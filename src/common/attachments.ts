import { ATTACHEMENT_MAX_COUNT, CUSTOMER_ATTACHEMENT_MAX_COUNT } from './constants'
import { copiedRow } from './copies'
import { isZeroOrTruthy } from './values'

/** One file in an uploader: just chosen, on its way, or loaded with a saved document. */
export interface UploadItem {
  /** Only of a file chosen in this visit. */
  file?: File
  /** Data URL, until the file has an address. */
  content?: string
  /** Empty for a file that has not started or came with a document. */
  status?: '' | 'uploading' | 'failed' | 'done'
  message?: string
  name?: string
  fileName?: string
  /** "image", "video" or the extension. */
  type?: string
  url?: string
  videoUrl?: string
  /** Id of the stored file. */
  fileId?: number
  showOrder?: number
  /** Id of the attachment in its document. */
  id?: number
}

/** One attachment as a document carries it to the server. */
export interface AttachmentRecord {
  fileId?: number
  url: string
  showOrder: number
  type?: string
  /** In picture lists. */
  name?: string
  /** In file lists. */
  fileName?: string
  id?: number
}

/** The stored files of an uploader, each with the extra fields; positions of files without an address stay free. */
export function toImageRecords<Extra extends object = object>(
  items: readonly UploadItem[] | null | undefined,
  kind: 'images' | 'file' = 'images',
  extra?: Extra,
) {
  const records = (items ?? []).map(({ fileId, url = '', type, name, fileName, id }, showOrder) => ({
    fileId,
    url,
    showOrder,
    type,
    ...(kind === 'images' ? { name: name || fileName } : { fileName: fileName || name }),
    ...(isZeroOrTruthy(id) && { id }),
    ...extra,
  }))
  return records.filter(record => record.url) as (AttachmentRecord & Extra)[]
}

/** Files for a document of its own: those of the one they come from stay with it. */
export const copiedFiles = (files: readonly UploadItem[] | null | undefined): UploadItem[] =>
  (files ?? []).map(copiedRow)

/** For a body that takes the uploader's files as they are: what only their preview needs stays here. */
export const sentItems = (items: readonly UploadItem[]) =>
  items.map(item => ({ ...item, file: undefined, content: undefined }))

export function toFileRecords<Extra extends object = object>(
  items: readonly UploadItem[] | null | undefined,
  extra?: Extra,
) {
  return toImageRecords(items, 'file', extra)
}

/** One company may attach more files to its process nodes. */
const CUSTOMER_COMPANY = 578

export function attachMaxCount(companyId: number | undefined) {
  return companyId === CUSTOMER_COMPANY ? CUSTOMER_ATTACHEMENT_MAX_COUNT : ATTACHEMENT_MAX_COUNT
}

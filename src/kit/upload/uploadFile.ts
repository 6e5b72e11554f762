/*
 * Takes a file through three steps: a signed address from the back end, the upload to it, and the
 * record of the file. What is known is yielded after the second and the third, so the address
 * survives a failure to record. Any failure throws and ends the steps.
 */
import { showFailToast } from 'vant'
import { getSignedUrl, saveFileInfo } from '@/api/files.api'
import type { UploadItem } from '@/common/attachments'
import { kindOf } from '../media/mediaFile'
import { getFileExtension, stampedName } from './uploadNames'

/**
 * Named when the address is signed and sent again as the upload's header; one constant keeps the
 * two alike.
 */
const CONTENT_TYPE = 'application/octet-stream'
const VIDEO = 2

export function getFileTypeCode(kind: string): number {
  if (kind === 'image') return 1
  return kind === 'video' ? VIDEO : 3
}

/** The first part of the MIME type, such as "image" or "application". */
export function mimeKind({ type }: File): string {
  // A file of unknown type has an empty one, which gives an empty kind and so the code 3.
  return type.slice(0, type.indexOf('/'))
}

async function read(file: File) {
  try {
    return await new Response(file).arrayBuffer()
  } catch (error) {
    showFailToast('获取文件出错！')
    throw error
  }
}

/** Brings one file to the file store: gives, step by step, what becomes known of it. */
export async function* uploadFile(
  file: File,
  moduleFlag: string | number,
  gone?: AbortSignal,
): AsyncGenerator<Pick<UploadItem, 'url' | 'videoUrl' | 'type' | 'fileId'>> {
  const body = await read(file)
  const { data: signed } = await getSignedUrl({
    body: {
      fileType: getFileTypeCode(mimeKind(file)),
      fileSuffix: getFileExtension(file.name),
      moduleFlag,
      fileName: stampedName(file.name),
      contentType: CONTENT_TYPE,
    },
  })

  const { url, signedUrl, fileType } = signed
  const { status } = await fetch(signedUrl, {
    method: 'PUT',
    headers: { 'Content-Type': CONTENT_TYPE },
    body,
    signal: gone,
  })
  // `fetch` does not reject on an answer such as 403, so the status is checked here.
  if (status !== 200) throw new Error(`The file store answered ${status}`)
  yield { url, type: kindOf({ url }), ...(fileType === VIDEO && { videoUrl: url }) }

  const { data: stored } = await saveFileInfo({ body: signed })
  if (!stored?.id) throw new Error('The file was not recorded')
  yield { fileId: stored.id }
}

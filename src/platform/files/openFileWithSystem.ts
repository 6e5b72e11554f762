/*
 * Hands a file to the shell's opener with a MIME type looked up from the end of its path.
 */
import { shell } from '../shell/shell'

const MIME_TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  bmp: 'image/bmp',
  webp: 'image/webp',
  gif: 'image/gif',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  pdf: 'application/pdf',
  '3gp': 'video/3gpp',
  avi: 'video/x-msvideo',
  mp3: 'audio/x-mpeg',
  mp4: 'video/mp4',
  wav: 'audio/x-wav',
}

export function getMimeType(extension: string) {
  // Case does not matter: `PDF` finds `application/pdf`. An unlisted extension gets the general
  // binary type.
  return MIME_TYPES[extension.toLowerCase()] ?? 'application/octet-stream'
}

/** Opens a downloaded file in another app. */
export function openFileWithSystem(path: string) {
  // Without a dot `lastIndexOf` gives -1, so the whole path becomes the extension and normally
  // ends at the general type.
  const extension = path.slice(path.lastIndexOf('.') + 1)
  shell.fileOpener?.open(path, getMimeType(extension))
}

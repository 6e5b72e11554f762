/*
 * Keeps files in memory and answers for their addresses. An upload takes three steps:
 * `getSignedUrl` pairs a one-time upload address with the final one, a PUT to the former stores
 * the bytes under the latter, and `saveFileInfo` then gives the stored file an id. `serveFile`
 * also answers with the JSON and HTML registered through `serveJson` and `servePage`, and falls
 * back on drawn pictures and banners.
 */
import { randomUUID } from 'node:crypto'
import { getSignedUrl, saveFileInfo } from '@/api/files.api'
import { drawnBanner } from './banners'
import type { BackendReply, BackendRequest } from './http'
import { picture } from './pictures'
import { refuse, serve } from '../serve'

const FOLDER = '/files/'

const TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  svg: 'image/svg+xml',
  mp4: 'video/mp4',
  pdf: 'application/pdf',
  json: 'application/json;charset=UTF-8',
  html: 'text/html;charset=UTF-8',
}

const stored = new Map<string, Uint8Array>()
/** Addresses that may be written once, with the file that they stand for. */
const signed = new Map<string, string>()
const recorded = new Map<string, number>()

serve(getSignedUrl, ({ body }) => {
  // Letters and digits alone survive, eight at most: `.tar.gz` becomes `targz`.
  const suffix = body.fileSuffix.replace(/[^0-9A-Za-z]/g, '').slice(0, 8)
  const url = `${FOLDER}${randomUUID()}.${suffix}`
  const signedUrl = `${FOLDER}upload/${randomUUID()}`
  signed.set(signedUrl, url)
  return { signedUrl, url, fileType: body.fileType }
})

serve(saveFileInfo, ({ body }) => {
  if (!stored.has(body.url)) refuse('文件不存在，请重新上传')
  // Entries are never removed, so size + 1 is free; saving the same address again returns its
  // first id.
  const id = recorded.get(body.url) ?? recorded.size + 1
  recorded.set(body.url, id)
  return { id }
})

const content = (path: string, body: string | Uint8Array): BackendReply => ({
  status: 200,
  headers: {
    'Content-Type': TYPES[path.split('.').at(-1)?.toLowerCase() ?? ''] ?? 'application/octet-stream',
    'X-Content-Type-Options': 'nosniff',
    'Cache-Control': 'max-age=3600',
  },
  body,
})

const empty = (status: number): BackendReply => ({ status, headers: {}, body: '' })

const webFiles: { path: RegExp; type: 'json' | 'html'; read: () => string }[] = []

/** A configuration file that the client fetches without a login. */
export function serveJson(path: RegExp, read: () => unknown) {
  webFiles.push({ path, type: 'json', read: () => JSON.stringify(read()) })
}

export function servePage(path: RegExp, html: string) {
  webFiles.push({ path, type: 'html', read: () => html })
}

/** The file store: uploads to signed addresses, and what was uploaded or drawn for the seeds. */
export async function serveFile({ method, path, body }: BackendRequest): Promise<BackendReply | undefined> {
  // The first pattern registered wins, whatever the method. `test` keeps its position on a regex
  // with the g flag, so patterns must come without it.
  const file = webFiles.find(file => file.path.test(path))
  if (file) return content(`.${file.type}`, file.read())
  if (!path.startsWith(FOLDER)) return undefined
  if (method === 'PUT') {
    const url = signed.get(path)
    if (!url) return empty(403)
    // Removed before the body is awaited, so a second PUT in the meantime gets 403.
    signed.delete(path)
    stored.set(url, await body())
    return empty(200)
  }
  const found = stored.get(path) ?? picture(path) ?? drawnBanner(path)
  return found === undefined ? empty(404) : content(path, found)
}

import type { UploadItem } from '@/common/attachments'

export const WAITING = { status: 'uploading', message: '等待上传' } as const
const UPLOADING = { status: 'uploading', message: '上传中...' } as const
const FAILED = { status: 'failed', message: '上传失败' } as const
const DONE = { status: 'done', message: '上传完成' } as const

interface Options {
  /** The list as it now is. */
  items: () => readonly UploadItem[]
  announce: (items: UploadItem[]) => void
  /** Gives, step by step, what changes of the file's item; it may stop once that has gone. */
  upload: (file: File, gone: AbortSignal) => AsyncIterable<Partial<UploadItem>>
  onDone?: () => void
}

/**
 * Uploads the new files of a list one after another, in the order in which they came. The list belongs to its
 * screen, where items are added, moved and deleted meanwhile: each step finds its item anew, by its file. Once that has
 * gone the next file follows at once, however long the rest would take.
 */
export function createUploadQueue({ items, announce, upload, onDone }: Options) {
  const taken = new Set<File>()
  let last = Promise.resolve()
  let running: { file: File; stop: () => void } | undefined

  const isThere = (file: File) => items().some(item => item.file === file)

  /** False when the item has gone. */
  function change(file: File, fields: Partial<UploadItem>) {
    if (!isThere(file)) return false
    announce(items().map(item => (item.file === file ? { ...item, ...fields } : item)))
    return true
  }

  async function bring(file: File, gone: AbortSignal) {
    try {
      for await (const fields of upload(file, gone)) if (!change(file, fields)) return
      if (change(file, DONE)) onDone?.()
    } catch (error) {
      if (change(file, FAILED)) console.warn('The upload failed', error)
    }
  }

  async function run(file: File) {
    if (!change(file, UPLOADING)) return
    const gone = new AbortController()
    const stopped = new Promise<void>(resolve => {
      running = { file, stop: () => (gone.abort(), resolve()) }
    })
    await Promise.race([bring(file, gone.signal), stopped])
    running = undefined
  }

  /** Takes up the files that wait in the list, and leaves the one that has gone from it. */
  return function takeUp() {
    if (running && !isThere(running.file)) running.stop()
    for (const { file, status } of items()) {
      if (!file || status !== 'uploading' || taken.has(file)) continue
      taken.add(file)
      last = last.then(() => run(file)).then(() => void taken.delete(file))
    }
  }
}

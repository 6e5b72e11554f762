import type { UploadItem } from '@/common/attachments'

export const WAITING = { status: 'uploading', message: '等待上传' } as const
const UPLOADING = { status: 'uploading', message: '上传中...' } as const
const FAILED = { status: 'failed', message: '上传失败' } as const
const DONE = { status: 'done', message: '上传完成' } as const

interface Options {
  /** The list as it now is. */
  items: () => readonly UploadItem[]
  announce: (items: UploadItem[]) => void
  /** Gives, step by step, what changes of the file's item. */
  upload: (file: File) => AsyncIterable<Partial<UploadItem>>
  onDone?: () => void
}

/**
 * Uploads the new files of a list one after another, in the order in which they came. The list belongs to its
 * screen, where items are added, moved and deleted meanwhile: each step finds its item anew, by its file, and
 * the upload ends when that has gone.
 */
export function createUploadQueue({ items, announce, upload, onDone }: Options) {
  const taken = new Set<File>()
  let last = Promise.resolve()

  /** False when the item has gone. */
  function change(file: File, fields: Partial<UploadItem>) {
    const list = items()
    const isThere = list.some(item => item.file === file)
    if (isThere) announce(list.map(item => (item.file === file ? { ...item, ...fields } : item)))
    return isThere
  }

  async function run(file: File) {
    if (!change(file, UPLOADING)) return
    try {
      for await (const fields of upload(file)) if (!change(file, fields)) return
      if (change(file, DONE)) onDone?.()
    } catch (error) {
      console.warn('The upload failed', error)
      change(file, FAILED)
    }
  }

  /** Takes up the files that wait in the list. */
  return function takeUp() {
    for (const { file, status } of items()) {
      if (!file || status !== 'uploading' || taken.has(file)) continue
      taken.add(file)
      last = last.then(() => run(file)).then(() => void taken.delete(file))
    }
  }
}

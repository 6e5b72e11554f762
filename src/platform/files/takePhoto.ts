/*
 * Turns the path that the camera plugin answers with into an object that can be used like a
 * `File`: the path is opened as an entry, its bytes are read and a typed blob is built from them.
 */
import { answerOf, pluginProxy } from '../shell/pluginProxy'
import { openLocal, type LocalFile } from '../shell/shell'
import { within } from '../shell/within'

function read(file: File) {
  return new Promise<ArrayBuffer>((resolve, reject) => {
    const reader = new FileReader()
    reader.addEventListener('load', () => resolve(reader.result as ArrayBuffer))
    reader.addEventListener('error', () => reject(reader.error))
    reader.readAsArrayBuffer(file)
  })
}

async function photoAt(path: string): Promise<File> {
  const entry = await openLocal<LocalFile>(path.startsWith('/') ? `file://${path}` : path)
  const file = await new Promise<File>((resolve, reject) => entry.file(resolve, reject))
  // In the shell the constructor of File makes something else.
  const photo = new Blob([await read(file)], { type: file.type || 'image/jpeg' })
  // The result is a `Blob` with two added properties, so `instanceof File` does not hold for it.
  return Object.assign(photo, { name: entry.name, lastModified: file.lastModified }) as File
}

/** Takes one photo; nothing when the user backs out or the camera fails. */
export async function takePhoto(): Promise<File | undefined> {
  const options = {
    quality: 100,
    allowEdit: false,
    compress: false,
    correctOrientation: true,
    resultType: 'path',
  } as const
  try {
    const path = await answerOf<string>((resolve, reject) =>
      pluginProxy.ImagePicker('openCamera', resolve, reject, options),
    )
    // The limit covers reading only, not the time the user spends in the camera. Awaiting here
    // lets the `catch` turn a late or failed read into `undefined`.
    return path ? await within(30_000, photoAt(path)) : undefined
  } catch {
    return undefined
  }
}

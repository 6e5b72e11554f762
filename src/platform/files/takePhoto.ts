import { pluginProxy } from '../pluginProxy'
import { openLocal, type LocalFile } from '../shell'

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
  return Object.assign(photo, { name: entry.name, lastModified: file.lastModified }) as File
}

/** Takes one photo; nothing when the user backs out or the camera fails. */
export function takePhoto(): Promise<File | undefined> {
  return new Promise(resolve => {
    const nothing = () => resolve(undefined)
    const camera = pluginProxy.ImagePicker(
      'openCamera',
      path => photoAt(path).then(resolve, nothing),
      nothing,
      {
        quality: 100,
        allowEdit: false,
        compress: false,
        correctOrientation: true,
        resultType: 'path',
      },
    )
    void camera.reached.then(reached => reached || nothing())
  })
}

/*
 * Stores a blob under a cleaned name in a folder chosen by platform. Opening the folder, getting
 * the file, emptying it and writing follow strictly one after another, all under one limit of 30
 * seconds. A failure in any of them ends in a toast and `undefined`.
 */
import { showToast } from 'vant'
import { APP_ONLY } from '../shell/browserPlugins'
import { excludeSpecial } from './fileNames'
import { isIOS } from '../device'
import { openLocal, shell, type LocalFile, type LocalFileWriter, type LocalFolder } from '../shell/shell'
import { within } from '../shell/within'

/**
 * The handlers are set before `act` runs, so its outcome cannot be missed. Each call replaces
 * them, so steps on one writer must not overlap.
 */
function step(writer: LocalFileWriter, act: () => void) {
  return new Promise((resolve, reject) => {
    Object.assign(writer, { onwrite: resolve, onerror: reject })
    act()
  })
}

async function write(folder: string, fileName: string, content: Blob) {
  const directory = await openLocal<LocalFolder>(folder)
  const file = await new Promise<LocalFile>((resolve, reject) =>
    directory.getFile(fileName, { create: true }, resolve, reject),
  )
  const writer = await new Promise<LocalFileWriter>((resolve, reject) => file.createWriter(resolve, reject))
  // A longer file of this name would keep its end.
  await step(writer, () => writer.truncate(0))
  await step(writer, () => writer.write(content))
}

/** Writes a file for the share sheet and gives its address; nothing, after telling the user, when that fails. */
export async function writeFileToCache(name: string, content: Blob): Promise<string | undefined> {
  const { folders } = shell
  if (!folders) {
    showToast(APP_ONLY)
    return undefined
  }
  const folder = isIOS() ? folders.documentsDirectory : folders.externalCacheDirectory
  const fileName = excludeSpecial(name)
  try {
    await within(30_000, write(folder, fileName, content))
    // Nothing is put between the two, so the folder must end in a slash.
    return folder + fileName
  } catch (error) {
    console.warn('The file was not written', error)
    showToast(`无法在 ${folder} 保存pdf文件`)
    return undefined
  }
}

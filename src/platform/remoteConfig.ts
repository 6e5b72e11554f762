import { fetchFile } from '@/api/client'
import { contentFiles } from '@/api/content.api'
import { isObject } from '@/common/values'

export interface RemoteConfig {
  /** Pictures on the workbench. */
  bannerList?: { url: string }[]
}

let loaded: Promise<RemoteConfig | undefined> | undefined

async function fetchConfig() {
  try {
    const file = await fetchFile(`${contentFiles.remoteConfig}?t=${Date.now()}`)
    return isObject(file) ? (file as RemoteConfig) : undefined
  } catch {
    // Offline at start: this run goes without.
    return undefined
  }
}

/** What the one fetch of this run has brought; nothing when it failed. */
export function getRemoteConfig() {
  return (loaded ??= fetchConfig())
}

import { serverConfig } from './servers'

const { cdnServer, zandoroUrl } = serverConfig

/** Files that are read without a login. */
export const contentFiles = {
  remoteConfig: `${cdnServer}/dms/prod/${import.meta.env.VITE_REMOTE_CONFIG ?? 'config'}.json`,
  versions: `${cdnServer}/app/scm/download/version.json`,
  /** How outside links are opened. */
  commonConfig: `${zandoroUrl}/download/data/commonConfig.json`,
}

const settings = import.meta.env

/** Files on the content server, read without a login. */
export const remoteConfigPath = `/dms/prod/${settings.VITE_REMOTE_CONFIG ?? 'config'}.json`
export const versionFilePath = '/app/scm/download/version.json'

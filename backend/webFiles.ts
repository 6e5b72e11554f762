import { getAppPatchVersion } from '@/api/account.api'
import { bannerUrls } from './banners'
import { serveJson } from './files'
import { serveAccount } from './serve'

serveJson(/^\/download\/data\/commonConfig\.json$/, () => ({
  startAppRule: [],
  cloudPrintTaoBao: { bluePrint: '' },
}))

// The remote configuration; its file name is a setting of the build.
serveJson(/^\/dms\/prod\/[\w-]+\.json$/, () => ({
  bannerList: bannerUrls.map(url => ({ url })),
}))

serveJson(/^\/app\/scm\/download\/version\.json$/, () => [
  { ios_online_version: '6.27.0', ios_store_url: '' },
])

// No phone gets packages of its own.
serveAccount(getAppPatchVersion, () => ({ object: {} }))

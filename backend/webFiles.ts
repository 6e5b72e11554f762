import { serveJson } from './files'

serveJson(/^\/download\/data\/commonConfig\.json$/, () => ({
  startAppRule: [],
  cloudPrintTaoBao: { bluePrint: '' },
}))

// The remote configuration; its file name is a setting of the build.
serveJson(/^\/dms\/prod\/[0-9a-f]+\.json$/, () => ({
  bannerList: [{ url: '/files/drawn/banner-season.svg' }, { url: '/files/drawn/banner-tickets.svg' }],
}))

serveJson(/^\/app\/scm\/download\/version\.json$/, () => [
  { ios_online_version: '6.27.0', ios_store_url: '' },
])

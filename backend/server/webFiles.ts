import { getAppPatchVersion } from '@/api/account.api'
import { bannerUrls } from './banners'
import { serveJson, servePage } from './files'
import { serveAccount } from '../serve'

serveJson(/^\/download\/data\/commonConfig\.json$/, () => ({
  startAppRule: [],
  cloudPrintTaoBao: { bluePrint: '/mms/front/help/printers' },
}))

// The remote configuration; its file name is a setting of the build.
serveJson(/^\/dms\/prod\/[\w-]+\.json$/, () => ({
  bannerList: bannerUrls.map(url => ({ url })),
}))

serveJson(/^\/app\/scm\/download\/version\.json$/, () => [
  { ios_online_version: '6.27.0', ios_store_url: '' },
])

// Terms, privacy policy and tutorials stand on the maker's own site.
servePage(
  /^\/mms\/front\/help\//,
  `<!doctype html><html lang="zh-CN"><meta name="viewport" content="width=device-width"><title>帮助文档</title>
<body style="margin:48px 24px;font:16px/1.8 sans-serif;color:#1f2329"><h1 style="font-size:20px">帮助文档</h1>
<p>服务条款、隐私保护协议和使用教程由赞多官网提供。这里是演示环境，没有这些内容。</p>`,
)

// No phone gets packages of its own.
serveAccount(getAppPatchVersion, () => ({ object: {} }))

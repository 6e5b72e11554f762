import { usePrinterStore, type StartAppRule } from '@/store/printer'
import { openLink } from './openLink'
import { isAndroid, isIOS } from './device'
import { pluginProxy } from './shell/pluginProxy'
import { shell } from './shell/shell'

/** What starts the app that the rule names; nothing when the browser is to open the address. */
function appTarget(address: string, { appType, component, uri }: StartAppRule) {
  if (isIOS() && appType !== undefined && 'taobao'.includes(appType)) {
    return { target: component ? address.replace('https://', component) : uri || address }
  }
  if (isAndroid() && component) {
    return {
      target: {
        action: 'ACTION_MAIN',
        category: 'CATEGORY_DEFAULT',
        type: 'text/css',
        package: 'com.zandoro.startapp',
        uri: uri || address,
        flags: ['FLAG_ACTIVITY_CLEAR_TOP', 'FLAG_ACTIVITY_CLEAR_TASK'],
        component,
        intentstart: 'startActivity',
      },
      extras: { EXTRA_STREAM: 'extraValue1', extraKey2: 100500 },
    }
  }
  return undefined
}

/** Opens an address in the app that the server's rules name for it, else in the phone's browser. */
export function openExternalLink(address: string) {
  const rule = usePrinterStore().startAppRule.find(
    ({ containsString }) => containsString !== undefined && address.includes(containsString),
  )
  if (rule?.newUrl) return openLink(rule.newUrl + encodeURIComponent(address))

  const start = rule && appTarget(address, rule)
  if (!start || !shell.startApp) return openLink(address)
  shell.startApp.set(start.target, start.extras).start(
    () => {},
    () => openLink(address),
  )
}

interface CustomerService {
  corpId: string
  corpUrl: string
}

const CUSTOMER_SERVICE: CustomerService = {
  corpId: 'wx5c21be9a7d04e3f6',
  corpUrl: 'https://work.weixin.qq.com/kfid/kfc7a31e6c58b2049d1',
}

/** The maker's customer service, unless another one is named. */
export function openWorkWeChatCustomer(target?: CustomerService) {
  if (shell.wechat) pluginProxy.wechat('openCustomerService', target?.corpUrl ? target : CUSTOMER_SERVICE)
}

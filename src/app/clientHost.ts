import { showFailToast, showToast } from 'vant'
import type { ClientHost } from '@/api/client'
import { relogin } from '@/navigation/relogin'
import { router } from '@/navigation/router'
import { appRuntime } from '@/platform/appRuntime'
import { alert, confirm } from '@/platform/dialogs'
import { hideLoading, showLoading } from '@/platform/loading'
import { getLogChannel } from '@/platform/usageLog'
import { useUserStore } from '@/store/user'

const DURATION = 2000

/** What the HTTP client needs to know and to show. */
export const clientHost: ClientHost = {
  headers() {
    const { token, cid, id } = useUserStore().userLoginInfo
    return {
      'scm-token': token,
      'scm-cid': cid,
      'scm-uid': id,
      'scm-app-version': appRuntime.appVersion,
      'zd-referer': 'zerAreJson',
      channelCode: getLogChannel(),
    }
  },
  showLoading,
  hideLoading,
  toast: (message, options) => showToast({ message, duration: DURATION, ...options }),
  failToast: message => showFailToast({ message, duration: DURATION }),
  alert: message => alert({ message, messageAlign: 'left' }),
  async offerUpdate(message) {
    if (!(await confirm(message))) return
    const { checkAppUpdate } = await import('@/platform/update/checkAppUpdate')
    const newerApp = await checkAppUpdate({ quiet: true })
    newerApp?.start()
  },
  endLogin: relogin,
  screen: () => router.currentRoute.value,
}

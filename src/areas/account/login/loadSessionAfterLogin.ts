import type { UserLoginInfo } from '@/api/account.api'
import { launchFromWeChat } from '@/platform/launchFromWeChat'
import { useUserStore } from '@/store/user'

/** Makes a login the signed-in state; rights and configuration follow while the next screen already shows. */
export function loadSessionAfterLogin(login: UserLoginInfo | undefined) {
  if (!login) return
  const user = useUserStore()
  user.userLoginInfo = login
  user.isUsedApp = true
  user.loadSession()
  if (login.cid) launchFromWeChat()
}

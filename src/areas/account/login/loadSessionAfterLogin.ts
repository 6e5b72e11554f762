import type { UserLoginInfo } from '@/api/account.api'
import { launchFromWeChat } from '@/platform/launchFromWeChat'
import { useUserStore } from '@/store/user'

/** Makes a login the signed-in state; rights and configuration follow while the next screen already shows. */
export function loadSessionAfterLogin(login: UserLoginInfo | undefined) {
  if (!login) return
  const user = useUserStore()
  user.userLoginInfo = login
  user.SET_FIRST_LOGIN()
  user.GET_USERAUTHS().catch(() => {}) // Shown by the HTTP client.
  void user.getAllSysConfig()
  void user.getUserConfigList()
  void user.getThirdparty()
  void user.getFlowConfigList()
  if (login.cid) launchFromWeChat()
}

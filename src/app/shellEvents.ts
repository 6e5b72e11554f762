import { pressBack } from '@/navigation/backKey'
import { enterRoute } from '@/navigation/links/enterRoute'
import { setStatusBarBgColorByHex } from '@/platform/device'
import { deviceReady } from '@/platform/shell/deviceReady'
import { launchFromWeChat, openLinksWith } from '@/platform/launchFromWeChat'
import { onShellEvent } from '@/platform/shell/shell'
import { getTracker } from '@/platform/usageLog'
import { useUserStore } from '@/store/user'

/** Answers the phone: its back key from the start, the rest once the plugins can be called. */
export async function listenToShell() {
  onShellEvent('backbutton', pressBack)
  openLinksWith(enterRoute)
  getTracker()
  await deviceReady
  setStatusBarBgColorByHex()
  if (useUserStore().userLoginInfo.cid) launchFromWeChat()
}

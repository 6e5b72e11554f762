import { pressBack } from '@/navigation/backKey'
import { setStatusBarBgColorByHex } from '@/platform/device'
import { deviceReady } from '@/platform/deviceReady'
import { launchFromWeChat } from '@/platform/launchFromWeChat'
import { onShellEvent } from '@/platform/shell'
import { useUserStore } from '@/store/user'

/** Answers the phone: its back key from the start, the rest once the plugins can be called. */
export async function listenToShell() {
  onShellEvent('backbutton', pressBack)
  await deviceReady
  setStatusBarBgColorByHex()
  if (useUserStore().userLoginInfo.cid) launchFromWeChat()
}

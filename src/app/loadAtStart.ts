import { completeRoutes, router } from '@/navigation/router'
import { getRemoteConfig } from '@/platform/remoteConfig'
import { usePrinterStore } from '@/store/printer'
import { useUserStore } from '@/store/user'

/** What every start brings up to date. The first screen needs none of it, so it comes after that is painted. */
export function loadAtStart() {
  completeRoutes()
  void getRemoteConfig()
  void usePrinterStore().GET_APP_RULE()
  const user = useUserStore()
  void user.getAllSysConfig()
  void user.getUserConfigList()
  void user.GET_USERAUTHS()
  router.afterEach(() => user.loadMissing())
  if (import.meta.env.PROD) setTimeout(fetchAhead, 5000)
}

function fetchAhead() {
  try {
    return new Worker(new URL('fetchAhead.ts', import.meta.url))
  } catch {
    // A shell with a scheme of its own may refuse workers: there the screens come with their first visit.
    return undefined
  }
}

/** Once the phone has drawn what is due: the first frame is on its way when it is asked for, and there at the second. */
export function afterFirstFrame(work: () => void) {
  requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(work, 50)))
}

import { ref, watch } from 'vue'
import { queryUserConfigList } from '@/api/account.api'
import { deviceUuid } from '@/platform/device'
import { shell } from '@/platform/shell/shell'
import { silentHotUpdateCheck } from '@/platform/update/hotUpdate'
import { trackLog } from '@/platform/usageLog'
import { useUserStore } from '@/store/user'
import { getMenusByKeys, useShownMenus } from '../menus/menuEntries'
import { parseJson } from '@/common/requests/parseJson'

/** Set once the workbench of a login is known; a logout clears it away with everything else. */
const KNOWN = 'workbenchKnown'

/** Rights and switches hold nothing up for longer. */
const PATIENCE = 3000

/** The user's common functions: as this phone knows them, then as the server keeps them. */
export function useHomeMenus() {
  const user = useUserStore()
  const configMenus = useShownMenus(() => getMenusByKeys(user.homeMenus))
  const hasAnswered = ref(false)
  const isLate = ref(false)
  setTimeout(() => (isLate.value = true), PATIENCE)

  /**
   * False right after a login: choice, rights and switches arrive one by one, and are shown together. The choice is
   * always waited for, so that no function moves away under the finger.
   */
  const isKnown = ref(KNOWN in localStorage)
  const hasRest = () => user.sysConfigList.length > 0 && Object.keys(user.permissionRemarkMap).length > 0
  watch(
    () => hasAnswered.value && (isLate.value || hasRest()),
    known => {
      // A logout takes it all away again.
      if (!known) return
      isKnown.value = true
      localStorage.setItem(KNOWN, 'true')
    },
  )

  async function load() {
    const before = user.homeMenus
    const { data } = await queryUserConfigList({ body: { configKeyList: ['homeMenus'] }, hideLoading: true })
    void silentHotUpdateCheck()
    if (shell.present) trackLog('mobileUuid', deviceUuid() ?? 0)
    const saved = parseJson(data?.find(({ configKey }) => configKey === 'homeMenus')?.configValue)
    // Whoever has chosen others meanwhile wants those.
    if (saved && user.homeMenus === before) user.homeMenus = getMenusByKeys(saved).map(({ key }) => key)
  }

  void load().finally(() => (hasAnswered.value = true))
  return { configMenus, isKnown }
}

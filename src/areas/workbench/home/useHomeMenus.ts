import { ref } from 'vue'
import { queryUserConfigList } from '@/api/account.api'
import { deviceUuid } from '@/platform/device'
import { shell } from '@/platform/shell'
import { silentHotUpdateCheck } from '@/platform/update/hotUpdate'
import { trackLog } from '@/platform/usageLog'
import { useUserStore } from '@/store/user'
import { getMenusByKeys, useShownMenus } from '../menus/menus'
import { parseJson } from '../parseJson'

/** The user's common functions: as this phone knows them, then as the server keeps them. */
export function useHomeMenus() {
  const user = useUserStore()
  const configMenus = useShownMenus(() => getMenusByKeys(user.homeMenus))
  /** False right after a login, when the phone knows nothing of the user yet. */
  const isKnown = ref(user.permissions.length > 0)

  async function load() {
    const { data } = await queryUserConfigList({ body: { configKeyList: ['homeMenus'] }, hideLoading: true })
    void silentHotUpdateCheck()
    if (shell.present) trackLog('mobileUuid', deviceUuid() ?? 0)
    const saved = parseJson(data?.find(({ configKey }) => configKey === 'homeMenus')?.configValue)
    if (saved) user.homeMenus = getMenusByKeys(saved).map(({ key }) => key)
  }

  void load().finally(() => (isKnown.value = true))
  return { configMenus, isKnown }
}

import { useBusinessStore } from './business'
import { useDefaultConfigStore } from './defaultConfig'
import { useRefreshOrderStore } from './refreshOrder'
import { useUserStore } from './user'

/**
 * Forgets the login on this device. The search history and the first-use flag stay, and so do the printers,
 * which belong to the device.
 */
export function forgetLogin() {
  const user = useUserStore()
  const { searchHostoryKey, isUsedApp } = user
  for (const store of [user, useBusinessStore(), useRefreshOrderStore(), useDefaultConfigStore()])
    store.$reset()
  localStorage.clear()
  user.$patch({ searchHostoryKey, isUsedApp })
}

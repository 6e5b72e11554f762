import { flushPromises } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { afterAll, beforeAll, beforeEach } from 'vitest'
import type { UserLoginInfo } from '@/api/account.api'
import { permissionKeys } from '@/common/permissions'
import { freshOverlays } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import { currentScreen, navigate, router } from './router'
import { ROUTES, type RouteName } from './routes'
import { visitOf } from './visits'

/** Puts an empty screen at every route; each test starts on the workbench, with nobody logged in. */
export function useEmptyScreens() {
  const names = Object.keys(ROUTES) as RouteName[]
  beforeAll(() => {
    for (const name of names) router.addRoute({ name, path: ROUTES[name].path, component: {}, meta: {} })
  })
  afterAll(() => {
    for (const name of names) router.removeRoute(name)
  })
  beforeEach(async () => {
    freshOverlays()
    setActivePinia(createPinia())
    await navigate('home')
  })
}

const permissionRemarkMap = Object.fromEntries(permissionKeys.map(key => [key, key]))

/** Somebody has logged in who holds these rights; a refusal shows the keys of the missing ones. */
export function logIn(permissions: string[], login: UserLoginInfo = { token: 'T', cid: 7 }) {
  const user = useUserStore()
  user.userLoginInfo = login
  user.SET_PERMISSIONS({ permissions, permissionRemarkMap })
}

/** The screen shown, and what it was opened with. */
export const currentVisit = () => ({ name: currentScreen(), ...visitOf(router.currentRoute.value) })

/** The screen shown once everything under way has arrived. */
export async function arrival() {
  await flushPromises()
  return currentVisit()
}

import { forgetLogin } from '@/store/reset'
import { navigate } from './router'
import { setCacheReset } from './screenCache'

const PAUSE = 2000
let lastRun = -PAUSE

/** Ends the login on this device. A burst of replies that say so ends it once. */
export function relogin() {
  const now = performance.now()
  if (now - lastRun < PAUSE) return
  lastRun = now
  forgetLogin()
  setCacheReset(true)
  void navigate('login', { replace: true })
}

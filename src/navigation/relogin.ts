import { forgetLogin } from '@/store/reset'
import { navigate } from './router'
import { setCacheReset } from './screenCache'

/** Ends the login on this device. */
export function relogin() {
  forgetLogin()
  setCacheReset(true)
  void navigate('login', { replace: true })
}

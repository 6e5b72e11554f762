import { forgetLogin } from '@/store/reset'
import { navigate } from './router'
import { resetScreenCaches } from './screenCache'

/** Ends the login on this device. */
export function relogin() {
  forgetLogin()
  resetScreenCaches()
  void navigate('login', { replace: true })
}

import { closeToast } from 'vant'
import { changesUnderWay } from '@/api/changes'
import { leaveDialog } from '@/platform/dialogs'
import { forgetLogin } from '@/store/reset'
import { navigate } from './router'
import { resetScreenCaches } from './screenCache'
import { forgetVisits } from './visits'

/** Ends the login on this device. */
export function relogin() {
  forgetLogin()
  leaveDialog()
  // One that waits for a reply to this login would block the login screen for good.
  closeToast()
  resetScreenCaches()
  forgetVisits()
  // Its answers reach nobody any more, and every form of the next login would wait for them.
  changesUnderWay.clear()
  void navigate('login', { replace: true })
}

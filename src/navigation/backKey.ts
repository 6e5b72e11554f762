import { backButtonManager } from '@/platform/backButtonManager'
import { exitApp } from '@/platform/device'
import { confirm } from '@/platform/dialogs'
import { hideLoading } from '@/platform/loading'
import { callOffOpening, goBack, navigate, router } from './router'
import { isTabRoute } from './routes'
import { pressBackOnScreen } from './useBackKey'

async function askToLeave() {
  if (await confirm({ title: '退出应用', message: '您确定退出应用吗？' })) exitApp()
}

/** What the phone's back key does: what is on its way or was opened last goes, and the app is never left unasked. */
export function pressBack() {
  const route = router.currentRoute.value.name
  if (callOffOpening() || backButtonManager.popHandler()) return
  if (route === 'login' || route === 'home') void askToLeave()
  else if (pressBackOnScreen()) return
  else if (isTabRoute(route)) void navigate('home')
  else {
    goBack()
    hideLoading()
  }
}

import type { App } from 'vue'
import { RequestError } from '@/api/client'
import { backButtonManager } from '@/platform/backButtonManager'
import { ask } from '@/platform/dialogs'

/** A refused request has shown its message; what else fails is a fault and stays visible. */
export function ignoreShownErrors(app: App) {
  app.config.errorHandler = error => {
    if (!(error instanceof RequestError)) console.error(error)
  }
  addEventListener('unhandledrejection', event => {
    if (event.reason instanceof RequestError) event.preventDefault()
  })
}

/** Screens come when they are needed. One that the network has failed once, web views do not ask for again. */
export function offerReload() {
  addEventListener('vite:preloadError', async () => {
    const question = {
      message: '网络异常，页面未能加载。重新加载后，未保存的内容将丢失。',
      confirmButtonText: '重新加载',
    }
    const answer = await ask(question)
    if (answer === 'confirm') location.reload()
    // A list or form that has opened without its code has no arrow that leads back to what was typed.
    const bare = document.querySelector('.van-popup:empty:not([style*="display: none"])')
    if (answer === 'cancel' && bare) backButtonManager.popHandler()
  })
}

const NOTHING = 'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg"/%3E'

/** A picture that is gone leaves its place empty, like one that was never there. */
export function emptyMissingPictures() {
  const empty = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.alt) return
    target.src = NOTHING
    target.style.background = 'var(--page)'
  }
  addEventListener('error', empty, true)
}

import type { App } from 'vue'
import { RequestError } from '@/api/client'

/** A refused request has shown its message; what else fails is a fault and stays visible. */
export function ignoreShownErrors(app: App) {
  app.config.errorHandler = error => {
    if (!(error instanceof RequestError)) console.error(error)
  }
  addEventListener('unhandledrejection', event => {
    if (event.reason instanceof RequestError) event.preventDefault()
  })
}

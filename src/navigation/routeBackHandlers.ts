import { router } from './router'

type Handler = () => void

const handlers = new Map<unknown, Handler>()

/** Screens that take the back key for themselves, by route; at most one handler a route. */
export const routeBackHandlers = {
  /** Registers for the current route; the result ends that. */
  register(handler: Handler): () => void {
    const { name } = router.currentRoute.value
    handlers.set(name, handler)
    return () => {
      // Another screen may have taken over.
      if (handlers.get(name) === handler) handlers.delete(name)
    }
  },
  /** False when nobody has registered for the current route. */
  run(): boolean {
    const handler = handlers.get(router.currentRoute.value.name)
    handler?.()
    return handler !== undefined
  },
}

import { router } from './router'

type Handler = () => void

const handlers = new Map<string, Handler>()
const current = () => String(router.currentRoute.value.name ?? '')

/** Screens that take the back key for themselves, by route name; at most one handler a route. */
export const routeBackHandlers = {
  /** Registers for the current route; the result empties that route's entry. */
  register(handler: Handler): Handler | undefined {
    const name = current()
    if (!name) return undefined
    handlers.set(name, handler)
    return this.clear(name)
  },
  clear: (name: string) => () => {
    handlers.delete(name)
  },
  getRegisterFunc: (name: string) => handlers.get(name),
  shouldTrigger: () => handlers.has(current()),
  excuteFunc: () => handlers.get(current())?.(),
}

import type { RequestError } from './client'

/** What this phone has asked the servers to change, so that whoever shows it knows when to look again. */
const underway = new Set<Promise<unknown>>()
let sent = 0
let lost = 0

export function noteChange(reply: Promise<unknown>) {
  sent++
  underway.add(reply)
  const end = () => underway.delete(reply)
  reply.then(end, (error: RequestError) => {
    end()
    if (error.isLost) lost++
  })
}

export interface ChangesSince {
  any(): boolean
  /** An answer is missing: what was sent may have been done after all. */
  inDoubt(): boolean
}

/** Tells what has been sent from now on. */
export function watchChanges(): ChangesSince {
  const before = { sent, lost }
  return { any: () => sent > before.sent, inDoubt: () => lost > before.lost || underway.size > 0 }
}

/** Calls once those that are on their way now have ended, if there are any. */
export function afterChanges(look: () => void) {
  if (underway.size) void Promise.allSettled(underway).then(look)
}

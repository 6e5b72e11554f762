import { RequestError } from './client'

/** For requests that only suggest something. */
export const QUIET = { hideLoading: true, noErrorToast: true, errorSilence: true } as const
/** For what follows from a choice in a form: whoever saves at once gets it, since the buttons wait for the answer. */
export const AWAITED = { patience: 5000 } as const
/** For what a label is looked up by: whoever waits for it is told when no answer comes, and can scan it again. */
export const SCANNED = { patience: 10_000 } as const

/**
 * The data that a screen can do without: nothing, and no word, when they fail to come, in whatever way.
 *
 *     const last = await orNothing(getLastOrder, { query: { goodsId } })
 */
export async function orNothing<Call extends [object?], Data>(
  ask: (...call: Call) => Promise<{ data: Data }>,
  ...[call]: Call
): Promise<Data | undefined> {
  try {
    return (await ask(...([{ ...QUIET, ...call }] as unknown as Call))).data
  } catch (error) {
    if (!(error instanceof RequestError)) throw error
    return undefined
  }
}

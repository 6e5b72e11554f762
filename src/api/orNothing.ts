import { RequestError } from './client'

/** For requests that only suggest something. */
export const QUIET = { hideLoading: true, noErrorToast: true, errorSilence: true } as const

/** The data that a screen can do without: nothing when the request is refused. */
export async function orNothing<Data>(request: Promise<{ data: Data }>): Promise<Data | undefined> {
  try {
    return (await request).data
  } catch (error) {
    if (!(error instanceof RequestError)) throw error
    return undefined
  }
}

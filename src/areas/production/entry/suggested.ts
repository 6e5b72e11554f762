import { RequestError } from '@/api/client'

/** For requests that only suggest something. */
export const QUIET = { hideLoading: true, noErrorToast: true, errorSilence: true } as const

/** Without its answer a field stays as it is. */
export async function suggested<Data>(request: Promise<{ data: Data }>): Promise<Data | undefined> {
  try {
    return (await request).data
  } catch (error) {
    if (!(error instanceof RequestError)) throw error
    return undefined
  }
}

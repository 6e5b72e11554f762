import { RequestError } from './client'
import { asBody } from './replyBody'

const GATEWAY = 502

/** The service itself has refused, and no gateway in its place. */
export const isRefused = (error: unknown): error is RequestError =>
  error instanceof RequestError && (asBody(error.reply).status ?? GATEWAY) < GATEWAY

/**
 * For what a page can do without once it is refused; the user has been told so. Without an answer, the page is loaded
 * once more:
 *
 *     const needs = await loadNeeds(sn).catch(nothingIfRefused)
 */
export function nothingIfRefused(error: unknown) {
  if (!isRefused(error)) throw error
  return undefined
}

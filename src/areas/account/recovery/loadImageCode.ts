import { captchaImage } from '@/api/account.api'

/** A new image code, as the source of a picture. */
export async function loadImageCode(): Promise<string> {
  const random = Date.now()
  try {
    const { object } = await captchaImage({ query: { type: 'base64', random } })
    if (object) return object
  } catch {
    // An older service knows only the plain form.
  }
  const reply: unknown = await captchaImage({ query: { random }, noErrorPop: true })
  return typeof reply === 'string' ? reply : ''
}

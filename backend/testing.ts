import { handle } from './index'
import { openSession } from './session'
import { afterEach, beforeEach, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import type { PermissionKey } from '@/common/permissions'

const lowerCase = (headers: object = {}) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), String(value)]))

/** Lets the screens of a test talk to the local back end, as its owner with these rights. */
export function useBackend(...rights: PermissionKey[]) {
  const shown: string[] = []
  beforeEach(() => {
    shown.length = 0
    const token = openSession(1, rights)
    let cookie = ''
    connectQuietly({
      headers: () => ({ 'scm-token': token }),
      toast: message => shown.push(message),
      failToast: message => shown.push(message),
    })
    const request = vi.spyOn(http, 'request').mockClear()
    request.mockImplementation(async ({ url = '', data, params, headers }) => {
      const reply = await handle({
        method: 'POST',
        path: url,
        query: new URLSearchParams(params as Record<string, string>),
        headers: { ...lowerCase(headers), cookie },
        body: async () => new TextEncoder().encode(typeof data === 'string' ? data : JSON.stringify(data)),
      })
      cookie = reply?.headers['Set-Cookie'] ?? cookie
      return { headers: {}, data: JSON.parse(String(reply?.body)) }
    })
  })
  afterEach(() => {
    vi.restoreAllMocks()
    // What a list still asks for, page after page, ends in nothing.
    vi.spyOn(http, 'request').mockReturnValue(new Promise(() => {}))
  })
  /** Messages that the user got to see. */
  return shown
}

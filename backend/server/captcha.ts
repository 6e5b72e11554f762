/*
 * Makes two kinds of proof: a four-sign code drawn as an SVG data address, and a slide that earns
 * a pass. An accepted slide is kept in `slid` under its sessionId until `usePass` takes it out
 * again. The image code is not kept here, so whoever calls `newImageCode` has to remember it.
 */
import { randomInt, randomUUID } from 'node:crypto'
import type { CaptchaPass } from '@/api/account.api'
import { checkSlide } from '@/areas/account/login/codes/captcha.api'
import { serveAccount } from '../serve'

/** Without those that look alike. */
const SIGNS = 'ACDEFHJKMNPRTUVWXY34679'

export const newImageCode = () => Array.from({ length: 4 }, () => SIGNS[randomInt(SIGNS.length)]).join('')

export function drawImageCode(code: string): string {
  const signs = [...code].map((sign, index) => {
    // Signs sit 28 apart, so four of them centre on 18, 46, 74 and 102 within the width of 120; a
    // fifth, at 130, would fall outside.
    const [x, y] = [18 + index * 28, randomInt(27, 34)]
    return `<text x="${x}" y="${y}" transform="rotate(${randomInt(-22, 22)} ${x} ${y - 8})" fill="hsl(${randomInt(190, 260)} 60% 38%)">${sign}</text>`
  })
  const lines = Array.from({ length: 4 }, () => {
    const [from, to] = [randomInt(40), randomInt(40)]
    return `<path d="M0 ${from}C40 ${randomInt(40)} 80 ${randomInt(40)} 120 ${to}" stroke="hsl(${randomInt(360)} 55% 65%)"/>`
  })
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="40" fill="none"><path fill="#eef3fa" d="M0 0h120v40H0z"/>${lines.join('')}<g font-family="monospace" font-size="26" font-weight="700" text-anchor="middle">${signs.join('')}</g></svg>`
  return `data:image/svg+xml;base64,${btoa(picture)}`
}

type Slid = Pick<CaptchaPass, 'sessionId' | 'sig' | 'token'>

/** Slides that have been accepted and not used yet. */
const slid = new Map<string, Slid>()

serveAccount(checkSlide, ({ body }) => {
  const [first, last] = [body.track[0], body.track.at(-1)]
  // A script jumps to the end; a finger takes its time.
  if (!first || !last || body.track.length < 5 || last[1] - first[1] < 50) return { statusCode: 2 }
  const pass = { sessionId: randomUUID(), sig: randomUUID(), token: randomUUID() }
  slid.set(pass.sessionId, pass)
  return { object: pass }
})

/** A pass serves one request. */
export function usePass({ sessionId = '', sig, token }: Partial<Slid>): boolean {
  const pass = slid.get(sessionId)
  // Deleted before the comparison, so a try with a wrong sig or token spends the pass as well.
  slid.delete(sessionId)
  return pass !== undefined && pass.sig === sig && pass.token === token
}

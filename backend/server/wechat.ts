import { randomUUID } from 'node:crypto'
import { renderSVG } from 'uqr'
import { endpoint } from '@/api/endpoint'
import { companyId, inCompany } from '../company'
import { refuse, serveOpen } from '../serve'

/** Stands in for the official account: whoever opens the address in a code follows it. */
const follow = endpoint<string, void, { ticket: string }>('wechat/follow')

const tickets = new Map<string, () => string>()

/** A QR code that serves once; `onFollow` gives what the follower reads. */
export function followCode(host: string | undefined, onFollow: () => string): string {
  const ticket = randomUUID()
  const company = companyId()
  tickets.set(ticket, () => inCompany(company, onFollow))
  const code = renderSVG(`http://${host}${follow.path}?ticket=${ticket}`, { border: 0 })
    // Without a size of its own it cannot be drawn into the picture of a card.
    .replace('<svg', '<svg width="320" height="320"')
  return `data:image/svg+xml,${encodeURIComponent(code)}`
}

serveOpen(follow, ({ query }) => {
  const onFollow = tickets.get(query.ticket) ?? refuse('二维码已失效，请重新获取')
  tickets.delete(query.ticket)
  return onFollow()
})

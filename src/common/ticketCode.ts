import { getUrlQueryParam } from './requests/urlQuery'

/** What the code on a printed ticket names: the ticket of a bundle, or that of a repair. */
export interface TicketCode {
  sn?: string
  repairTicketSn?: string
}

export function readTicketCode(text: string): TicketCode {
  const [path = ''] = text.split('?')
  const key = path.split('/').at(-1) === 'ticket' ? 'sn' : 'repairTicketSn'
  return { [key]: getUrlQueryParam(text, key) }
}

import { serveFile } from './files'
import { findAnswer } from '../serve'

export interface BackendRequest {
  method: string
  path: string
  query: URLSearchParams
  headers: Record<string, string>
  body: () => Promise<Uint8Array>
}

export interface BackendReply {
  status: number
  headers: Record<string, string>
  body: string | Uint8Array
}

/** Numbers and flags travel as text in an address; long digits are numbers of documents or phones. */
function value(text: string): unknown {
  if (text === 'true' || text === 'false') return text === 'true'
  return /^-?(0|[1-9]\d{0,9})(\.\d+)?$/.test(text) ? Number(text) : text
}

function fields(text: URLSearchParams) {
  return Object.fromEntries([...text].map(([name, field]) => [name, value(field)]))
}

const JSON_DATE = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/

/** What was sent as a date arrives as one. */
const revive = (_: string, value: unknown) =>
  typeof value === 'string' && JSON_DATE.test(value) ? new Date(value) : value

async function readBody({ headers, body }: BackendRequest): Promise<unknown> {
  const text = new TextDecoder().decode(await body())
  if (!text) return undefined
  return headers['content-type']?.includes('x-www-form-urlencoded')
    ? Object.fromEntries(new URLSearchParams(text))
    : JSON.parse(text, revive)
}

/** From request to reply; nothing for an address that is not the back end's. */
export async function handle(request: BackendRequest): Promise<BackendReply | undefined> {
  const answer = findAnswer(request.path)
  if (!answer) return serveFile(request)
  const headers: Record<string, string> = { 'Content-Type': 'application/json;charset=UTF-8' }
  const reply = await answer({
    body: await readBody(request),
    query: fields(request.query),
    headers: request.headers,
    setCookie: cookie => (headers['Set-Cookie'] = cookie),
  })
  const { data } = Object(reply) as { data?: unknown }
  if (data instanceof Uint8Array) {
    return { status: 200, headers: { 'Content-Type': 'application/pdf;charset=UTF-8' }, body: data }
  }
  return { status: 200, headers, body: JSON.stringify(reply) }
}

import type { Endpoint } from '@/api/endpoint'
import type { AccountResponse, ApiResponse } from '@/api/reply'
import type { PermissionKey } from '@/common/permissions'
import { allOrNothing, inContext } from './company'
import { findSession, type Session } from './session'

/** What the server refuses, with the text for the user. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 400,
    readonly data: unknown = null,
  ) {
    super(message)
  }
}

export function refuse(message: string, status?: number, data?: unknown): never {
  throw new Refusal(message, status, data)
}

/** A done reply with a text that the screen reads, and the client does not show by itself. */
export class Told {
  constructor(
    readonly message: string,
    readonly data: unknown = null,
  ) {}
}

export interface Asked<Body = unknown, Query = unknown> {
  body: Body
  query: Query
  headers: Record<string, string>
  setCookie: (cookie: string) => void
}

type Answer = (asked: Asked<unknown, unknown>) => unknown

const answers = new Map<string, Answer>()

function answerAt({ path }: { path: string }, answer: Answer) {
  if (answers.has(path)) throw new Error(`${path} is served twice`)
  answers.set(path, answer)
}

const LOGIN_ENDED = '登录已失效，请重新登录'

interface Rules {
  /** Who lacks it is refused. */
  right?: PermissionKey
  /** Told to the user once it is done. */
  message?: string
}

/** Answers a business endpoint for whoever is logged in; the answer is the reply's `data`. */
export function serve<Data, Body, Query>(
  endpoint: Endpoint<ApiResponse<Data>, Body, Query>,
  answer: (asked: Asked<Body, Query> & { session: Session }) => Data | Promise<Data>,
  { right, message }: Rules = {},
) {
  serveOpen(
    endpoint,
    asked => {
      const session = findSession(asked.headers['scm-token']) ?? refuse(LOGIN_ENDED, 410)
      if (right && !session.permissions.includes(right)) refuse('您没有该操作的权限')
      const { companyId, userId } = session
      return inContext({ companyId, userId }, () => answer({ ...asked, session }))
    },
    message ? { message, action: 1 } : {},
  )
}

/** Answers with the bytes of a PDF. */
export const servePdf = <Body, Query>(
  endpoint: Endpoint<ArrayBuffer, Body, Query>,
  answer: (asked: Asked<Body, Query>) => Uint8Array,
) => serve(endpoint as unknown as Endpoint<ApiResponse<Uint8Array>, Body, Query>, answer)

/** Answers without a login. */
export function serveOpen<Data, Body, Query>(
  endpoint: Endpoint<ApiResponse<Data>, Body, Query>,
  answer: (asked: Asked<Body, Query>) => Data | Promise<Data>,
  told: Pick<ApiResponse<Data>, 'message' | 'action'> = {},
) {
  answerAt(endpoint, async asked => {
    try {
      const data = await allOrNothing(() => answer(asked as Asked<Body, Query>))
      if (data instanceof Told) return { status: 200, data: data.data, message: data.message }
      return { status: 200, data: data ?? null, ...told }
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      return { status: error.status, message: error.message, data: error.data }
    }
  })
}

/** Answers a call of the account or cloud service, in their own envelope. */
export function serveAccount<Payload, Body, Query>(
  endpoint: Endpoint<AccountResponse<Payload>, Body, Query>,
  answer: (asked: Asked<Body, Query>) => Partial<AccountResponse<Payload>>,
) {
  answerAt(endpoint, async asked => {
    try {
      return {
        statusCode: 1,
        object: null,
        ...(await allOrNothing(() => answer(asked as Asked<Body, Query>))),
      }
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      return { statusCode: error.status, message: error.message, object: null }
    }
  })
}

export function findAnswer(path: string) {
  // The account service stands under a path of its own on the web host.
  return answers.get(path) ?? answers.get(path.replace(/^\/is\//, '/'))
}

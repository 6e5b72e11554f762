import { request, type RequestConfig, type RequestOptions } from './client'
import type { AccountResponse, ApiResponse } from './reply'
import { serverConfig, type ServerName } from './servers'

type Named<Name extends string, Value> = [Value] extends [void]
  ? { [N in Name]?: undefined }
  : undefined extends Value
    ? { [N in Name]?: Value }
    : { [N in Name]: Value }

export type Call<Body, Query> = RequestOptions & Named<'body', Body> & Named<'query', Query>

/** One function per endpoint; the local back end answers the same declaration. */
export interface Endpoint<Reply, Body = void, Query = void> {
  (
    ...call: Partial<Call<Body, Query>> extends Call<Body, Query> ? [Call<Body, Query>?] : [Call<Body, Query>]
  ): Promise<Reply>
  /** Address on its server, as the request carries it. */
  readonly path: string
  readonly method: 'get' | 'post'
  /** Never there: it lets the back end know what this endpoint takes. */
  readonly takes?: { body: Body; query: Query }
}

interface Settings {
  server?: ServerName
  method?: 'get' | 'post'
  /** A form instead of JSON, as the account service wants it. */
  form?: boolean
  /** The reply is the file itself, not an envelope. */
  pdf?: boolean
  /** Done also without `data`. */
  optional?: boolean
  /** Saves, moves or deletes something, though it answers with data. */
  changes?: boolean
  /** Answers with a result code, as the account services do: those that the caller reads. Any other refuses. */
  givesCodes?: readonly number[]
  /** Options that hold for every call of this endpoint. */
  always?: RequestOptions
}

/** Fields without a value are left out, in either kind of text. */
function formText(fields: object) {
  const text = new URLSearchParams()
  for (const [name, value] of Object.entries(fields)) {
    if (value !== undefined && value !== null) text.append(name, String(value))
  }
  return text.toString()
}

function declare<Reply, Body, Query>(
  path: string,
  settings: Settings & Pick<RequestConfig, 'needsData' | 'givesList'>,
): Endpoint<Reply, Body, Query> {
  const {
    server = 'scmServer',
    method = 'post',
    form,
    pdf,
    needsData,
    givesList,
    changes,
    givesCodes,
    always,
  } = settings
  const call = (options: Partial<Call<unknown, unknown>> = {}) => {
    const { body, query, ...rest } = options
    return request({
      url: serverConfig[server] + path,
      method,
      data: form ? formText(Object(body)) : body,
      params: query === undefined ? undefined : { ...Object(query) },
      headers: {
        ...(form && { 'Content-Type': 'application/x-www-form-urlencoded' }),
        ...(pdf && { Accept: 'application/pdf' }),
      },
      responseType: pdf ? 'arraybuffer' : undefined,
      needsData,
      givesList,
      changes,
      givesCodes,
      ...always,
      ...rest,
    })
  }
  // The reply is what the server promises; screens check what they cannot do without.
  return Object.assign(call, { path, method }) as unknown as Endpoint<Reply, Body, Query>
}

const businessPath = (name: string) => (name.startsWith('/') ? name : `/api/admin/${name}.ac`)

/**
 * A business call of the supply-chain server that answers with data.
 * Without its data a reply counts as refused, unless that is `optional`. A name with a slash before it is the
 * whole path.
 */
export function endpoint<Data extends object | number | string | boolean, Body = void, Query = void>(
  name: string,
  settings: Settings & { optional: true },
): Endpoint<ApiResponse<Data | null>, Body, Query>
export function endpoint<Data extends object | number | string | boolean, Body = void, Query = void>(
  name: string,
  settings?: Settings,
): Endpoint<ApiResponse<Data>, Body, Query>
export function endpoint(name: string, settings: Settings = {}) {
  return declare(businessPath(name), { ...settings, needsData: !settings.optional })
}

/** A business call that answers with rows alone; where there are none, servers may send nothing at all. */
export function listEndpoint<Row, Body = void, Query = void>(name: string, settings: Settings = {}) {
  return declare<ApiResponse<Row[]>, Body, Query>(businessPath(name), { ...settings, givesList: true })
}

/** A business call that only has to be done, such as saving or deleting. */
export function command<Body = void, Query = void>(name: string, settings: Settings = {}) {
  return declare<ApiResponse, Body, Query>(businessPath(name), { changes: true, ...settings })
}

/** A business call that gives the bytes of a PDF. */
export function pdfEndpoint<Body = void, Query = void>(name: string) {
  return declare<ArrayBuffer, Body, Query>(businessPath(name), { pdf: true })
}

/** A call of the account or cloud service, which answer in their own envelope. */
export function accountEndpoint<Payload, Body = void, Query = void>(name: string, settings: Settings = {}) {
  return declare<AccountResponse<Payload>, Body, Query>(`/${name}.ac`, {
    server: 'webServer',
    form: true,
    givesCodes: [1],
    ...settings,
  })
}

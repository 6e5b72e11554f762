import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { watchChanges } from './changes'
import { request } from './client'
import { accountEndpoint, command, listEndpoint } from './endpoint'
import { connectQuietly } from './testing'

type Reply = { http?: number; type?: string; headers?: string; body: unknown } | 'offline'
let replies: Reply[] = []
let sent: { url: string; headers: Record<string, string>; body: unknown }[] = []
let shown: string[] = []
let closeAlert = () => {}
let token: string | undefined

/** Answers in place of the network. */
class FakeXhr {
  status = 0
  statusText = ''
  responseText = ''
  response = new ArrayBuffer()
  readyState = 4
  responseURL = ''
  upload = { addEventListener() {} }
  onloadend = () => {}
  onerror = (_event: unknown) => {}
  private call = { url: '', headers: {} as Record<string, string>, body: undefined as unknown }
  private reply: Reply = 'offline'
  open(_method: string, url: string) {
    this.call.url = url
  }
  setRequestHeader(name: string, value: string) {
    this.call.headers[name] = value
  }
  getAllResponseHeaders() {
    return this.reply === 'offline'
      ? ''
      : `content-type: ${this.reply.type ?? 'application/json'}\r\n${this.reply.headers ?? ''}`
  }
  abort() {}
  send(body: unknown) {
    sent.push({ ...this.call, body })
    this.reply = replies.shift() ?? 'offline'
    const { reply } = this
    setTimeout(() => {
      if (reply === 'offline') return this.onerror({})
      this.status = reply.http ?? 200
      this.responseText = typeof reply.body === 'string' ? reply.body : JSON.stringify(reply.body)
      this.response = new TextEncoder().encode(this.responseText).buffer
      this.onloadend()
    })
  }
}

beforeAll(async () => {
  vi.stubGlobal('XMLHttpRequest', FakeXhr)
  await import('./transport')
})
afterAll(() => vi.unstubAllGlobals())
beforeEach(() => {
  replies = []
  sent = []
  shown = []
  token = 'T'
  connectQuietly({
    headers: () => ({ 'scm-token': token, 'scm-cid': undefined }),
    toast: message => void shown.push(`toast ${message}`),
    failToast: message => void shown.push(`fail ${message}`),
    alert: message => {
      shown.push(`alert ${message}`)
      return new Promise(resolve => (closeAlert = resolve))
    },
    offerUpdate: message => void shown.push(`update ${message}`),
    endLogin() {
      shown.push('login ended')
      token = undefined
    },
  })
})

async function waitInVain() {
  for (let turn = 0; turn < 20; turn++) await new Promise(resolve => setTimeout(resolve, 1))
  return 'waiting'
}

/** How a request ended; an abandoned one never does. */
async function outcome(reply: Reply, options = {}) {
  replies.push(reply)
  const ending = request({ url: '/x', ...options }).then(
    () => 'done',
    (error: Error) => error.message,
  )
  return Promise.race([ending, waitInVain()])
}

const UNKNOWN = '请求发生错误'
const NO_DATA = '接口请求失败'
const WANTS = { needsData: true }
const page = (totalCount: number) => ({ status: 200, data: { list: null, pager: { totalCount } } })

it.each<[string, Reply, object, string, string[]]>([
  ['done', { body: { status: 200, message: '' } }, {}, 'done', []],
  [
    'done, with a toast',
    { body: { status: 200, message: '已保存', action: 1 } },
    {},
    'done',
    ['toast 已保存'],
  ],
  ['done, no action', { body: { status: 200, message: '已保存' } }, {}, 'done', []],
  ['a result code', { body: { statusCode: 5 } }, { givesCodes: [1, 5] }, 'done', []],
  [
    'a result code that the caller does not read',
    { body: { statusCode: 2, content: '验证已过期' } },
    { givesCodes: [1, 5] },
    '验证已过期',
    ['toast 验证已过期'],
  ],
  [
    'a refusal that bears a code',
    { body: { status: 400, statusCode: 2, message: '已存在' } },
    {},
    '已存在',
    ['toast 已存在'],
  ],
  ['refused', { body: { status: 400, content: '库存不足' } }, {}, '库存不足', ['toast 库存不足']],
  [
    'refused without a text, which the caller has',
    { body: { status: 400 } },
    { failureText: '操作出错！' },
    '操作出错！',
    ['toast 操作出错！'],
  ],
  ['refused quietly', { body: { status: 400 } }, { noErrorToast: true }, UNKNOWN, []],
  ['refused with an alert', { body: { status: 411 } }, {}, UNKNOWN, [`alert ${UNKNOWN}`]],
  ['an update is due', { body: { status: 412, message: '请更新' } }, {}, '请更新', ['update 请更新']],
  [
    'login ended',
    { body: { status: 410, message: '已失效' } },
    { noErrorToast: true },
    'waiting',
    ['login ended', 'toast 已失效'],
  ],
  ['login ended, judged by the caller', { body: { status: 410 } }, { noErrorPop: true }, 'done', []],
  [
    'no answer to a change that the caller judges',
    { body: '<html>' },
    { noErrorPop: true, changes: true },
    UNKNOWN,
    [`toast ${UNKNOWN}`],
  ],
  ['403 with 1403', { http: 403, body: { statusCode: 1403 } }, {}, 'waiting', ['login ended']],
  ['403 with 1401', { http: 403, body: { statusCode: 1401, content: 'x' } }, {}, 'x', []],
  ['403 without a text', { http: 403, body: {} }, {}, UNKNOWN, []],
  ['server fault', { http: 500, body: { message: '维护中' } }, {}, '维护中', ['fail 维护中']],
  ['server fault without a text', { http: 502, body: '<html>' }, {}, UNKNOWN, [`fail ${UNKNOWN}`]],
  ['a reply that is no JSON', { body: '<html>' }, {}, UNKNOWN, [`toast ${UNKNOWN}`]],
  ['done, but without data', { body: { status: 200, data: null } }, WANTS, NO_DATA, [`toast ${NO_DATA}`]],
  ['a page without its rows', { body: page(3) }, WANTS, NO_DATA, [`toast ${NO_DATA}`]],
  ['a page of nothing', { body: page(0) }, WANTS, 'done', []],
  ['an empty reply', { body: '' }, {}, UNKNOWN, [`toast ${UNKNOWN}`]],
  ['no network', 'offline', {}, UNKNOWN, ['toast 网络异常，请检查重试']],
  ['no network, silently', 'offline', { errorSilence: true }, 'Network Error', []],
  [
    'a PDF that is refused',
    { body: { status: 410, message: '已失效' } },
    { responseType: 'arraybuffer' },
    'waiting',
    ['login ended', 'toast 已失效'],
  ],
  ['a PDF', { type: 'application/pdf;charset=UTF-8', body: '%PDF' }, {}, 'done', []],
])('%s', async (_, reply, options, ending, messages) => {
  expect(await outcome(reply, options)).toBe(ending)
  expect(shown).toEqual(messages)
})

const GATEWAY = { http: 504, body: '<html>' }
it.each<[string, Reply, object, boolean]>([
  ['a broken connection', 'offline', { changes: true }, true],
  ['a gateway', GATEWAY, { changes: true }, true],
  [
    'a gateway that speaks JSON',
    { http: 504, body: { status: 504, error: 'Gateway Timeout' } },
    { changes: true },
    true,
  ],
  ['a page in place of the reply', { body: '<html>' }, { changes: true }, true],
  ['a change that is done without its data', { body: { status: 200 } }, { changes: true, ...WANTS }, true],
  ['a refusal', { http: 500, body: { status: 500, message: '库存不足' } }, { changes: true }, false],
  ['a question', GATEWAY, {}, false],
])('after %s nobody knows whether a change was made: %#', async (_, reply, options, isLost) => {
  replies = [reply]
  await expect(request({ url: '/x', ...options })).rejects.toMatchObject({ isLost })
})

it('counts no refusal as a change, though the caller judges it', async () => {
  const ended = vi.fn<Parameters<typeof watchChanges>[0]>()
  const unwatch = watchChanges(ended)
  expect(await outcome({ body: { status: 400 } }, { noErrorPop: true, changes: true })).toBe('done')
  await vi.waitUntil(() => ended.mock.calls.length > 0)
  expect(ended.mock.lastCall).toMatchObject([{ isLost: false }])
  unwatch()
})

it('takes null for missing', async () => {
  replies = [
    { body: { status: 200, data: { list: [{ id: 1, name: null, sizes: [{ code: null }] }], sum: null } } },
  ]
  expect(await request({ url: '/x' })).toEqual({ status: 200, data: { list: [{ id: 1, sizes: [{}] }] } })
  replies = [{ body: { status: 200, data: null } }]
  expect((await listEndpoint<string>('names')()).data).toEqual([])
})

it('waits for an alert to be closed', async () => {
  expect(await outcome({ body: { status: 200, message: '请注意', action: 2 } })).toBe('waiting')
  closeAlert()
  expect(shown).toEqual(['alert 请注意'])
})

it('ends a login once, and lets nothing that it asked for reach the next', async () => {
  const ended = { body: { status: 410, message: '已失效' } }
  const burst = Promise.all([outcome(ended), outcome(ended), outcome('offline')])
  expect(await burst).toEqual(['waiting', 'waiting', 'waiting'])
  expect(shown).toEqual(['login ended', 'toast 已失效'])

  token = 'T'
  const late = outcome({ body: { status: 200 } })
  token = 'of the next login'
  expect(await late).toBe('waiting')
})

it('sends back the session headers that a reply gave, and none without a value', async () => {
  await outcome({ headers: 'ZD_SYS: 7\r\nalogin: ', body: { status: 200 } })
  await outcome({ body: { status: 200 } })
  expect(sent[1]?.headers).toMatchObject({ zd_sys: '7', 'scm-token': 'T' })
  expect(Object.keys(sent[1]?.headers ?? {})).not.toContain('alogin')
})

it('puts body and query where the server reads them', async () => {
  replies = [{ body: { status: 200 } }, { body: { statusCode: 1 } }]
  await command<{ name: string }, { page: number }>('area/list')({
    body: { name: 'A' },
    query: { page: 2 },
  })
  await accountEndpoint<null, { a: string; b?: string; c: string }>('sms')({
    body: { a: '1 2', b: undefined, c: '' },
  })
  expect(sent.map(({ url, body }) => [url, body])).toEqual([
    ['/api/admin/area/list.ac?page=2', '{"name":"A"}'],
    ['/is/sms.ac', 'a=1+2&c='],
  ])
})

/*
 * Tests how nodes under audit are merged for display, on plain data, and when saving nodes is held
 * back by wages, with the HTTP client's request method mocked. One mocked answer serves both the
 * wage look-up and the save, so the URLs tell whether the save was sent.
 */
import { expect, it, vi } from 'vitest'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import { saveNodes } from './saveNodes'
import { freshOverlays, tap } from '@/platform/testing'
import { shownNodes } from './shownNodes'

const live = {
  id: 1,
  workProcessName: '裁床',
  price: 0.5,
  excessLimit: 10,
  state: 2,
  reportTimes: 3,
  hasWorkProcessEditPermission: true,
}
/** Its limit was emptied. */
const changed = { id: 1, workProcessName: '裁床', price: '￥0.6', state: 1 }
/**
 * The merge of the two above: the text ￥0.6 becomes the number 0.6, the limit of 10 does not come
 * back, and state stays 2 from the live node although the change says 1.
 */
const shown = { ...live, price: 0.6, excessLimit: undefined }
const added = { workProcessName: '绣花', price: 2 }
/**
 * Lacks a price, which is what turns `hasSecrets` true while the changes are pending.
 */
const secret = { workProcessName: '钉珠' }

it.each([
  ['not audited', false, 1, [live], false],
  ['in audit', true, 1, [shown, added, secret], true],
  ['refused', true, 9, [shown, added, secret], true],
  ['agreed', true, 5, [live], false],
])(
  'shows changed nodes until they are agreed to, with their progress: %s',
  (_, isAudited, state, nodes, hasSecrets) => {
    const order = {
      workProcessList: [live],
      workProcessAttachmentList: [{ url: 'a.png' }],
      workProcessAuditInfo: {
        id: 4,
        state,
        businessSource: 2,
        contentObj: { workProcesses: [changed, added, secret] },
      },
    } as unknown as ProduceOrderRecord
    expect(shownNodes(order, isAudited)).toEqual({ nodes, attachments: [{ url: 'a.png' }], hasSecrets })
  },
)

// The pair is settleState and payState, followed by isSynReport, whether a save is expected, and
// the message. The last row has paid wages but isSynReport 0, so they are not checked.
it.each([
  ['neither settled nor paid', [0, 0], 1, true, ''],
  ['settled', [1, 0], 1, false, '请先撤销结算记录再修改'],
  ['settled and paid', [1, 1], 1, false, '请先撤销支付记录再修改'],
  ['paid, but left as they are', [1, 1], 0, true, ''],
] as const)(
  'writes new prices only into wages that are open: %s',
  async (_, earned, isSynReport, saved, told) => {
    freshOverlays()
    connectQuietly()
    const [settleState, payState] = earned
    const data = { reportList: [{ settleState, payState }], accountRecordBusinessSnList: ['JZ1'] }
    const request = vi.spyOn(http, 'request').mockResolvedValue({ headers: {}, data: { status: 200, data } })
    const payments = vi.fn()
    const body = { ordersSn: 'SC1', workProcessList: [], workProcessAttachmentList: [], isSynReport }
    // Left pending because saveNodes waits for the dialog, which has to be tapped before the
    // result can be awaited.
    const saving = saveNodes(body, { payments })
    if (told) {
      await expect.poll(() => document.body.textContent).toContain(told)
      tap(payState ? '查看支付记录' : '确认')
    }
    expect(await saving).toBe(saved)
    expect(request.mock.calls.some(([{ url }]) => url?.includes('saveWorkProcess'))).toBe(saved)
    // Entry numbers are handed over only in the paid case, where the tapped button asks to see
    // them.
    expect(payments.mock.calls).toEqual(told && payState ? [[['JZ1']]] : [])
    vi.restoreAllMocks()
  },
)

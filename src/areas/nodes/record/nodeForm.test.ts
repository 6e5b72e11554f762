/*
 * Follows nodes from stored record to form and on to the body that is sent. It covers the limits
 * that new nodes start with, what `nodesBody` converts or leaves out, and the loading of hidden
 * prices, for which the transport is replaced by prepared replies.
 */
import { expect, it, vi } from 'vitest'
import { RequestError } from '@/api/client'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { useUserStore } from '@/store/user'
import { loadHiddenPrices, newNode, nodesBody, readNodes } from './nodeForm'

const before = '{"excessType":"lastWorkProcessNumber","excessLimit":5,"excessHandle":"ban"}'

it.each([
  ['a company that never chose', [], ['cutBedNumber', 0, 'ban'], ['cutBedNumber', 0, 'ban']],
  ['switched off', ['0', before], ['cutBedNumber', '', 'toast'], ['cutBedNumber', '', 'toast']],
  ['no rule stored', ['1', 'null'], ['cutBedNumber', '', 'toast'], ['cutBedNumber', '', 'toast']],
  [
    'held against the node before',
    ['1', before],
    ['cutBedNumber', 5, 'ban'],
    ['lastWorkProcessNumber', 5, 'ban'],
  ],
])('limits new nodes as the company wants: %s', (_, values, first, second) => {
  const keys = ['nodeExcessReportDefaultSwitch', 'nodeExcessReportDefaultValue']
  // Values meet their keys by position. An empty list leaves the switch out altogether, which is
  // not the same as '0': the former gives a limit of 0 with 'ban', the latter no limit with
  // 'toast'.
  useUserStore().sysConfigList = values.map((configValue, index) => ({
    configKey: keys[index] ?? '',
    configValue,
  }))
  // Only the basis differs for a first node: with nothing before it, it falls back to
  // 'cutBedNumber' but keeps 5 and 'ban'.
  const limitOf = (isFirst: boolean) => {
    const { excessType, excessLimit, excessHandle } = newNode('order', isFirst)
    return [excessType, excessLimit, excessHandle]
  }
  expect([limitOf(true), limitOf(false)]).toEqual([first, second])
})

it('sends what it was given, people as ids, and a limit of 0 but no empty one', () => {
  const stored = {
    id: 7,
    workProcessName: '车缝',
    price: 0.5,
    reportType: 2,
    core: 4,
    leaders: [{ leaderId: 15, leaderName: '谢美玲' }],
    auditors: [{ type: 1, leaderId: 3, leaderName: '王秀兰' }, { type: 3 }],
    notifier: [{ type: 3 }, { type: 4 }, ...['甲', '乙', '丙'].map(name => ({ type: 1, leaderName: name }))],
  }
  // The round trip through JSON drops undefined fields, so the checks for absent properties see
  // what would really be sent.
  const [limited, free] = JSON.parse(
    JSON.stringify(nodesBody(readNodes([{ ...stored, excessLimit: 0 }, stored]))),
  )
  expect(limited).toMatchObject({
    id: 7,
    price: 0.5,
    excessLimit: 0,
    leaderIds: [15],
    auditors: [{ type: 1, leaderId: 3 }, { type: 3 }],
    notifierNames: '下一节点负责人、生产单跟单员、甲、乙等3人',
  })
  expect(limited).not.toHaveProperty('leaders')
  expect(free).toMatchObject({ showOrder: 1, excessType: 'cutBedNumber', excessHandle: 'toast' })
  expect(free).not.toHaveProperty('excessLimit')
})

it('saves no node whose hidden price did not come', async () => {
  connectQuietly()
  // Each reply serves one request, so it is queued right before the load that uses it.
  const answer = (data: object[] | null) =>
    vi.spyOn(http, 'request').mockResolvedValueOnce({ headers: {}, data: { status: 200, data } })
  const stored = { workProcessName: '车缝', reportType: 2, core: 4 }
  const nodes = readNodes([7, 8].map(id => ({ ...stored, id, isHidePrice: 1 })))

  // Node 8 is hidden and absent from the reply, so the load throws before it assigns any price;
  // both nodes are therefore asked for again below.
  answer([{ id: '7', price: 0.5 }])
  await expect(loadHiddenPrices(nodes, 'order')).rejects.toBeInstanceOf(RequestError)
  // One that was never set is none.
  answer([{ id: '7', price: 0.5 }, { id: 8 }])
  await loadHiddenPrices(nodes, 'order')
  // Node 8 came back without a price: it counts as answered, is held as '' and is sent as 0.
  expect(nodesBody(nodes).map(({ price }) => price)).toEqual([0.5, 0])

  // Not marked as hidden, so a price that does not come is no failure.
  const open = readNodes([{ ...stored, id: 9 }])
  answer(null)
  await loadHiddenPrices(open, 'order')
  expect(open[0]?.price).toBe('')
})

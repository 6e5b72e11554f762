/*
 * Runs a three-way merge of one style: as stored now, as it was opened, and as one user leaves it.
 */
import { expect, it } from 'vitest'
import { withChanges } from './withChanges'

const cut = { id: 1, name: '裁床', price: 0.5, leaders: [3] }
const sew = { id: 2, name: '车缝', price: 2 }
const style = { remark: '', extra: { count: 1, day: 2 }, nodes: [cut, sew], materials: [{ number: 1 }] }

it('keeps what others have saved, but for what was changed here', () => {
  const now = {
    remark: '加急',
    extra: { count: 5, day: 2 },
    nodes: [{ ...cut, price: 0.8 }, sew, { id: 3, name: '包装', price: 1 }],
    materials: [{ number: 2 }],
  }
  // Another object with the same content: equality goes by JSON text, so `now` comes back whole.
  const same = JSON.parse(JSON.stringify(style)) as typeof style
  expect(withChanges(now, style, same)).toEqual(now)

  const his = {
    remark: undefined,
    extra: { count: 1, day: 7 },
    nodes: [
      { ...cut, leaders: [4] },
      { name: '整烫', price: 1 },
    ],
    materials: [{ number: 3 }],
  }
  // For node 1 the price comes from `now` and the leaders from `his`. Nodes 2 and 3 go, as his
  // changed list lacks them.
  expect(withChanges<object>(now, style, his)).toEqual({
    extra: { count: 5, day: 7 },
    nodes: [
      { ...cut, price: 0.8, leaders: [4] },
      { name: '整烫', price: 1 },
    ],
    materials: [{ number: 3 }],
  })
})

import { expect, it } from 'vitest'
import { withAdded } from './addedNodes'

/** 9 is the node that somebody else has added, 0 one that is not saved yet, and -9 the same before it is. */
const nodes = (ids: readonly number[]) =>
  ids.map(id => ({ id: id > 0 ? id : undefined, workProcessName: String(Math.abs(id)) }))

it.each([
  ['behind the one that it follows', [0, 2, 1], [1, 9, 2, 3], [0, 2, 1, 9]],
  ['before all others', [0, 1], [9, 1, 2, 3], [9, 0, 1]],
  ['as the one that was added here too', [1, -9, 2], [1, 2, 9, 3], [1, 9, 2]],
  ['in its place, if the one before was deleted', [1, 3], [1, 2, 9, 3], [1, 3, 9]],
])('keeps a node that has come meanwhile %s', (_, edited, live, expected) => {
  expect(withAdded(nodes(edited), nodes(live), new Set([1, 2, 3]))).toEqual(nodes(expected))
})

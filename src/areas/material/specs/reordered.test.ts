/*
 * Checks that ids keep their places while the numbers ascend: 30, 10, 20 become 10, 20, 30.
 */
import { expect, it } from 'vitest'
import { reordered } from './reordered'

it.each([
  ['by their own numbers', [30, 10, 20], [10, 20, 30]],
  ['by new ones where two are alike', [100, 100, 100], [1, 2, 3]],
])('sorts values %s', (_, before, after) => {
  const values = before.map((showOrder, id) => ({ id, showOrder }))
  expect(reordered(values)).toEqual(after.map((showOrder, id) => ({ id, showOrder })))
})

/*
 * Checks that version parts are compared as numbers: as text, 1.2.9 would sort after 1.2.10.
 */
import { expect, test } from 'vitest'
import { compareVersion } from './versions'

test.each([
  ['3.10.0', '3.9.9', false, 1],
  ['1.2.9', '1.2.10', false, -1],
  ['1.2', '1.2.1', false, 0],
  ['1.2', '1.2.1', true, -1],
  ['1.2.0', '1.2', true, 0],
])('%s against %s (longer: %s) is %i', (a, b, useLonger, order) => {
  expect(compareVersion(a, b, useLonger)).toBe(order)
})

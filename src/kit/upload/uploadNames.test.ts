/*
 * Checks how names are cut and stamped around their last dot.
 */
import { expect, it } from 'vitest'
import { shortName, stampedName } from './uploadNames'

// Of 32 characters ".jpeg" leaves 27 to the stem. In the last row the end alone has 41, so the
// stem goes and the end is cut.
it.each([
  [`${'a'.repeat(28)}.jpg`, `${'a'.repeat(28)}.jpg`],
  [`${'a'.repeat(29)}.jpg`, `${'a'.repeat(28)}.jpg`],
  [`${'a'.repeat(40)}.jpeg`, `${'a'.repeat(27)}.jpeg`],
  ['a'.repeat(40), 'a'.repeat(32)],
  [`1.${'a'.repeat(40)}`, `.${'a'.repeat(31)}`],
])('shortens %s to %s', (name, short) => {
  expect(shortName(name)).toBe(short)
})

it('stamps a name before its extension', () => {
  expect(stampedName('工艺单.v2.pdf', 7)).toBe('工艺单.v27.pdf')
  expect(stampedName('工艺单', 7)).toBe('工艺单7')
})

/*
 * Checks how pieces of one colour and size are counted: results stay within a limit, one result
 * ends up in one line, and a line gets only the room that others leave.
 */
import { expect, it } from 'vitest'
import { counter, fitCounts, RESULT, roomFor, writeCount, type CountedLine, type Result } from './counts'

const { GOOD, DEFECT, SCRAP } = RESULT
const at = { colorId: 1, sizeId: 1 }
const line = (type: Result | '', number: number): CountedLine => ({ ...at, type, number })

it.each<[string, [good: number, defect: number, scrap: number], Result, boolean, number[], boolean]>([
  ['fills up with good ones', [0, 3, 0], DEFECT, true, [7, 3, 0], false],
  ['takes them from the good ones', [7, 3, 2], SCRAP, true, [5, 3, 2], false],
  ['leaves no room beside scrap', [0, 5, 10], DEFECT, true, [0, 0, 10], true],
  ['never goes below nothing', [0, 7, 6], DEFECT, true, [0, 4, 6], true],
  ['cuts what was typed as good', [8, 3, 5], GOOD, true, [2, 3, 5], true],
  ['lets the user count for himself', [10, 2, 0], DEFECT, false, [10, 0, 0], true],
])('%s', (_, [good, defect, scrap], type, fills, expected, exceeds) => {
  const typed = { [GOOD]: good, [DEFECT]: defect, [SCRAP]: scrap }
  // The limit is 10. In the fourth case, 7 defects and 6 scrap put good at 0; 13 exceeds 10, so
  // the defects typed last become 10 - 6 = 4.
  const result = fitCounts(typed, type, 10, fills)
  expect([result.counts[GOOD], result.counts[DEFECT], result.counts[SCRAP]]).toEqual(expected)
  expect(result.exceeds).toBe(exceeds)
})

it('keeps one line of a result, however many there were', () => {
  const lines = [line(GOOD, 4), line(GOOD, 6), line(DEFECT, 1)]
  // The first good line is set to 9 and the second dropped; make is not called.
  const written = writeCount(lines, { ...at, type: GOOD }, 9, () => line(GOOD, 9))
  expect(written).toEqual([line(GOOD, 9), line(DEFECT, 1)])
  expect(counter(written)({ ...at, type: GOOD })).toBe(9)
  expect(writeCount(written, { ...at, type: SCRAP }, 2, () => line(SCRAP, 2))).toHaveLength(3)
  // Pieces that nobody has judged yet take room too.
  const last = line(SCRAP, 5)
  // Without a type, 105 pieces are taken; less the line's own 5, that leaves 100 - 100 = 0.
  expect(roomFor([line('', 100), last], last, 100)).toBe(0)
})

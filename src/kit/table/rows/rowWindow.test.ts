/*
 * Checks the arithmetic behind drawing part of a long table: which rows to draw around those in
 * view, when the drawn rows can stay, and how distances turn into rows. The range tests use 100
 * rows and a buffer of 5, with ends that are exclusive.
 */
import { expect, it } from 'vitest'
import { RowHeights } from './RowHeights'
import { areEnough, rowsAround } from './rowWindow'

/**
 * Only multiples of 4 may come first, so a start at 45 moves up to 44.
 */
const everyFour = (index: number) => index % 4 > 0

it.each([
  { what: 'in the middle', first: 50, end: 60, drawn: [45, 65] },
  { what: 'at the top, with places kept for later', first: 0, end: 10, atLeast: 20, drawn: [0, 20] },
  { what: 'at the bottom', first: 95, end: 100, atLeast: 20, drawn: [80, 100] },
  { what: 'when there are fewer rows than places', first: 0, end: 10, atLeast: 200, drawn: [0, 100] },
  {
    what: 'when a cell reaches into the first of them',
    first: 50,
    end: 60,
    isJoined: everyFour,
    drawn: [44, 65],
  },
])(
  'draws the rows around those in view $what',
  ({ first, end, atLeast = 0, isJoined = () => false, drawn }) => {
    const around = rowsAround({ first, end }, { count: 100, buffer: 5, atLeast, isJoined })
    expect([around.first, around.end]).toEqual(drawn)
  },
)

// Half the buffer, rounded up to 3, must remain on either side: first at most 47, end at least 63.
// An end of 101 fails because it lies beyond the 100 rows, as after the list got shorter.
it.each([
  { drawn: [45, 65], enough: true },
  { drawn: [47, 63], enough: true },
  { drawn: [48, 66], enough: false },
  { drawn: [44, 62], enough: false },
  { drawn: [45, 101], enough: false },
])('keeps rows $drawn while 50 to 60 are in view: $enough', ({ drawn: [first = 0, end = 0], enough }) => {
  const surroundings = { count: 100, buffer: 5, atLeast: 0, isJoined: () => false }
  expect(areEnough({ first, end }, { first: 50, end: 60 }, surroundings)).toBe(enough)
})

it('finds rows by their measured heights, and guesses the others from them', () => {
  const heights = new RowHeights(40)
  // Heights equal to the guess of 40 are no news, so nothing has to be laid out again.
  expect(heights.learn(0, [40, 40])).toBe(false)
  expect(heights.learn(0, [30, 90])).toBe(true)
  // Rows 0 and 1 now fill 0 to 30 and 30 to 120; the others take the mean, 60, so row 3 starts at
  // 180. Distances outside the table give the first or last of the 10 rows.
  expect([-10, 0, 29, 30, 119, 120, 180, 9999].map(distance => heights.at(distance, 10))).toEqual([
    0, 0, 0, 1, 1, 2, 3, 9,
  ])
  expect(heights.between(1, 4)).toBe(90 + 60 + 60)
})

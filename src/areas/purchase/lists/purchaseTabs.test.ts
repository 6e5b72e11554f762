/*
 * Checks which conditions each kind of tab yields, with the clock held at an afternoon so that day
 * bounds differ from the present moment.
 */
import { expect, it, vi } from 'vitest'
import { tabConditions } from './purchaseTabs'

it('asks for a state, or for what is expected or sent, as the tab says today', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 12, 14, 5) })
  const today = new Date(2026, 2, 12).getTime()
  expect([1, -1, -2].map(tabConditions)).toEqual([
    { state: 1, deliverStateSet: [] },
    { state: '', deliverStateSet: [2, 3] },
    { state: '', deliverStateSet: [4] },
  ])
  expect(tabConditions(-4)).toMatchObject({ timeoutExpectTime: today })
  // The day ends at its last millisecond, 86,400,000 less 1 after midnight.
  expect(tabConditions(-3)).toMatchObject({
    todayExpectTimeBegin: today,
    todayExpectTimeEnd: today + 86_399_999,
  })
})

/*
 * Checks the days, lateness and colour that countdown gives for delivery dates around today.
 */
import { expect, it } from 'vitest'
import { storyDay } from '#backend/story'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { countdown } from './orderFacts'

// Today counts as 1 and yesterday as 2 days late. Full progress is green even when late; a
// completed order has no countdown.
it.each([
  [0, {}, { days: 1, isLate: false, color: '#FB9400' }],
  [6, {}, { days: 7, isLate: false, color: '#FB9400' }],
  [8, {}, { days: 9, isLate: false, color: '#007CFF' }],
  [-1, {}, { days: 2, isLate: true, color: '#FF2614' }],
  [-1, { produceProgress: 100 }, { days: 2, isLate: true, color: '#04C160' }],
  [3, { state: ORDER_STATUS.COMPLETE }, undefined],
])('counts the day of delivery too: %i days from now, %o', (day, order, shown) => {
  expect(countdown({ deliveryTime: storyDay(day) + 3_600_000, ...order })).toEqual(shown)
})

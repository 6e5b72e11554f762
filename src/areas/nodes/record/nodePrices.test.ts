/*
 * Checks that a piece price keeps its third decimal and a missing one reads zero.
 */
import { expect, it } from 'vitest'
import { piecePriceText } from './nodePrices'

it.each([
  [1, '￥1.00'],
  [0.5, '￥0.50'],
  [0.085, '￥0.085'],
  [undefined, '￥0.00'],
])('tells what a piece is paid (%s) as %s', (price, text) => {
  expect(piecePriceText(price)).toBe(text)
})

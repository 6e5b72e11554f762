import { expect, it } from 'vitest'
import { recoverable } from './useRecoveryLines'

const stock = { sumIssueInNumber: 10, sumRefundNumber: 2, sumPickNumber: 5, sumRecoveryNumber: 3 }

it.each([
  ['what is left', stock, 4],
  ['no less than nothing', { ...stock, sumIssueInNumber: 3 }, 0],
  ['nothing where a figure is missing', { ...stock, sumPickNumber: undefined }, 0],
  ['nothing of an unknown material', undefined, 0],
])('fetches back %s', (_, known, quantity) => expect(recoverable(known)).toBe(quantity))

/*
 * Checks net weights, metres per kilo and the test for knit fabric bought by weight. Four rolls
 * lose 4 × 0.7 = 2.8 kg; 100,000 / (200 × 160) = 3.125 rounds to 3.13.
 */
import { expect, it, test } from 'vitest'
import { isKnitByKilo, metersPerKilo, netWeight } from './fabric'

const roll = { paperBucket: '0.5', emptyGap: 0.2 }

test.each([
  ['four rolls', netWeight(100, roll, 4), 97.2],
  ['one roll', netWeight('25', { paperBucket: 0.8, emptyGap: 0.5 }), 23.7],
  ['rolls that are all tube', netWeight(1, roll, 2), -0.4],
  ['no rolls', netWeight(12, { paperBucket: '' }, ''), 12],
  ['metres of a kilo', metersPerKilo(200, '160'), 3.13],
  ['metres without a width', metersPerKilo(200, ''), undefined],
])('%s', (_, result, expected) => expect(result).toBe(expected))

it('knows what is bought by the kilo and used by the metre', () => {
  const line = { fabricTypeName: '针织', purchaseUnitName: 'KG', unitName: '米' }
  // An empty `unitName` falls back to `materialUnit`; woven fabric or another base unit fails.
  const changes = [{}, { unitName: '', materialUnit: '米' }, { fabricTypeName: '梭织' }, { unitName: 'kg' }]
  expect(changes.map(change => isKnitByKilo({ ...line, ...change }))).toEqual([true, true, false, false])
})

/*
 * Tries the rules by which the figures of a receipt line follow each other. A table row holds a
 * line as it stands just after typing, and follow changes that same object, so the result is read
 * from the line itself. The last test is a sequence, because its outcome depends on what earlier
 * calls left behind.
 */
import { expect, it } from 'vitest'
import type { ReceiptLine } from '@/areas/warehouse-docs'
import { fillIn, follow } from './storeInEditing'

type Figures = Partial<ReceiptLine>

const KNIT_BY_KILO: Figures = { fabricTypeName: '针织', purchaseUnitName: 'kg', unitName: '米' }
/**
 * Each tube takes off 1.5 + 0.5 = 2 kg: 100 kg on 4 tubes leave 92 kg, which at 3.2 metres per
 * kilo make 294.4 metres and a rate of 2.944.
 */
const tubes = { paperBucket: 1.5, emptyGap: 0.5, meterOutput: 3.2, conversionRate: 3 }

it.each<[typed: string, of: Figures, expected: Figures]>([
  ['purchaseInNumber', { purchaseInNumber: 10, conversionRate: 3.5 }, { inNumber: 35 }],
  ['purchaseInNumber', { purchaseInNumber: 0, conversionRate: 3.5, inNumber: 70 }, { inNumber: 0 }],
  [
    'inNumber',
    { purchaseUnitName: '卷', unitName: '米', purchaseInNumber: 10, inNumber: 35 },
    { conversionRate: 3.5, purchaseInNumber: 10 },
  ],
  [
    'inNumber',
    { purchaseUnitName: '米', unitName: '米', purchaseInNumber: 1570, inNumber: 1000, conversionRate: 1 },
    { conversionRate: 1, purchaseInNumber: 1000 },
  ],
  ['inNumber', { purchaseInNumber: '', inNumber: 35, conversionRate: 3.5 }, { purchaseInNumber: 10 }],
  ['conversionRate', { purchaseInNumber: 10, conversionRate: 0 }, { inNumber: 10 }],
  ['fabricWidth', { fabricWidth: 150, gramWeight: 200 }, { meterOutput: 3.33 }],
  ['qunce', { qunce: 5 }, { gramWeight: 169.5 }],
  [
    'horsepowerNumber',
    { ...KNIT_BY_KILO, ...tubes, purchaseInNumber: 100, horsepowerNumber: 4 },
    { weight: 92, inNumber: 294.4, conversionRate: 2.944 },
  ],
  [
    'weight',
    { ...KNIT_BY_KILO, ...tubes, purchaseInNumber: 100, weight: 90 },
    { inNumber: 288, conversionRate: 3 },
  ],
  // Knit fabric that is bought by the metre has no weight to go by.
  [
    'purchaseInNumber',
    { ...KNIT_BY_KILO, ...tubes, purchaseUnitName: '米', purchaseInNumber: 100, conversionRate: 1 },
    { inNumber: 100 },
  ],
])('follows %s of %o', (typed, of, expected) => {
  const line = of as ReceiptLine
  expect(follow(line, typed)).toBe(true)
  expect(line).toMatchObject(expected)
})

// 50 tubes of 2 kg make up the whole 100 kg. The weight is set to 0 before follow gives up, while
// the 288 metres stay.
it('refuses tubes that weigh as much as all that has come', () => {
  const figures = { purchaseInNumber: 100, horsepowerNumber: 50, inNumber: 288 }
  const line = { ...KNIT_BY_KILO, ...tubes, ...figures } as ReceiptLine
  expect(follow(line, 'horsepowerNumber')).toBe(false)
  expect(line).toMatchObject({ weight: 0, inNumber: 288 })
})

it('pays no more than what is typed after all was cleared', () => {
  const waiting = { ...KNIT_BY_KILO, winNumber: 80, baseWinNumber: 240, conversionRate: 3, meterOutput: 3 }
  const line = waiting as ReceiptLine
  fillIn(line, true)
  fillIn(line, false)
  // A slip of the finger is no other rate.
  for (const inNumber of [9, 90]) follow(Object.assign(line, { inNumber }), 'inNumber')
  // With no kilos typed, 9 metres at rate 3 gave 3 kg. Typing 90 must then give 30 kg, and not a
  // rate of 90 / 3 = 30 from the 3 kg that were only worked out.
  expect(line).toMatchObject({ purchaseInNumber: 30, conversionRate: 3, weight: 30 })
  fillIn(line, true)
  follow(Object.assign(line, { inNumber: 200 }), 'inNumber')
  // Filling in makes the 80 kg count as given, so 200 metres now change the rate: 200 / 80 = 2.5.
  expect(line).toMatchObject({ purchaseInNumber: 80, conversionRate: 2.5 })
})

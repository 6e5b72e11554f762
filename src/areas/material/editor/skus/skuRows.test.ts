/*
 * Checks how SKU rows are built from colours and specs, and which saved rows are recognised after
 * the specs have changed. Each row is flattened to a short text, with its id if it has one, so
 * that a whole list can be compared as one string.
 */
import { expect, it } from 'vitest'
import type { ChosenSpec } from '../../specs/chosenSpec'
import { isOverSkuLimit, mergeSkuRows, skuRows, specText } from './skuRows'

const colors = ['黑色', '本白'].map((name, index) => ({ id: index + 1, name }))

/**
 * Ids follow from the spec and the place of a value, so '20cm' is 100 in each list it opens, and a
 * shortened list keeps the ids of what remains.
 */
function spec(id: number, ...values: string[]): ChosenSpec {
  // The first value has the highest id: keys must not depend on the order.
  const selectSpecValueList = values.map((value, place) => ({ id: id * 100 - place, value, state: 1 }))
  return { id, name: String(id), selectSpecValueList }
}
const length = spec(1, '20cm', '30cm', '45cm')
const width = spec(2, '宽', '窄')

const texts = (rows: ReturnType<typeof skuRows>) =>
  rows.map(row => `${row.colorName} ${specText(row)}${row.id === undefined ? '' : ` #${row.id}`}`)
/**
 * Ids count through the colours in turn: with three lengths, the first colour has 1 to 3 and the
 * second 4 to 6.
 */
const saved = (...specs: ChosenSpec[]) =>
  skuRows(colors, specs).map((row, index) => ({ ...row, id: index + 1 }))

it('makes a SKU for each colour in each combination', () => {
  expect(texts(skuRows(colors, [length, width])).slice(0, 7)).toEqual([
    '黑色 20cm-宽',
    '黑色 20cm-窄',
    '黑色 30cm-宽',
    '黑色 30cm-窄',
    '黑色 45cm-宽',
    '黑色 45cm-窄',
    '本白 20cm-宽',
  ])
  expect(texts(skuRows(colors, []))).toEqual(['黑色 ', '本白 '])
})

it.each([
  [
    'a value is gone',
    [length],
    [spec(1, '20cm', '30cm')],
    '黑色 20cm #1,黑色 30cm #2,本白 20cm #4,本白 30cm #5',
  ],
  [
    'a spec is new',
    [width],
    [width, spec(1, '20cm', '30cm')],
    '黑色 宽-20cm #1,黑色 宽-30cm,黑色 窄-20cm #2,黑色 窄-30cm,本白 宽-20cm #3,本白 宽-30cm,本白 窄-20cm #4,本白 窄-30cm',
  ],
  [
    'the specs change places',
    [width, spec(1, '20cm')],
    [spec(1, '20cm'), width],
    '黑色 20cm-宽 #1,黑色 20cm-窄 #2,本白 20cm-宽 #3,本白 20cm-窄 #4',
  ],
  ['a spec is gone', [width, spec(1, '20cm')], [width], '黑色 宽,黑色 窄,本白 宽,本白 窄'],
])('knows saved SKUs again when %s', (_, before, after, expected) => {
  expect(texts(mergeSkuRows(skuRows(colors, after), saved(...before))).join()).toBe(expected)
})

it('allows 600 SKUs and no more', () => {
  const many = spec(1, ...Array.from({ length: 30 }, (_, index) => `${index}`))
  // Only the number of colours matters, so empty arrays do: 20 × 30 is 600, 21 × 30 is 630.
  expect([20, 21].map(count => isOverSkuLimit(Array(count), [many]))).toEqual([false, true])
})

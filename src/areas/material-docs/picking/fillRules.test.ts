import { expect, it } from 'vitest'
import { documentLine } from '../lines/documentLine'
import { fillQuantity, quantityByRule } from './fillRules'

it.each([
  // base, picked, percent, rounding, quantity
  [23.5, 0, 100, 1, 30],
  [100, 50, 110, 2, 100],
  [100, 120, 100, 3, 0],
  [20, 0, 100, 1, 20],
  [0, 0, 100, 1, 0],
  [12.34, 0, 100, 0, 12.34],
  [10, 0, 150, 0, 15],
  [100, 0, 0, 1, 0],
])(
  'picks %s, of which there are %s, at %s%% rounded by %s: %s',
  (base, picked, power, roundWay, quantity) => {
    expect(fillQuantity({ base, picked, multiplyingPower: power, roundWay })).toBe(quantity)
  },
)

it('fills trims by what is lacking, ordered or cut, and fabric by what was ordered', () => {
  const facts = { materialId: 1, materialSkuId: 101, materialSn: 'M1', materialName: '拉链' }
  const needs = { needNumber: 90, predictNumber: 70, lackPickNumber: 45, pickNumber: 20, roundWay: 1 }
  const byRules = (materialTypeName: string) =>
    [1, 2, 3].map(rule =>
      quantityByRule({ ...documentLine({ ...facts, materialTypeName }, 0), ...needs }, rule),
    )
  expect(byRules('辅料')).toEqual([50, 70, 50])
  expect(byRules('面料')).toEqual([0, 70, 0])
})

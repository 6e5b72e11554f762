import { expect, it } from 'vitest'
import { materialUses, preCutNumber } from './preCut'

it('shares a material among the pieces that take it, each SKU cut to whole ones', () => {
  const uses = materialUses({
    goodSkuUseMaterialSku: { materialSkuIdGoodSkuIdMap: { '7-101': [1, 2, 3], '7-102': [1] } },
    // SKU 3 has no amount yet, and takes no share.
    materialSkuIdPerUseNumberMap: { '7-1-101': 1.2, '7-2-101': 1.5, '7-1-102': 0.1 },
    produceGoodSkuNumber: { '7-1': 300, '7-2': 200, '7-3': 500 },
  })
  const preCut = (materialSkuId: number, number: number) => preCutNumber(uses, materialSkuId, number)
  expect(preCut(101, 100)).toBe(50 + 26)
  expect(preCut(101, 0)).toBe(0)
  expect(preCut(102, 0.3)).toBe(3)
  expect(preCut(103, 100)).toBeUndefined()
})
